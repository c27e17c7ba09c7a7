import { Injectable, inject } from '@angular/core';
import { FailureService } from '../../core/requests/failure.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, filledText, listOf, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';

const storedFiles = listOf(fields({ originalname: text, location: filledText }, 'location'));

/** Hands a customer's own pictures to the upload service. */
@Injectable({ providedIn: 'root' })
export class PictureUpload {
  private readonly failures = inject(FailureService);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  /** Resolves with the URL of every file, by its key; with nothing if one is missing: the customer has been told. */
  async send(files: ReadonlyMap<string, File>): Promise<Map<string, string> | undefined> {
    const parts = namedApart(files);
    const form = new FormData();
    for (const { file, name } of parts) form.append('upload', file, name);
    const answer = await this.services.upload(
      form,
      { source: 'Product', domain_name: this.store.identity.DOMAIN_NAME },
      { read: storedFiles, accept: 'confirmed', onFailure: 'alert' },
    );
    if (!answer.ok) return undefined;

    const urls = new Map<string, string>();
    for (const { key, name } of parts) {
      // a single file is found without its name, which the service may have changed
      const stored = answer.data.find(({ originalname }) => parts.length === 1 || originalname === name);
      if (stored) urls.set(key, stored.location);
    }
    if (urls.size === files.size) return urls;
    await this.failures.show(undefined);
    return undefined;
  }
}

/** The reply knows files by name alone, and iPhones call every photograph "image.jpg". */
function namedApart(files: ReadonlyMap<string, File>) {
  const names = [...files.values()].map(({ name }) => name);
  return [...files].map(([key, file]) => {
    const shared = names.indexOf(file.name) !== names.lastIndexOf(file.name);
    return { key, file, name: shared ? `${key}_${file.name}` : file.name };
  });
}
