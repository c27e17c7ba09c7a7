import { Shape, fields, filledText, numberOrText, text } from '../../core/records/shapes';

export interface SearchSuggestion {
  /** For a "Product Name" the id of the product. */
  readonly id?: number | string;
  readonly name: string;
  /** What it names, in the service's words; empty for a text that the customer typed. */
  readonly type: string;
}

const served = fields({ id: numberOrText, name: filledText, type: text }, 'name');

/** It is the name that is searched for, so a nameless suggestion is none. */
export const suggestionShape: Shape<SearchSuggestion> = (value) => {
  const suggestion = served(value);
  return suggestion && { type: '', ...suggestion };
};
