/*
 * Holds the mentors of the seeded world and turns them into documents for the store. The table is
 * written by hand and leaves out whatever has a usual value; `authorDocuments` fills in those
 * defaults, works out picture paths and release dates, and keys each document by its path.
 * Categories are kept apart and joined by id, so that `authorCategory` can give the readable name
 * for an author's key. Dates are day offsets handed to the `days` argument, so the table itself
 * contains no calendar date.
 */
import type { Fields } from '../store';

import type { Days } from './days';

/** Also the tabs of the mentor loop. */
export const authorCategories = [
  { id: 'business', name: 'Business' },
  { id: 'health', name: 'Health' },
  { id: 'relationships', name: 'Relationships' },
  { id: 'mindset', name: 'Mindset' },
];

/**
 * One entry as written by hand. `comesOut` and `noPicture` only steer `authorDocuments` and do not
 * reach the document under these names; the other members are copied or given a default.
 */
type Author = {
  name: string;
  /**
   * Must be an id from `authorCategories`; with any other, `authorCategory` finds no name and
   * gives undefined.
   */
  categoryId: string;
  bio: string;
  description: string;
  /** Days until the release, for those who are new here. */
  comesOut?: number;
  /**
   * Leaves both image paths of the document undefined, as for Farid.
   */
  noPicture?: boolean;
  /**
   * Counts as true when left out, unlike the two flags below, which become false.
   */
  isActive?: boolean;
  isFeatured?: boolean;
  /**
   * Set by hand and not derived from the release: Ines is new without `comesOut`, while Otto has
   * `comesOut` and is not marked new.
   */
  isNew?: boolean;
};

/**
 * The order matters. An author's position sets the release date where `comesOut` is missing, so an
 * entry put in the middle moves every later one of those by 20 days. Add new authors at the end to
 * keep the dates. The key becomes the last part of the document's path.
 */
export const authors: Record<string, Author> = {
  'author-ada': {
    name: 'Ada Fenmoor',
    categoryId: 'business',
    bio: 'Turns shy services into clear offers',
    description:
      'Ada sold her first pottery class from a market stall and has helped more than four hundred small businesses since to say what they do in one plain sentence.',
    isFeatured: true,
  },
  'author-bruno': {
    name: 'Bruno Haldwick',
    categoryId: 'business',
    bio: 'Bookkeeper, baker, friend of dull numbers',
    description:
      'Bruno keeps the books of a whole street of shops. He believes that a quiet account is the best thing an owner can come home to.',
  },
  'author-celia': {
    name: 'Celia Ostrand',
    categoryId: 'health',
    bio: 'Sleep first, then everything else',
    description:
      'Celia spent twelve years on night shifts in a hospital before she began to teach rest. Her advice is short, warm and tried out at four in the morning.',
    isFeatured: true,
  },
  'author-dario': {
    name: 'Dario Pellwyn',
    categoryId: 'business',
    bio: 'Runs a company that closes on Fridays at noon',
    description:
      'Dario shortened the week of his printing house by half a day, expected a disaster, and has been writing about the result ever since.',
    isFeatured: true,
  },
  'author-edda': {
    name: 'Edda Solvane',
    categoryId: 'relationships',
    bio: 'Builds teams that know how to rest',
    description:
      'Edda led mountain rescue crews, where a tired colleague is a danger. She now teaches offices what the mountains taught her.',
  },
  'author-farid': {
    name: 'Farid Ombrell',
    categoryId: 'mindset',
    bio: 'Writes badly every morning, on purpose',
    description:
      'Farid has published nine novels and thrown away thirty. He helps people to think on paper without being afraid of the first page.',
    noPicture: true,
  },
  'author-greta': {
    name: 'Greta Hollwen',
    categoryId: 'relationships',
    bio: 'Thirty years of listening, mostly in silence',
    description:
      'Greta answered a night-time help line for three decades. She knows what people say in the last minute before they hang up.',
  },
  'author-hugo': {
    name: 'Hugo Casterby',
    categoryId: 'health',
    bio: 'Cooks one pan, five dinners, no fuss',
    description:
      'Hugo cooked on cargo ships, where nobody can order pizza. His kitchen is small, brave and never wastes a leftover.',
  },
  'author-ines': {
    name: 'Ines Vardalen',
    categoryId: 'mindset',
    bio: 'Says no so kindly that people thank her',
    description:
      'Ines was the friend who always said yes, until her calendar broke. She teaches the short, warm no that leaves a friendship standing.',
    isNew: true,
    isFeatured: true,
  },
  'author-joon': {
    name: 'Joon Merriday',
    categoryId: 'business',
    bio: 'Hired his first helper too late, and says so',
    description:
      'Joon grew a bicycle workshop from one bench to three towns. He talks about first hires with all the mistakes left in.',
    comesOut: 6,
    isNew: true,
  },
  'author-kaia': {
    name: 'Kaia Thornevik',
    categoryId: 'health',
    bio: 'Holds every meeting on foot',
    description:
      'Kaia measured it: her best decisions were made uphill. She takes teams out of the meeting room, whatever the weather.',
    comesOut: 3,
    isNew: true,
  },
  'author-maya': {
    name: 'Maya Lindenvik',
    categoryId: 'mindset',
    bio: 'Calm for people who cannot leave the room',
    description:
      'Maya trained air traffic controllers to breathe between two sentences. Her exercises take seconds, and nobody around you notices them.',
    isFeatured: true,
  },
  'author-otto': {
    name: 'Otto Brackenfell',
    categoryId: 'health',
    bio: 'Writes letters to people who are not born yet',
    description:
      'Otto is a doctor who prescribes paper and a pen. His patients write to themselves, and read it a year later.',
    comesOut: 8,
  },
  'author-petra': {
    name: 'Petra Dunmorrow',
    categoryId: 'mindset',
    bio: 'Collects old maps and new beginnings',
    description: 'Petra restores maps for museums, and finds that people get lost in much the same places.',
    isActive: false,
  },
};

/**
 * "Ada Fenmoor" gives `portraits/ada-fenmoor.png`. Only the first space is replaced, which suits
 * names of two words. Changing a name changes the path, so the picture has to be renamed with it.
 */
const portraitPath = (name: string) => `portraits/${name.toLowerCase().replace(' ', '-')}.png`;

/** "Business" for Ada. */
export const authorCategory = (key: string) =>
  authorCategories.find(({ id }) => id === authors[key].categoryId)?.name;

/**
 * The spread comes first, so that the defaults after it win over missing flags. Without `comesOut`
 * the release lies in the past, 20 days later for each position: Ada at 0 gets -400, Bruno -380,
 * Petra at 13 gets -140. Authors with `comesOut` still take up a position. From position 20 on the
 * offset would no longer be negative, so a longer table needs another start or step.
 */
export const authorDocuments = (days: Days): Record<string, Fields> =>
  Object.fromEntries(
    Object.entries(authors).map(([key, { comesOut, noPicture, isActive = true, ...author }], index) => [
      `authors/${key}`,
      {
        ...author,
        isActive,
        isFeatured: author.isFeatured ?? false,
        isNew: author.isNew ?? false,
        imagePath: noPicture ? undefined : portraitPath(author.name),
        customThumbnailImagePath: noPicture ? undefined : portraitPath(author.name),
        releaseDate: days.at(comesOut ?? -400 + index * 20),
      },
    ]),
  );
