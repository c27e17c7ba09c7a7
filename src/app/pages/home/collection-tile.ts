/** One of the shop's collections, as its settings name them. */
export interface CollectionTile {
  image?: string;
  title?: string;
  subtitle?: string | false;
}
