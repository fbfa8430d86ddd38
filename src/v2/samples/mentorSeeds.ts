/**
 * Sample mentors, for cards and screens without a mentor of the catalogue behind them. Lookups by video id stand in
 * `mentorLookups.ts`; whoever comes from the backend is never found here.
 */
import type { MentorCardModel } from '@/contexts/ShellContext';

/**
 * The one place that ties a pillar to its colour. "as const" keeps the keys and values literal,
 * and the keys become the type below.
 */
const pillarLooks = { Financial: '#1FA2F0', Emotional: '#EF5350', Intellectual: '#F5C518' } as const;

/**
 * Follows the keys above. A pillar added there fails to compile until PILLAR_LESSON_TITLES has a
 * list for it too.
 */
export type SeedPillar = keyof typeof pillarLooks;

/**
 * One row holds all about a sample mentor and is split into the exports further down, so cards and
 * course details can't drift apart.
 */
type Seed = {
  /**
   * The key of all lookups by video, and it has to be unique. For two rows with the same id,
   * byVideo would keep the last one while MENTORS would list both.
   */
  yt: string;
  name: string;
  caption: string;
  cat: 'Business' | 'Mindset';
  /**
   * Text ready to be shown, such as '18.4K', not a number to count or sort with.
   */
  views: string;
  pillar: SeedPillar;
  /**
   * The course names in the last of MENTOR_GROUPS are written out by hand, so a title changed here
   * may have to be changed there as well.
   */
  title: string;
  /** The course's promise in one line. */
  short: string;
  /**
   * Continues the mentor's name in a sentence, so it begins with a lowercase verb: the name, a
   * space and "shows how a craft becomes a company".
   */
  about: string;
  /**
   * A tuple, so a row with two or four points doesn't compile.
   */
  learn: [string, string, string];
  /**
   * Repeated by hand as "out" in the last of MENTOR_GROUPS, for the two mentors taken from here.
   */
  outcome: string;
};

/**
 * The order counts. The first row gets the badge, and MENTOR_GROUPS takes the mentors at 3 and 5
 * by position, with their course and outcome written beside them. A row put in the middle would
 * shift those behind it and pair a mentor with another's course; one added at the end moves
 * nothing.
 */
