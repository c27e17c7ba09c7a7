import { DefaultUrlSerializer, UrlTree } from '@angular/router';
import { asWritten, plainText } from '../requests/spellings';

/** A URL that names goods as they are written finds them after a reload too, and for whom it was sent to. */
export class SpellingUrlSerializer extends DefaultUrlSerializer {
  override parse(url: string): UrlTree {
    const { root, queryParams, fragment } = super.parse(url);
    const plain = Object.entries(queryParams as Record<string, string | string[]>).map(
      ([name, value]) => [name, typeof value === 'string' ? plainText(value) : value.map(plainText)] as const,
    );
    return new UrlTree(root, Object.fromEntries(plain), fragment);
  }

  override serialize({ root, queryParams, fragment }: UrlTree): string {
    return super.serialize(new UrlTree(root, asWritten(queryParams), fragment));
  }
}
