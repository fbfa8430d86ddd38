/*
 * Gathers lesson texts from several sources, gives each a key, a place and a date, and turns them
 * into stored lessons and their play counts. `dailies`, `courseSeeds`, `specialSeeds` and
 * `otherSeeds` each return `LessonSeed` values holding only what is particular to a lesson.
 * `lessonSeeds` joins them and runs each one through `document` and `playsRecord`, which fill in
 * what is absent. Made-up numbers are drawn with the lesson's key, and `document` calls
 * `playsRecord` itself so that votes stay within the members who listened.
 */
import { mediaFiles, type MediaName } from '../media/files';
import type { PlaysRecord } from '../records';
import type { Fields } from '../store';
import type { PillarExpertise, PillarType } from '../../src/defines';

import type { Days } from './days';
import { courses, lessonKey } from './groups';
import { between, shares } from './numbers';
import { newest, past, upcoming } from './texts/dailies';
import type { LessonText } from './texts/lessonText';
import { courseLessons } from './texts/courses';
import { momentumLessons, specialLessons, unlockLessons } from './texts/others';

type Place = { pillar: PillarType; level: PillarExpertise; category: string; authorId?: string };

type LessonSeed = Place & {
  key: string;
  text: LessonText;
  publishedAt: number;
  media?: MediaName;
  /** Where the stored path differs from the file's name. */
  path?: string;
  /** Votes in the order of the options. */
  counts?: number[];
  /**
   * Given numbers win over the computed ones; `members` and `joinedThisWeek` are otherwise derived
   * from `plays`.
   */
  plays?: Partial<PlaysRecord>;
  /**
   * Spread last into the document, so it can replace any field there, and an explicit `undefined`
   * blanks one.
   */
  more?: Fields;
};

const categories: Record<PillarType, string> = {
  financial: 'Money',
  emotional: 'Mindfulness',
  intellectual: 'Thinking',
  physical: 'Health',
  relationship: 'People',
};
/**
 * Lessons without a pillar of their own take these in rotation. The remainders by 5 and 3 in the
 * code below repeat the lengths of the two arrays and have to change with them.
 */
const turns = ['financial', 'emotional', 'intellectual', 'physical', 'relationship'] as const;
const levels = ['beginner', 'beginner', 'advanced'] as const;

/** Of the lessons that the application's flow 3.5 asks about; the texts are those of its own table. */
const interests: LessonText[] = [
  [
    'More Money is a Decision Not a Wish',
    'Why wishing for more money fails, and the one decision that works.',
  ],
  ['Growth: 0 to 1 to 10 to 100', 'The four stages of business growth, and what to focus on in each.'],
  [
    'Freedom From Modern‑Day Slavery: Debt',
    'How debt quietly controls your choices, and the steps to break free.',
  ],
].map(([title, headline], index) => ({
  name: `KeloInterestLesson0${index + 1}`,
  title,
  headline,
  poll: { question: 'Would you like to hear more about this?', options: ['Yes', 'Later', 'No'] },
  takeaways: [
    'Write down where you stand today.',
    'Choose the one thing that moves the rest.',
    'Give it an hour this week.',
    'Tell somebody what you decided.',
    'Look again in a month.',
  ],
}));

/** What new members hear first: the group `first-listen` holds the first, `first-picks` the others. */
export const firstLessons = [unlockLessons[0], unlockLessons[1], ...interests, ...unlockLessons.slice(2)];

/**
 * Positive offsets lie in the future. Today and the two days before have fixed keys; from the
 * third day back the key is numbered, as in `lesson-daily-3`.
 */
const dailyKey = (offset: number) => {
  if (offset > 0) return `lesson-next-${offset}`;
  return (
    ['lesson-small-steps', 'lesson-saying-no', 'lesson-three-hours'][-offset] ?? `lesson-daily-${-offset}`
  );
};

/**
 * The future is handled first because the second formula would give it a negative index. Both
 * rotations begin at `financial`: offset 1 and offset -3.
 */
function dailyPillar(offset: number): PillarType {
  if (offset > 0) return turns[(offset - 1) % 5];
  return (['intellectual', 'relationship', 'intellectual'] as const)[-offset] ?? turns[(-offset - 3) % 5];
}

