/*
 * Shows one picture slot as a tile around a file input and hands a chosen file to its parent. It
 * neither checks nor keeps the file: the parent answers through the picture input, or through
 * refusal when the file is not taken. An effect turns the picture into an address for the preview,
 * which for a local file is a temporary object URL.
 */
import { ChangeDetectionStrategy, Component, effect, input, output, signal } from '@angular/core';
import { pictureTypes } from '../../../../../customer/enquiries/picture-check';
import { IconComponent } from '../../../../../ui/icon.component';
import { Slot } from './unit-rows';

/** One picture of a piece. The whole tile opens the file picker. */
@Component({
  selector: 'app-picture-slot',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'file-button' },
  template: `
    <input
      #picker
      type="file"
      [accept]="pictureTypes"
      [attr.aria-label]="'Upload ' + label() + (picture() ? ' anew' : '')"
      (change)="take(picker)"
    />
    <span class="tile">
      <span class="preview" [class.empty]="!preview()">
        @if (preview(); as url) {
          <img [src]="url" [alt]="'Your ' + label()" />
        } @else {
          <app-icon name="share" />
          No file chosen, yet!
        }
      </span>
      <span class="upload" aria-hidden="true">Upload</span>
    </span>
    @if (refusal()) {
      <span class="refusal" role="alert">{{ refusal() }}</span>
    }
  `,
  styles: `
    .tile {
      display: grid;
      overflow: hidden;
      border: 1px solid var(--shop-line);
      border-radius: 0.5rem;
      background: #fff;
      text-align: center;
    }
    .preview {
      position: relative;
      aspect-ratio: 4 / 3;
      background: var(--shop-surface);
    }
    .empty {
      display: grid;
      place-content: center;
      justify-items: center;
      gap: 0.25rem;
      padding: 0.25rem;
      color: var(--shop-muted);
      font-size: 0.8125rem;
    }
    app-icon {
      font-size: 1.5rem;
    }
    img {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      object-fit: contain;
    }
    .upload {
      padding: 0.5rem;
      border-top: 1px solid var(--shop-line);
      color: var(--shop-accent-text);
      font-weight: 600;
    }
    .refusal {
      display: block;
      margin-top: 0.375rem;
      color: var(--bs-danger);
      font-size: 0.875rem;
    }
    input:hover + .tile {
      background: var(--shop-accent-soft);
    }
  `,
})
export class PictureSlotComponent {
  /**
   * A File that waits for the upload, the URL of an uploaded picture, or undefined for the empty
   * tile.
   */
  readonly picture = input.required<Slot>();
  readonly label = input.required<string>();
  /** Why the file that was chosen last was not taken. */
  readonly refusal = input<string>();
  /**
   * Emits before any check. A file that is refused leaves the picture input, and so the preview,
   * as it was.
   */
  readonly picked = output<File>();

  /**
   * The template reads members of the class only, so the imported constant needs a field.
   */
  protected readonly pictureTypes = pictureTypes;
  protected readonly preview = signal<string | undefined>(undefined);

  constructor() {
    // Runs again whenever the picture input changes. The cleanup runs before the next run and when
    // the component is destroyed, so each object URL is released once its picture is no longer
    // shown.
    effect((onCleanup) => {
      const picture = this.picture();
      // An uploaded URL is shown as it is and an empty slot clears the preview; neither has an
      // object URL to release.
      if (!(picture instanceof File)) return this.preview.set(picture);
      const url = URL.createObjectURL(picture);
      this.preview.set(url);
      // Without this the browser would keep the file's data reachable until the page is left.
      onCleanup(() => URL.revokeObjectURL(url));
    });
  }

  protected take(picker: HTMLInputElement): void {
    // Has to be read before the picker is emptied, since that clears its list of files too. The
    // list is also empty when the customer cancels, and then nothing is emitted.
    const file = picker.files?.[0];
    // so that choosing the same file again is a change too
    picker.value = '';
    if (file) this.picked.emit(file);
  }
}
