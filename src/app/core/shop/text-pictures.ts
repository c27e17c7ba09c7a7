/** The pictures in a shop's `texts`. */

/** The URL of a picture: absolute, or from the shop's root. */
export type Picture = string;

export interface NamedPicture {
  name: string;
  image: Picture;
}