const seeds: Seed[] = [
  {
    yt: 'KeloSeed-01',
    name: 'Brannik Oldacre',
    caption: 'Built three workshops from one bench',
    cat: 'Business',
    views: '18.4K',
    pillar: 'Financial',
    title: 'From Bench to Business',
    short: 'Turn what your hands can do into a firm',
    about: 'shows how a craft becomes a company: first orders, fair prices, and work that others can do.',
    learn: ['Find the first ten customers', 'Price work so that it lasts', 'Write down what only you know'],
    outcome: 'A first steady income',
  },
  {
    yt: 'KeloSeed-02',
    name: 'Sunniva Marlock',
    caption: 'Kept a family shop open for thirty years',
    cat: 'Business',
    views: '12.9K',
    pillar: 'Financial',
    title: 'The Patient Ledger',
    short: 'Read your numbers before they read you',
    about: 'goes through a year of accounts, month by month, and asks one good question of each.',
    learn: ['Read a month in ten minutes', 'Keep three months in hand', 'See a bad year early'],
    outcome: 'Numbers you can trust',
  },
  {
    yt: 'KeloSeed-03',
    name: 'Ottoline Farrow',
    caption: 'Left the stage and taught how to stand on it',
    cat: 'Mindset',
    views: '9.7K',
    pillar: 'Emotional',
    title: 'Steady on Your Feet',
    short: 'Stay with yourself while others watch',
    about: 'teaches what actors do with fear: breathe, look, and begin before it is gone.',
    learn: ['Breathe before you answer', 'Let a silence stand', 'Begin while you are afraid'],
    outcome: 'Calm in front of people',
  },
  {
    yt: 'KeloSeed-04',
    name: 'Tavish Renholm',
    caption: 'Sells without a single cold call',
    cat: 'Business',
    views: '21.3K',
    pillar: 'Financial',
    title: 'Customers Who Call Back',
    short: 'Make the second sale before the first',
    about: 'follows one customer for a year and shows where most firms lose them.',
    learn: ['Ask why they stayed', 'Answer within the hour', 'Make it easy to recommend you'],
    outcome: 'Customers who return',
  },
  {
    yt: 'KeloSeed-05',
    name: 'Philippa Drewent',
    caption: 'Thinks on paper, decides on foot',
    cat: 'Mindset',
    views: '7.2K',
    pillar: 'Intellectual',
    title: 'Better Questions',
    short: 'Ask until the answer is easy',
    about: 'collects the questions that helped her through forty hard decisions.',
    learn: ['Turn a worry into a question', 'Find who knows already', 'Stop at good enough'],
    outcome: 'Decisions without regret',
  },
  {
    yt: 'KeloSeed-06',
    name: 'Lorcan Wexhall',
    caption: 'Hired two hundred people and kept most',
    cat: 'Business',
    views: '15.8K',
    pillar: 'Financial',
    title: 'People Before Plans',
    short: 'Find the right ones and let them work',
    about: 'explains how he hires: slowly, with a day of real work, and with an honest no.',
    learn: ['Describe the work, not the person', 'Try a day together', 'Say no kindly and early'],
    outcome: 'A team that stays',
  },
  {
    yt: 'KeloSeed-07',
    name: 'Amabel Quorne',
    caption: 'Night nurse, writer, early riser',
    cat: 'Mindset',
    views: '11.1K',
    pillar: 'Emotional',
    title: 'After a Hard Day',
    short: 'Put the day down before you sleep',
    about: 'shares the small habits that carried her through twenty years of night shifts.',
    learn: ['Name what was hard', 'Leave work at the door', 'Rest before you are tired'],
    outcome: 'Evenings of your own',
  },
  {
    yt: 'KeloSeed-08',
    name: 'Casimir Holloden',
    caption: 'Invests slowly and sleeps well',
    cat: 'Business',
    views: '26.5K',
    pillar: 'Financial',
    title: 'Slow Money',
    short: 'Let time do most of the work',
    about: 'explains saving and investing to people who would rather think of something else.',
    learn: ['Decide once, then let it run', 'Know what you own', 'Leave it alone in a bad week'],
    outcome: 'Savings that grow',
  },
  {
    yt: 'KeloSeed-09',
    name: 'Henrike Stallworth',
    caption: 'Learned four languages after fifty',
    cat: 'Mindset',
    views: '8.6K',
    pillar: 'Intellectual',
    title: 'Learn Anything Late',
    short: 'Start badly and keep going',
    about: 'shows how to learn with little time, a poor memory and a good plan.',
    learn: ['Practise what you need today', 'Forget on purpose', 'Speak before you are ready'],
    outcome: 'A new skill this year',
  },
  {
    yt: 'KeloSeed-10',
    name: 'Jorah Pemberlin',
    caption: 'Closed a firm, then built a better one',
    cat: 'Mindset',
    views: '13.4K',
    pillar: 'Emotional',
    title: 'Begin Again',
    short: 'Carry the lesson, not the weight',
    about: 'tells what failing taught him, and what he would never do twice.',
    learn: ['Tell it as it was', 'Keep the people, change the plan', 'Take the first small job'],
    outcome: 'Courage for a new start',
  },
];

/**
 * Builds a plain object from video id to whatever pick takes out of the row, once, when the module
 * loads. Partial makes a lookup possibly undefined in the types, so callers have to provide for an
 * unknown id, as SeedCourse does with its defaults.
 */
const byVideo = <T>(pick: (seed: Seed) => T): Readonly<Partial<Record<string, T>>> =>
  Object.fromEntries(seeds.map((seed) => [seed.yt, pick(seed)]));

/**
 * Carries over just the fields of a card, in the order of the seeds. For places after the first,
 * the condition is false and spreading it adds nothing, so those cards have no badge key at all.
 */
export const MENTORS: readonly MentorCardModel[] = seeds.map(({ yt, name, caption, cat, views }, place) => ({
  yt,
  name,
  caption,
  cat,
  views,
  ...(place === 0 && { badge: 'New Mentor' }),
}));

/**
 * The colour is looked up from the pillar and the description joined from name and about, so
 * neither is kept in the seeds. 'KeloSeed-03' is Emotional and thus gets '#EF5350'.
 */
export const COURSE_META = byVideo(({ title, pillar, short, name, about }) => ({
  title,
  pillar,
  color: pillarLooks[pillar],
  short,
  description: `${name} ${about}`,
}));
/**
 * Hands out the seed's own array, not a copy, so whoever reads it must not change it.
 */
export const COURSE_LEARN = byVideo(({ learn }) => learn);
export const MENTOR_NODE_OUTCOME = byVideo(({ outcome }) => outcome);
/**
 * Takes the same path as the colour in COURSE_META, so ring and course match for a given video.
 */
export const MENTOR_RING_COLOR = byVideo(({ pillar }) => pillarLooks[pillar]);

/**
 * Spread at the head of each group below. A group that needs its own goal can set goalT or goalD
 * after the spread, as the later key wins.
 */
const goal = { goalT: 'Finish the path', goalD: 'You leave with a plan that fits on one page.' };

