/*
 * Describes the learning paths and mentors' courses in one table and gives lessons their keys.
 * `path` and `by` pick an area's texts from one of two sources and pass them on together with the
 * area's name; `course` turns the compact arguments into a `Course`. Other modules then read the
 * table to build groups, authors for small collections and recommended paths, and call `lessonKey`
 * to get the same id for a lesson wherever it is named. The order of the table counts, because the
 * publication day is worked out from a course's place in it.
 */
import type { PillarExpertise, PillarType } from '../../src/defines';

import { courseLessons } from './texts/courses';
import type { LessonText } from './texts/lessonText';
import { pathLessons } from './texts/paths';

/** A learning path or a mentor's course. Its lessons' keys begin with `area`. */
export type Course = {
  /**
   * Must differ from the title of every other group and lesson, which the tests check. Recommended
   * paths copy it, so it is changed in this one place.
   */
  title: string;
  /**
   * Not the same as the course's own key: `path-money` has the area `money`, so its numbered
   * lessons are called `lesson-money-1` and so on. Changing it renames those lessons, and ids
   * written out by hand elsewhere, such as `lesson-calm-1` in a bundle, would no longer match.
   */
  area: string;
  /**
   * The order is kept in the group's `itemIds`. A course with an author needs at least one lesson,
   * because the first is given away free.
   */
  lessons: LessonText[];
  /**
   * Undefined for the learning paths. Where it is set, the course gets a free first lesson and the
   * author joins those who take turns in the small collections. It must name an existing author
   * record.
   */
  authorId?: string;
  /**
   * Stored as `pillarType` and also used to choose the folder of the cover: `path-money` with
   * `financial` gives `covers-financial/path-money.png`. Changing the pillar therefore means that
   * the picture is looked for elsewhere.
   */
  pillar: PillarType;
  /**
   * Stored twice in the group: as `pillarExpertise`, and as a list of one among its default
   * filters.
   */
  level: PillarExpertise;
  /**
   * Free text, so the compiler won't notice a misspelling. On the shelf of bundled courses each
   * distinct spelling becomes a filter entry of its own: "Health" and "health" would show as two.
   */
  category: string;
  /** Numbers of the goals that it serves. */
  goals: number[];
  description: string;
  /**
   * Each course below gives three, though the type doesn't demand it.
   */
  bulletPoints: string[];
  /**
   * Optional in the type, but every course in the table has one.
   */
  pathGoal?: string;
};

/**
 * The wordy members, passed as an object so that each long text stands beside its name.
 */
type Rest = Pick<Course, 'description' | 'bulletPoints' | 'pathGoal'>;
/**
 * The short members, passed as a tuple to keep a course's settings on one line. Pillar and level
 * have different types, so swapping them fails to compile; the goal numbers are plain numbers and
 * are not checked against the list of goals.
 */
type Place = [pillar: PillarType, level: PillarExpertise, category: string, goals: number[]];

/**
 * Area and lessons arrive as one pair from `path` or `by`. The author has to be written out as
 * `undefined` for learning paths, because required arguments follow it.
 */
function course(
  title: string,
  [area, lessons]: [string, LessonText[]],
  authorId: string | undefined,
  [pillar, level, category, goals]: Place,
  rest: Rest,
): Course {
  // `rest` can't overwrite the members before it: its type holds only the description, the bullet
  // points and the goal of the path.
  return { title, area, lessons, authorId, pillar, level, category, goals, ...rest };
}

/**
 * Naming the area once yields both halves of the pair, so a course can't carry one area's name and
 * another's lessons. `path('money')` gives `money` with its texts; an area that `pathLessons`
 * lacks is a compile error.
 */
const path = (area: keyof typeof pathLessons): [string, LessonText[]] => [area, pathLessons[area]];
/**
 * Works like `path` for the mentors' texts. Both sources share one space of lesson keys: if an
 * area stood in both, the first lessons of each would get the same id, and one would hide the
 * other. Three areas of `courseLessons`, `letters`, `maps` and `start`, have no course in this
 * table; their groups are written out with the other collections.
 */
const by = (area: keyof typeof courseLessons): [string, LessonText[]] => [area, courseLessons[area]];

