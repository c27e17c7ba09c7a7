/*
 * Holds the state of the FAQ page: the search text, the loaded entries and the served text. On
 * creation it opens the page and requests the questions; the reply is flattened into `data`, and
 * `dataOptions` works out the visible entries anew when `search` or `data` changes.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { ServedContent } from '../../catalogue/served-content';
import { openPage } from '../../core/navigation/open-page';
import { ServiceRequests } from '../../core/requests/service-requests';
import { plainText } from '../../core/records/spellings';
import { fields, listOf, positions, text } from '../../core/records/shapes';
import { meantBy } from '../../core/typing/meant-by';

/** The n-th description answers the n-th title. */
const groupShape = fields({
  faq_details: positions(fields({ title: text }), {}),
  faq_details_desc: positions(fields({ description: text }), {}),
});

export interface FaqEntry {
  readonly title: string;
  readonly description: string;
}

@Injectable()
export class FaqPage {
  private readonly services = inject(ServiceRequests);
  private readonly data = signal<readonly FaqEntry[]>([]);

  /** Read as a pattern; one that is not valid finds nothing. */
  readonly search = signal('');
  readonly dataOptions = computed(() => {
    try {
      // Both sides are lower-cased, so 'WHE' finds 'Where?' and 'When?'.
      const pattern = new RegExp(meantBy.text(this.search()).toLowerCase());
      return this.data().filter(({ title }) => pattern.test(title.toLowerCase()));
    } catch {
      // A half-typed pattern such as '[' makes RegExp throw; the list is then empty until the text
      // is valid again.
      return [];
    }
  });
  readonly served = new ServedContent('GET_ALL_FAQ');

  constructor() {
    openPage({ metadata: 'FAQ', scrollToTop: true, clearSearchTerm: true });
    void this.getAllFAQs();
  }

  private async getAllFAQs(): Promise<void> {
    const extras = {
      find: {},
      pagination: true,
      paginationDetails: { limit: 1, pagesize: 20 },
      sorting: true,
      sortingDetails: { sortfield: 'id', sortorder: -1 },
    };
    const answer = await this.services.ask(
      'FAQS_GET_ALL',
      { extras },
      { read: listOf(groupShape), accept: 'lenient', onFailure: 'log' },
    );
    // After a failure the list stays empty.
    if (!answer.ok) return;
    // Titles [null, 'Where?'] with descriptions ['lost', 'Here'] give one entry, 'Where?' with
    // 'Here'. Dropping the null before pairing would shift the answers.
    this.data.set(
      answer.data.flatMap(({ faq_details = [], faq_details_desc = [] }) =>
        faq_details.flatMap(({ title }, at) =>
          title ? { title, description: plainText(faq_details_desc.at(at)?.description ?? '') } : [],
        ),
      ),
    );
  }
}