/**
 * Must stand after MENTORS, which it reads while the module loads. A group names its members
 * either by expertIndexes or by a full roster, so code that reads it has to handle both. In all
 * four, total equals the number of members and desc spells out the same number: three indexes,
 * total 3, "Three founders". Change them together. Members of the roster who aren't in MENTORS
 * have mono and ring where the others have yt.
 */
export const MENTOR_GROUPS = [
  {
    ...goal,
    title: 'First Firm',
    sub: 'From an idea to a first customer',
    total: 3,
    opened: '1,840',
    done: 2,
    desc: 'Three founders on the first year.',
    expertIndexes: [0, 1, 3],
  },
  {
    ...goal,
    title: 'Inner Ground',
    sub: 'Calm that lasts',
    total: 4,
    opened: '2,310',
    done: 0,
    desc: 'Four mentors on staying steady.',
    expertIndexes: [2, 4, 6, 9],
  },
  {
    ...goal,
    title: 'Money and Mind',
    sub: 'Save and learn',
    total: 2,
    opened: '1,120',
    done: 0,
    desc: 'Two slow ways to grow.',
    expertIndexes: [7, 8],
  },
  {
    ...goal,
    title: 'Good Company',
    sub: 'Work with others',
    total: 4,
    opened: '3,050',
    done: 0,
    desc: 'Four views of working together.',
    roster: [
      {
        name: MENTORS[5].name,
        yt: MENTORS[5].yt,
        why: 'Knows who stays',
        out: 'A team that stays',
        course: 'People Before Plans',
      },
      {
        name: MENTORS[3].name,
        yt: MENTORS[3].yt,
        why: 'Knows who returns',
        out: 'Customers who return',
        course: 'Customers Who Call Back',
      },
      {
        name: 'Wilmot Sayle',
        mono: 'WS',
        ring: '#EF5350',
        why: 'Settles quarrels',
        out: 'Peace at work',
        course: 'One Table',
      },
      {
        name: 'Delphine Orrick',
        mono: 'DO',
        ring: '#F5C518',
        why: 'Writes clear rules',
        out: 'Rules that help',
        course: 'Plain Agreements',
      },
    ],
  },
];

/**
 * Percentage and remaining lessons are set by hand and not derived from each other: 65 stands
 * beside '4 lessons left'. If one is edited, the other stays as it was.
 */
export const CONTINUE_WATCHING = [
  { mentorIndex: 0, pct: 65, lessonsLeft: '4 lessons left' },
  { mentorIndex: 3, pct: 40, lessonsLeft: '7 lessons left' },
  { mentorIndex: 4, pct: 20, lessonsLeft: '9 lessons left' },
  { mentorIndex: 7, pct: 85, lessonsLeft: '2 lessons left' },
];

/**
 * SeedCourse uses the title as the key, so titles must differ. It also spreads the whole entry
 * into the tile, so a field added here becomes a prop there.
 */
export const BONUS_CLIPS = [
  { title: 'The question I ask first', duration: '0:48' },
  { title: 'What I would skip today', duration: '1:05' },
  { title: 'My worst week', duration: '0:57' },
  { title: 'One habit in one minute', duration: '1:00' },
  { title: 'A book for a long train', duration: '0:39' },
  { title: 'Before you give up', duration: '1:12' },
];

/**
 * The lists differ in length, 14 titles for Financial and 10 for each of the others, so an index
 * that fits one pillar may run past the end of another.
 */
export const PILLAR_LESSON_TITLES: Record<SeedPillar, readonly string[]> = {
  Financial: [
    'Where You Stand',
    'One Number a Week',
    'The First Offer',
    'A Price and a Reason',
    'Who Pays, and When',
    'The Cost of Yes',
    'Fewer Products',
    'A Month in Hand',
    'Ask for the Order',
    'When It Goes Quiet',
    'Help That Pays for Itself',
    'Write It Down Once',
    'The Second Year',
    'Enough, and Then',
  ],
  Emotional: [
    'What You Carry',
    'A Name for It',
    'Breath First',
    'The Long Exhale',
    'Say It Plainly',
    'People Who Help',
    'Rest Is Work',
    'A Small Brave Thing',
    'When It Returns',
    'Keep What Worked',
  ],
  Intellectual: [
    'A Better Question',
    'What Would Change Your Mind',
    'Read With a Pencil',
    'Explain It to a Child',
    'Two Good Sources',
    'Sleep on It',
    'The Useful Mistake',
    'Decide by Friday',
    'Teach It Once',
    'Leave It Open',
  ],
};

/**
 * Splits into 15 entries of minutes and seconds, one more than the longest list of titles above.
 * Keep single spaces between them, as a double one would yield an empty duration.
 */
export const LESSON_DURATIONS =
  '00:21 11:44 10:00 09:34 14:12 08:47 12:30 07:15 15:03 09:58 11:20 06:44 13:37 10:11 08:22'.split(' ');