/** In order of publication. */
export const courses: Record<string, Course> = {
  'path-money': course(
    'Money Foundations',
    path('money'),
    undefined,
    ['financial', 'beginner', 'Money', [8]],
    {
      description:
        'Five short sessions that put your money in order without a single spreadsheet: see where it goes, give every account a job, and find your own number for enough.',
      bulletPoints: [
        'See where your money goes, without blame',
        'Let your accounts do the remembering',
        'Find the number that means enough to you',
      ],
      pathGoal: 'Run your money on a simple plan',
    },
  ),
  'path-reset': course(
    'One Small Reset',
    path('reset'),
    undefined,
    ['physical', 'beginner', 'Health', [2, 14]],
    {
      description: 'Two pauses of fifteen seconds each, for days on which even a minute is too long.',
      bulletPoints: [
        'Arrive in your own body',
        'Breathe out for longer than you breathe in',
        'Begin the hour again',
      ],
      pathGoal: 'Pause before the day runs off with you',
    },
  ),
  'path-doors': course(
    'Seven Doors to Customers',
    path('doors'),
    undefined,
    ['financial', 'advanced', 'Business', [1]],
    {
      description:
        'Customers come through doors that are open. Seven sessions on finding them, opening them, and keeping the two that suit you best.',
      bulletPoints: [
        'Let happy customers bring the next ones',
        'Write one honest message a day',
        'Choose the two ways that work, and drop the rest',
      ],
      pathGoal: 'Win a new customer every week',
    },
  ),
  'path-evenings': course(
    'Four Evenings Off',
    path('evenings'),
    undefined,
    ['emotional', 'beginner', 'Mindfulness', [1, 2, 15, 16]],
    {
      description:
        'Four sessions for the hours after work, so that the evening belongs to you again and the night does its job.',
      bulletPoints: [
        'End the workday on purpose',
        'Turn the evening down slowly',
        'Meet Monday without a lump in your throat',
      ],
      pathGoal: 'Take four evenings a week back',
    },
  ),
  'path-decisions': course(
    'Nine Quiet Decisions',
    path('decisions'),
    undefined,
    ['intellectual', 'expert', 'Thinking', [4, 10, 11]],
    {
      description:
        'Deciding well is less about being clever than about being clear. Nine sessions for people on whose yes and no others wait.',
      bulletPoints: [
        'Tell doors that open both ways from those that lock',
        'Test cheaply before you believe',
        'Say the decision in one line',
      ],
      pathGoal: 'Decide within a day what used to take a month',
    },
  ),
  'path-enough': course(
    'Enough and Then Some',
    path('enough'),
    undefined,
    ['financial', 'expert', 'Money', [8, 11]],
    {
      description:
        'What comes after the money question is answered: what it is for, how it may rest, and where it does good.',
      bulletPoints: [
        'Describe the ordinary day that you are working for',
        'Own things that let you sleep',
        'Give with a plan and a face in mind',
      ],
      pathGoal: 'Turn money into time and meaning',
    },
  ),
  'course-offers': course(
    'Clear Offers',
    by('offers'),
    'author-ada',
    ['financial', 'advanced', 'Business', [1, 5]],
    {
      description:
        'Ada shows how to say what you do so that the right people lean forward: one person, one promise, one price, and the courage to stop talking.',
      bulletPoints: [
        'Describe your best customer in their own words',
        'Name your price without an apology',
        'Turn "later" into a date',
      ],
      pathGoal: 'Write an offer that a friend can repeat',
    },
  ),
  'course-prices': course(
    'Friendly Prices',
    by('prices'),
    'author-ada',
    ['financial', 'beginner', 'Business', [1, 8]],
    {
      description:
        'A price is a sentence about your work. Ada helps you to find the first one, to offer a choice, and to raise it without losing a friend.',
      bulletPoints: [
        'Begin with a guess, and learn from faces',
        'Offer three steps instead of a yes or no',
        'Raise your prices with a thank-you',
      ],
      pathGoal: 'Charge what your work is worth',
    },
  ),
  'course-energy': course(
    'Energy Before Effort',
    by('energy'),
    'author-celia',
    ['physical', 'advanced', 'Health', [2, 9]],
    {
      description:
        'Celia puts things in their right order: sleep, food, a little walking, and only then your plans.',
      bulletPoints: [
        'Protect the hour before bed',
        'Eat so that three o’clock passes unnoticed',
        'Walk ten minutes after a meal',
      ],
      pathGoal: 'Wake up with energy to spare',
    },
  ),
  'course-fridays': course(
    'Half-Day Fridays',
    by('fridays'),
    'author-dario',
    ['intellectual', 'advanced', 'Business', [1, 4]],
    {
      description:
        'Dario closed his company on Friday afternoons and made more than before. Here is how, meeting by cancelled meeting.',
      bulletPoints: [
        'Find out what Friday afternoon really produces',
        'Cancel one meeting and see what breaks',
        'Finish at noon without running',
      ],
      pathGoal: 'Finish the week on Friday at noon',
    },
  ),
  'course-teams': course(
    'Teams That Rest',
    by('teams'),
    'author-edda',
    ['relationship', 'expert', 'People', [6, 12]],
    {
      description:
        'Edda on teams that last: rest as a duty, handing over as a gift, and one question every Monday.',
      bulletPoints: [
        'Leave on time, so that others may',
        'Hand over the result, not the way there',
        'Ask what would make it a good week',
      ],
      pathGoal: 'Lead people who still laugh on Thursdays',
    },
  ),
  'course-drafts': course(
    'Thinking in Drafts',
    by('drafts'),
    'author-farid',
    ['intellectual', 'beginner', 'Thinking', [7, 10]],
    {
      description:
        'Farid believes in bad first pages. Three sessions on writing to think, improving in versions, and stopping in time.',
      bulletPoints: [
        'Fill a page without looking back',
        'Change one thing at a time',
        'Decide when it is finished',
      ],
      pathGoal: 'Put one thought on paper every day',
    },
  ),
  'course-listening': course(
    'Listening on Purpose',
    by('listening'),
    'author-greta',
    ['relationship', 'beginner', 'People', [3, 6, 12]],
    {
      description:
        'Greta listened at night for thirty years. She teaches ears before answers, and how to disagree side by side.',
      bulletPoints: [
        'Ask whether they want help or company',
        'Hear the sentence that is missing',
        'Disagree without a winner',
      ],
      pathGoal: 'Be the person others call first',
    },
  ),
  'course-kitchen': course(
    'Kitchen Courage',
    by('kitchen'),
    'author-hugo',
    ['physical', 'advanced', 'Health', [9, 14]],
    {
      description:
        'Hugo takes the fear out of pans. Four sessions, one onion at a time, until dinner is a pleasure instead of a problem.',
      bulletPoints: [
        'Cook by taste, not by rule',
        'Turn one pan into five dinners',
        'Invite people without a fright',
      ],
      pathGoal: 'Cook four real dinners a week',
    },
  ),
  'course-kind-no': course(
    'The Kind No',
    by('kind-no'),
    'author-ines',
    ['emotional', 'advanced', 'Mindfulness', [3, 13]],
    {
      description:
        'Ines teaches the short, warm no: to colleagues, to those who push, and to the person in the mirror.',
      bulletPoints: [
        'Practise with small refusals',
        'Keep the person while declining the request',
        'Stay friendly the second time',
      ],
      pathGoal: 'Say no once a day, and stay friends',
    },
  ),
  'course-hires': course(
    'First Hires',
    by('hires'),
    'author-joon',
    ['financial', 'expert', 'Business', [1, 5]],
    {
      description:
        'Joon hired too late, then too fast. Learn from both, and give your first colleague a month they like to remember.',
      bulletPoints: [
        'Find the job that you should stop doing',
        'Try the work together before you promise',
        'Plan the first thirty days',
      ],
      pathGoal: 'Hire your first colleague without regret',
    },
  ),
  'course-walking': course(
    'Walking Meetings',
    by('walking'),
    'author-kaia',
    ['physical', 'expert', 'Health', [9]],
    {
      description:
        'Kaia takes conversations outdoors. Three sessions on paths, hills and whole teams on foot.',
      bulletPoints: [
        'Talk side by side instead of face to face',
        'Keep hard questions for the climb',
        'Take a whole team along',
      ],
      pathGoal: 'Move one meeting a week outdoors',
    },
  ),
  'course-calm': course(
    'Calm Under Pressure',
    by('calm'),
    'author-maya',
    ['emotional', 'beginner', 'Mindfulness', [7, 13, 15]],
    {
      description:
        'Some rooms cannot be left: a meeting that turns, a call that hurts, a stage with a light in your eyes. Maya trained people whose mistakes are heard over the radio, and she knows what helps within seconds. Six sessions build a pause, a name for what you feel, a voice that slows down, and a habit that holds when it is loud. Two answers to members’ questions follow.',
      bulletPoints: [
        'Find the breath between what happens and what you do',
        'Speak slower when it matters',
        'Recover within five minutes',
      ],
      pathGoal: 'Stay kind to yourself when it gets loud',
    },
  ),
};

/** Lessons are named after their area and their place in it, or as their text says. */
export const lessonKey = (area: string, { name }: LessonText) => {
  // Such names are complete ids already and get neither prefix nor area. The check stands first
  // because the line below would put `lesson-` in front of them.
  if (name.startsWith('Kelo')) return name;
  // Only a bare number or `qa-` with a number needs the area to be unique: in `calm`, `3` becomes
  // `lesson-calm-3` and `qa-2` becomes `lesson-calm-qa-2`. A spoken name such as `small-steps`
  // becomes `lesson-small-steps` whatever the area, so it must not be used twice in the whole
  // world. The pattern is anchored at both ends, so `3-steps` counts as a spoken name and gives
  // `lesson-3-steps`.
  return /^(\d+|qa-\d+)$/.test(name) ? `lesson-${area}-${name}` : `lesson-${name}`;
};
