import type { NamedPicture, Picture } from './text-pictures';

/** What a shop's settings give its information pages. */

/** A numbered section of a policy: one paragraph, line by line, which may end in bold words. */
export interface LegalSection {
  title: string;
  lines: string[];
  bold?: string;
}

/** They stand in place of the served texts. */
export interface LegalTexts {
  privacy?: LegalSection[];
  terms?: LegalSection[];
}

interface Illustrated {
  text: string;
  image: Picture;
}

/** Lists of texts go paragraph by paragraph. */
export interface AboutTexts {
  // Around the served text
  /** Its last paragraph begins with the highlighted name. */
  opening?: { text: string[]; name: string; afterName: string };
  history?: { title: string; text: string };

  // On several companies' own pages
  banner?: Picture;
  director?: Illustrated & { name: string; role: string };
  certificates?: NamedPicture[];

  // Trelmont
  heritage?: string;
  /** The first letters of the values spell the motto. */
  journey?: { text: string; motto: string; values: string[]; closing: string };
  quality?: Illustrated;
  clients?: NamedPicture[];
  standards?: Illustrated & { indian: string[]; british: string[] };
  brands?: NamedPicture[];
  specialties?: (Illustrated & { title: string })[];

  // Trombey
  statement?: { tagline: string; text: string; closing: string };

  // Dunmerrow
  milestones?: (Illustrated & { year: number })[];
  lab?: { equipment: string[]; text: string[]; pictures: NamedPicture[] };
  certification?: string;

  // Yestrum
  /** The company, then its subsidiary. The first paragraph goes on from the name. */
  firms?: (NamedPicture & { text: string[] })[];
  infrastructure?: string;
  qualityPolicy?: string;

  // Pomberlin
  welcome?: {
    image: Picture;
    beforeMark: string;
    mark: NamedPicture;
    afterMark: string;
    text: string[];
    signOff: string;
  };
  approach?: Illustrated;
  values?: (Illustrated & { title: string })[];
}