function dailies(days: Days): LessonSeed[] {
  const [today, yesterday, before] = newest;
  // Runs from the furthest upcoming lesson down to the oldest. The copy is needed because
  // `reverse` works in place and would turn the imported array around.
  const byDay = [...upcoming].reverse().concat(today, yesterday, before, past);
  return byDay.map((text, index) => {
    // With three upcoming texts, index 0 is offset 3, index 3 is today and index 4 is yesterday.
    const offset = upcoming.length - index;
    const pillar = dailyPillar(offset);
    // Ten days have a post: today and the nine before it.
    const hasPost = offset <= 0 && offset >= -9;
    const media = offset === 0 ? 'steps.mp3' : offset === -2 ? 'hours.mp3' : 'no.mp3';
    const post = offset === 0 ? 'post-today' : offset === -1 ? 'post-yesterday' : `post-daily-${-offset}`;
    // Released lessons get numbers computed later, except today's, which are fixed. Upcoming ones
    // need explicit zeros, since an absent value would be filled with invented plays and votes.
    // Today's 600, 400 and 234 make 1,234 votes, below the 1,436 members that follow from 2,316
    // plays.
    const hasPlays = offset <= 0;
    return {
      key: dailyKey(offset),
      text,
      pillar,
      level: levels[index % 3],
      category: categories[pillar],
      publishedAt: days.at(offset),
      media,
      counts: offset === 0 ? [600, 400, 234] : hasPlays ? undefined : text.poll?.options.map(() => 0),
      plays: offset === 0 ? { plays: 2316, joinedToday: 1204 } : hasPlays ? undefined : { plays: 0 },
      more: {
        isDailyLesson: true,
        rozadPostId: hasPost ? post : undefined,
        lrcTranscript: offset <= 0 && offset >= -2 ? mediaFiles[media].transcript : undefined,
      },
    };
  });
}

function courseSeeds(days: Days): LessonSeed[] {
  // The position of a group in `courses` sets its date, so reordering the groups moves their
  // lessons in time.
  return Object.entries(courses).flatMap(
    ([group, { area, lessons, pillar, level, category, authorId }], place) =>
      lessons.map((text, index) => {
        const key = lessonKey(area, text);
        const hasVideos = ['path-doors', 'path-evenings', 'path-decisions'].includes(group);
        const isQuestion = text.name.startsWith('qa-');
        let media: MediaName = group === 'path-reset' ? 'hello.mp3' : 'hours.mp3';
        // In these groups every fourth lesson is a video: index 3, 7 and so on. The order of the
        // assignments matters, as the single key below has the last word.
        if (hasVideos && index % 4 === 3) media = 'wide.mp4';
        if (key === 'lesson-decisions-9') media = 'steps.mp3';
        // Left empty for the remaining groups, which then get computed numbers.
        const plays: Partial<PlaysRecord> = {};
        if (group === 'course-offers') plays.plays = between(key, 2400, 3100);
        if (group === 'course-listening') plays.plays = 0;
        // Mentors with a short film are shown in the order of their plays: Maya, Celia, Hugo.
        if (group === 'course-calm') plays.plays = between(key, 620, 980);
        if (group === 'course-energy') plays.plays = between(key, 900, 1150);
        if (group === 'course-kitchen') plays.plays = between(key, 210, 480);
        // Each later lesson has fewer listeners: index 2 gives 1,120 plays, 904 members and 26 who
        // joined this week. The last number is down to 2 at index 6, so the formula suits up to
        // seven lessons.
        if (group === 'path-money') Object.assign(plays, moneyMembers(index));
        return {
          key,
          text,
          pillar,
          level,
          category,
          authorId,
          publishedAt: courseDay(days, place),
          media,
          plays,
          more: { isQuestionAndAnswer: isQuestion || undefined },
        };
      }),
  );
}

/** 1,204 members walk the path, 38 of them since this week: its first lesson has met them all. */
const moneyMembers = (index: number) => ({
  plays: 1460 - index * 170,
  members: 1204 - index * 150,
  joinedThisWeek: 38 - index * 6,
});

/**
 * Groups appear 17 days apart: place 0 at day -380, place 1 at -363. Place 22 falls on day -6; one
 * more would lie in the future.
 */
export const courseDay = (days: Days, place: number) => days.at(-380 + place * 17, 9);

/**
 * Exceptions by lesson key, laid over the finished seed. Where only `path` is set, the length
 * still comes from the default media file, while the stored path points elsewhere.
 */
const special: Record<string, Partial<LessonSeed>> = {
  'lesson-hello': { media: 'hello.mp3' },
  'lesson-silent': { path: 'unsigned/silent.mp3' },
  'lesson-missing-tape': { path: 'missing-tape.mp3' },
  'lesson-voted': { counts: [118, 164, 71], plays: { plays: 1012 }, pillar: 'intellectual' },
  'lesson-river': {
    media: 'wide.mp4',
    pillar: 'emotional',
    plays: { plays: 1500, members: 940, joinedThisWeek: 21 },
  },
  'lesson-stairs': {
    media: 'tall.mp4',
    pillar: 'physical',
    plays: { plays: 1, members: 1, joinedThisWeek: 0, joinedToday: 0 },
  },
  'lesson-five-ways': { pillar: 'emotional' },
  'lesson-first-vote': { counts: [0, 0, 0], plays: { plays: 0 } },
  'lesson-blank': { more: { imagePath: undefined } },
};

