import { DefaultUrlSerializer, UrlTree } from '@angular/router';
import { asRead, asWritten } from '../records/spellings';

/** A URL that names goods as they are written finds them after a reload too, and for whom it was sent to. */
export class SpellingUrlSerializer extends DefaultUrlSerializer {
  override parse(url: string): UrlTree {
    const { root, queryParams, fragment } = super.parse(url);
    return new UrlTree(root, asRead(queryParams), fragment);
  }

  override serialize({ root, queryParams, fragment }: UrlTree): string {
    return super.serialize(new UrlTree(root, asWritten(queryParams), fragment));
  }
}
