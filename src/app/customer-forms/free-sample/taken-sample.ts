// What only a customer who ticks the offer downloads, in one piece.
export { RegistrationOfferInitiationApiService } from '../../order/free-sample/registration-offer-initiation-api.service';
export { CongratulationsDialogComponent } from './congratulations-dialog.component';
export { SampleAddressDialogComponent } from './sample-address-dialog.component';
