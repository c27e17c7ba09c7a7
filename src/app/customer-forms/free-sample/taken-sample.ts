// One chunk, which only a customer who ticks the offer downloads.
export { RegistrationOfferInitiationApiService } from '../../order/free-sample/registration-offer-initiation-api.service';
export { CongratulationsDialogComponent } from './congratulations-dialog.component';
export { SampleAddressDialogComponent } from './sample-address-dialog.component';