function specialSeeds(days: Days): LessonSeed[] {
  // Each area of `specialLessons` needs a day here. The cast below hides a missing one from the
  // type checker.
  const published = { 'field-notes': -75, 'evening-questions': -4, 'fresh-starts': -2, loose: -60 };
  return Object.entries(specialLessons).flatMap(([area, lessons], place) =>
    lessons.map((text, index) => {
      const key = lessonKey(area, text);
      // Looked up before the spread because `category` depends on it; otherwise an exception would
      // change the pillar and leave the category of the rotation.
      const pillar = special[key]?.pillar ?? turns[(place + index) % 5];
      return {
        key,
        text,
        pillar,
        level: levels[index % 3],
        category: categories[pillar],
        publishedAt: days.at(published[area as keyof typeof published], 9),
        ...special[key],
      };
    }),
  );
}

function otherSeeds(days: Days): LessonSeed[] {
  // Index 7 gives `intellectual`, `beginner` and the category Thinking.
  const place = (index: number) => {
    const pillar = turns[index % 5];
    return { pillar, level: levels[index % 3], category: categories[pillar] };
  };
  // All lessons of one area share a place, since it is taken from the row and not from the lesson:
  // `emotional` for letters, `intellectual` for maps.
  const hidden = [
    { area: 'letters', authorId: 'author-otto' },
    { area: 'maps', authorId: 'author-petra' },
  ] as const;
  // The first lessons are stored under their own names, the others under a key made from area and
  // text.
  return [
    ...firstLessons.map((text, index): LessonSeed => ({
      ...place(index),
      key: text.name,
      text,
      publishedAt: days.at(-390, 8),
      media: 'unlock.mp3',
    })),
    ...momentumLessons.map((text, index): LessonSeed => ({
      ...place(index),
      key: lessonKey('momentum', text),
      text,
      publishedAt: days.at(-120, 8),
    })),
    ...courseLessons.start.map((text, index): LessonSeed => ({
      ...place(index + 2),
      key: lessonKey('start', text),
      text,
      publishedAt: days.at(-200, 8),
      media: 'wide.mp4',
    })),
    ...hidden.flatMap(({ area, authorId }, row) =>
      courseLessons[area].map((text): LessonSeed => ({
        ...place(row + 1),
        key: lessonKey(area, text),
        text,
        authorId,
        publishedAt: days.at(-90, 8),
      })),
    ),
  ];
}

export type LessonDocument = Fields & {
  title: string;
  totalLength: number;
  publishedAt: number;
  isDailyLesson?: boolean;
};

function document(seed: LessonSeed): LessonDocument {
  // `path` falls back to `media`, which works because defaults are applied from left to right;
  // `media` has to stay in front.
  const {
    key,
    text,
    media = 'hours.mp3',
    path = media,
    publishedAt,
    pillar,
    level,
    category,
    authorId,
  } = seed;
  const { title, headline, poll, takeaways } = text;
  // Who votes has heard the lesson.
  const voters = Math.floor((playsRecord(seed).members * between(`${key} votes`, 35, 85)) / 100);
  // Given counts win even when they are all zero, as `??` only passes over null and undefined. A
  // lesson without a poll ends up with no counts.
  const counts = poll && (seed.counts ?? shares(key, voters, poll.options.length));
  return {
    contentType: 'lesson',
    title,
    listenReason: headline,
    category,
    pillarType: pillar,
    pillarExpertise: level,
    authorId,
    imagePath: `covers-${pillar}/${key.replace(/^lesson-/, '')}.png`,
    keyTakeaways: takeaways.length ? takeaways : undefined,
    poll: poll && counts && { ...poll, counts, total: counts.reduce((sum, count) => sum + count, 0) },
    totalLength: mediaFiles[media].seconds,
    [media.endsWith('.mp4') ? 'videoStreamPath' : 'audioStreamPath']: path,
    createdAt: publishedAt - 3 * 24 * 3600_000,
    updatedAt: publishedAt - 24 * 3600_000,
    publishedAt,
    ...seed.more,
  };
}

/**
 * Runs twice for each seed, once for the votes and once for the stored record, so both calls have
 * to arrive at the same numbers. 1,012 plays give 628 members, rounded up, and 30 who joined this
 * week, rounded down. With 0 plays the other numbers are 0 too.
 */
function playsRecord({ key, plays }: LessonSeed): PlaysRecord {
  const count = plays?.plays ?? between(`${key} plays`, 180, 1180);
  return {
    plays: count,
    members: Math.ceil(count * 0.62),
    joinedThisWeek: Math.floor(count * 0.03),
    joinedToday: count ? between(`${key} today`, 3, 96) : 0,
    ...plays,
  };
}

export function lessonSeeds(days: Days) {
  // Should two seeds share a key, the later one in this order replaces the earlier, in the lessons
  // and in the plays alike.
  const seeds = [...dailies(days), ...courseSeeds(days), ...specialSeeds(days), ...otherSeeds(days)];
  return {
    lessons: Object.fromEntries(seeds.map((seed) => [seed.key, document(seed)])),
    plays: Object.fromEntries(seeds.map((seed) => [seed.key, playsRecord(seed)])),
  };
}
