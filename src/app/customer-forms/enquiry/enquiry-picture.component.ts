import { ChangeDetectionStrategy, Component, input, linkedSignal, output } from '@angular/core';
import { pictureFault, pictureTypes } from '../../customer/enquiries/picture-check';
import { FieldComponent } from '../../ui/form/field.component';
import { EnquiryRow } from './enquiry-form';

const largestPicture = 2000;

/** Takes one picture into a form. A refused file keeps the form from being sent until a better one is chosen. */
@Component({
  selector: 'app-enquiry-picture',
  imports: [FieldComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-field
      hint="maximum file size 2MB.Allowed file types JPEG/PNG/JPG"
      [label]="row().field.label"
      [messages]="row().field.messages ?? {}"
      [control]="row().control"
    >
      <div class="picker">
        <span class="file-button">
          <input #picker type="file" [attr.accept]="anyFile() ? null : pictureTypes" (change)="imageupload(picker)" />
          <span class="btn btn-outline-primary" aria-hidden="true">upload</span>
        </span>
        <output
          ><span class="d-inline-block">{{ imageName() }}</span></output
        >
      </div>
    </app-field>
  `,
  styles: `
    .picker {
      display: flex;
      align-items: center;
      gap: 0.75rem;
    }
    .is-invalid + .btn {
      border-color: var(--bs-danger);
      color: var(--bs-danger);
    }
    output {
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class EnquiryPictureComponent {
  readonly row = input.required<EnquiryRow>();
  /** The picker offers files of every kind, and a refused one is named too. */
  readonly anyFile = input(false);
  readonly refused = output();

  protected readonly pictureTypes = pictureTypes;
  protected readonly imageName = linkedSignal(() => {
    const { value } = this.row().control;
    return value instanceof File ? value.name : '';
  });

  protected imageupload(picker: HTMLInputElement): void {
    const file = picker.files?.[0];
    // so that choosing the same file again is a change too
    picker.value = '';
    if (!file) return;
    const { control } = this.row();
    const fault = pictureFault(file, largestPicture);
    this.imageName.set(fault && !this.anyFile() ? '' : file.name);
    control.setValidators(() => (fault ? { [fault]: true } : null));
    control.setValue(fault ? null : file);
    control.markAsDirty();
    if (fault) this.refused.emit();
  }
}
