/*
 * Turns two hand-written tables into store records: boards with their mentors, and the short clips
 * of single mentors. Both builders derive ids, paths and sort positions from the table keys and
 * the order of the entries, so moving a row changes what is stored. Short names become references
 * by prefix, such as 'ada' to 'author-ada', and have to match authors and courses seeded
 * elsewhere.
 */
import { mediaFiles, type MediaName } from '../media/files';
import type { BoardRecord, ClipRecord } from '../records';

/** What each mentor brings to a board: the outcome that stands beside the name, and why to learn from them. */
type Seat = [author: string, course: string, title: string, learn: string];

/**
 * The order of the keys decides sortIndex: 'board-burnout' gets 0, 'board-calm' 1 and
 * 'board-whole' 2. The order of the seats is kept as the order of the members.
 */
const boards: Record<string, { title: string; subtitle: string; description: string; seats: Seat[] }> = {
  'board-burnout': {
    title: 'Grow Without Burnout',
    subtitle: 'More results, and evenings that belong to you',
    description:
      'Three people who grew something without breaking themselves. They begin with sleep, take an afternoon away, and end with a team that does not need you every minute.',
    seats: [
      ['celia', 'energy', 'Energy that lasts until evening', 'She knows what tiredness does to good people.'],
      ['dario', 'fridays', 'A shorter week that produces more', 'He tried it with his own money.'],
      ['edda', 'teams', 'A team that copes without you', 'On her mountains, rest was a safety rule.'],
    ],
  },
  'board-calm': {
    title: 'Calm Company',
    subtitle: 'For rooms in which everybody talks at once',
    description:
      'Five quiet voices: one for the offer, one for the first draft, one for listening, one for the kind no, and one for the breath between.',
    seats: [
      ['ada', 'offers', 'An offer in one plain sentence', 'She takes the shouting out of selling.'],
      ['farid', 'drafts', 'Thoughts in their right order', 'He has thrown away thirty novels, cheerfully.'],
      ['greta', 'listening', 'People who feel heard', 'Thirty years of night calls taught her silence.'],
      ['ines', 'kind-no', 'A no that keeps the friendship', 'She used to say yes to everything.'],
      ['maya', 'calm', 'A voice that slows down', 'Her pupils talk to aeroplanes.'],
    ],
  },
  'board-whole': {
    title: 'Whole-Life Council',
    subtitle: 'Six advisers, one kitchen table',
    description:
      'A life is not sorted by departments. This council looks at work, food, sleep, people and nerves together, and mostly agrees.',
    seats: [
      ['ada', 'offers', 'Work that people understand', 'She asks the question you avoid.'],
      ['celia', 'energy', 'Nights that repair the days', 'She will send you to bed.'],
      ['dario', 'fridays', 'Time that nobody has booked', 'He will cancel your meeting.'],
      ['edda', 'teams', 'People you can lean on', 'She will carry your rucksack, once.'],
      ['hugo', 'kitchen', 'Dinner without drama', 'He will find something in your fridge.'],
      ['maya', 'calm', 'Nerves that hold', 'She will wait until you have breathed out.'],
    ],
  },
};

/**
 * Seats are taken out before the rest of the board is spread, so the raw tuples do not end up in
 * the record. The seat of 'celia' with 'energy' becomes a member with authorId 'author-celia' and
 * courseId 'course-energy'.
 */
export const boardRecords = (): Record<string, BoardRecord> =>
  Object.fromEntries(
    Object.entries(boards).map(([key, { seats, ...board }], sortIndex) => [
      `boards/${key}`,
      {
        ...board,
        sortIndex,
        members: seats.map(([author, course, title, learnFromMentor]) => ({
          authorId: `author-${author}`,
          courseId: `course-${course}`,
          title,
          learnFromMentor,
        })),
      },
    ]),
  );

/**
 * An oddity leaves out one field on purpose: 'noLength' drops the duration and 'noAddress' the
 * video path, so that readers of the clips meet incomplete records too. The other fields are
 * filled as usual.
 */
type Clip = [type: ClipRecord['type'], title: string, oddity?: 'noLength' | 'noAddress'];

/**
 * The position in a list gives a clip both its number and its order. Putting a new clip in the
 * middle renames the ones after it, along with their thumbnail paths; adding at the end leaves
 * them alone.
 */
const clips: Record<string, Clip[]> = {
  ada: [
    ['short', 'The seven-word test'],
    ['short', 'Say the price, then drink your tea'],
    ['qa', 'What if they laugh at my price?'],
    ['short', 'One offer a page', 'noLength'],
    ['short', 'Who would you rather not serve?'],
  ],
  celia: [
    ['short', 'The hour before bed'],
    ['short', 'A nap has an alarm'],
  ],
  // The one that comes first lost its file.
  hugo: [
    ['short', 'Salt it twice', 'noAddress'],
    ['short', 'An egg saves everything'],
    ['qa', 'Can I freeze soup with cream?'],
  ],
  ines: [
    ['short', 'Practise on a biscuit'],
    ['short', 'The sentence for people who push'],
    ['qa', 'How do I refuse my mother?'],
  ],
  maya: [
    ['short', 'Shoulders down in traffic'],
    ['short', 'Three slow sentences'],
  ],
};

/** What a mentor's clips show; the others share one film. */
const films: Record<string, MediaName> = { ada: 'lighthouse.mp4', celia: 'village.mp4', maya: 'breath.mp4' };

/**
 * Numbers in ids start at 1 and order at 0. Ada's fourth entry, 'One offer a page', is stored as
 * 'clips/clip-ada-4' with order 3 and the thumbnail 'tall/clip-ada-4.png'; its duration is
 * undefined, but it keeps its video path.
 */
export const clipRecords = (): Record<string, ClipRecord> =>
  Object.fromEntries(
    Object.entries(clips).flatMap(([author, list]) => {
      // Hugo and Ines have no film of their own and get the shared one. The duration is read from
      // the same media entry, so length and film agree.
      const film = films[author] ?? 'tall.mp4';
      return list.map(([type, title, oddity], order): [string, ClipRecord] => [
        `clips/clip-${author}-${order + 1}`,
        {
          authorId: `author-${author}`,
          type,
          title,
          order,
          durationSeconds: oddity === 'noLength' ? undefined : mediaFiles[film].seconds,
          thumbnailPath: `tall/clip-${author}-${order + 1}.png`,
          videoPath: oddity === 'noAddress' ? undefined : film,
        },
      ]);
    }),
  );
