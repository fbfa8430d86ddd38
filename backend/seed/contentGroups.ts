/*
 * Produces the groups that bundle lessons: courses, single collections, a long run of small
 * generated ones, and bundles of other groups. Each builder takes the calendar and returns records
 * by key, and `groupSeeds` merges them into one map. Nearly everything passes through
 * `collection`, which sets type and dates, and lesson ids are mostly derived with `lessonKey`, so
 * they follow the texts. The generated groups take their pillar, level, wording, lessons and
 * author from their index, so moving a theme changes all of these.
 */
import type { Fields } from '../store';

import { authorCategory } from './authors';
import type { Days } from './days';
import { goalNames } from './goals';
import { courses, lessonKey } from './groups';
import { courseDay, firstLessons } from './lessons';
import { courseLessons } from './texts/courses';
import { momentumLessons, specialLessons } from './texts/others';

/**
 * Dates a group as created 7 × 24 × 3,600,000 = 604,800,000 milliseconds, a week, before its
 * publication. `fields` is spread last, so a caller can override any of these defaults.
 */
const collection = (publishedAt: number, fields: Fields): Fields => ({
  type: 'collection',
  createdAt: publishedAt - 7 * 24 * 3600_000,
  updatedAt: publishedAt,
  publishedAt,
  ...fields,
});

/**
 * The position of a course in `courses` goes to `courseDay` as `place`, so reordering the courses
 * also changes their dates. Area, lessons, pillar, level and goals are taken out because the
 * record stores them under other names or in another form; the rest is copied as it stands. Goal
 * numbers count from 1, hence the `- 1` on lookup: 8 reads `goalNames[7]`, "Financial Freedom".
 */
function courseGroups(days: Days): Record<string, Fields> {
  return Object.fromEntries(
    Object.entries(courses).map(([key, { area, lessons, pillar, level, goals, ...course }], place) => {
      // Keeps the order of the texts, so the first entry is the first lesson, which an author's
      // course gives away free.
      const itemIds = lessons.map((text) => lessonKey(area, text));
      return [
        key,
        collection(courseDay(days, place), {
          ...course,
          pillarType: pillar,
          pillarExpertise: level,
          imagePath: `covers-${pillar}/${key}.png`,
          itemIds,
          // A mentor introduces the course in its first lesson.
          freeItemIds: course.authorId ? [itemIds[0]] : undefined,
          filters: {
            defaultFilters: {
              goals: goals.map((number) => goalNames[number - 1]),
              categories: [course.category],
              pillarExpertises: [level],
            },
          },
        }),
      ];
    }),
  );
}

/** What each of the small collections is about; a few of them are special. */
const momentumThemes = [
  ...['Mornings', 'Mondays', 'Writers', 'Late Starters', 'Parents', 'Runners', 'Sceptics', 'Small Teams'],
  ...[
    'Long Projects',
    'Students',
    'Night Owls',
    'Makers',
    'Freelancers',
    'Newcomers',
    'Readers',
    'Gardeners',
  ],
  ...[
    'Rainy Days',
    'Second Careers',
    'Quiet People',
    'Cooks',
    'Savers',
    'Travellers',
    'Musicians',
    'Managers',
  ],
  ...[
    'Nurses',
    'Teachers',
    'Couples',
    'Big Families',
    'Shopkeepers',
    'Daydreamers',
    'Commuters',
    'Beginners',
  ],
  ...[
    'Painters',
    'Old Habits',
    'Winter',
    'Deadlines',
    'Holidays',
    'Neighbours',
    'Apprentices',
    'Grandparents',
  ],
  ...['Perfectionists', 'Swimmers', 'Founders', 'Weekends', 'First Steps', 'Next Week'],
];
/**
 * Chosen by `index % 4`. The theme is put in as lower case, so each sentence must read well with a
 * plural or a plain noun in the middle.
 */
const momentumLines = [
  (theme: string) => `Two short sessions on getting going and staying in motion, made for ${theme}.`,
  (theme: string) => `How ${theme} keep a good thing rolling when the first excitement is gone.`,
  (theme: string) => `A push, and a reason to keep pushing. For ${theme} who have stopped before.`,
  (theme: string) => `Ten minutes for ${theme}: begin lightly, then let the slope do the work.`,
];
/**
 * The authors of the courses in order of first appearance. `?? []` lets `flatMap` drop courses
 * without an author, and the filter drops repeats: `author-ada` has two courses but stands here
 * once, which leaves 11.
 */
const momentumAuthors = Object.values(courses)
  .flatMap(({ authorId }) => authorId ?? [])
  .filter((author, place, all) => all.indexOf(author) === place);
const pillars = ['financial', 'emotional', 'intellectual', 'physical', 'relationship'] as const;
const levels = ['beginner', 'advanced', 'expert'] as const;

/**
 * Two digits keep the keys in numeric order when sorted as text: 7 becomes `momentum-07`.
 */
const momentumKey = (number: number) => `momentum-${String(number).padStart(2, '0')}`;
/**
 * Stops at 45 although there are 46 themes: the last one, "Next Week", is published only a week
 * from now and is not in this list.
 */
export const momentumKeys = Array.from({ length: 45 }, (_, index) => momentumKey(index + 1));

function momentumGroups(days: Days): Record<string, Fields> {
  const count = momentumLessons.length;
  // Exceptions by group number, counted from 1. They are spread last and so win over the computed
  // fields: group 45 has no author and would have `freeItemIds` undefined, but gets an empty list.
  const oddities: Record<number, Fields> = {
    1: { specialTitle: 'Everybody is talking about it' },
    2: { forceInfoLabel: 'Two sessions, one cup of tea' },
    3: { temporary: true },
    44: { releaseAt: days.at(7) },
    45: { releaseAt: days.at(7), freeItemIds: [] },
  };
  return Object.fromEntries(
    momentumThemes.map((theme, index) => {
      // Sets the date as well: group 1 is published 98 days back, group 45 ten days back, two days
      // apart each time. Group 46 leaves this row and lies 7 days ahead.
      const number = index + 1;
      const pillar = pillars[index % 5];
      // Pairs a lesson with a later one and wraps round at the end of the texts. Index 0 gives
      // lessons 1 and 2. At index `count` the first is lesson 1 again, but the extra step of
      // `Math.floor(index / count)` makes the second lesson 3, so the next round brings new pairs.
      // If both places fall on the same lesson, the `Set` below keeps it once.
      const itemIds = [index, index + 1 + Math.floor(index / count)].map(
        (place) => `lesson-momentum-${(place % count) + 1}`,
      );
      // The first 30 groups go round the 11 authors: index 11 is back at the first, index 29 takes
      // the eighth. Later groups have no author and fall into the category "Thinking".
      const authorId = index < 30 ? momentumAuthors[index % momentumAuthors.length] : undefined;
      return [
        momentumKey(number),
        collection(number === 46 ? days.at(7) : days.at(-100 + number * 2, 10), {
          title: `Momentum for ${theme}`,
          description: momentumLines[index % 4](
            theme === 'Next Week' ? 'people who begin next week' : theme.toLowerCase(),
          ),
          imagePath: `covers-${pillar}/${momentumKey(number)}.png`,
          pillarType: pillar,
          pillarExpertise: levels[index % 3],
          category: authorId ? authorCategory(authorId) : 'Thinking',
          authorId,
          itemIds: [...new Set(itemIds)],
          freeItemIds: number === 44 || authorId ? [itemIds[0]] : undefined,
          ...oddities[number],
        }),
      ];
    }),
  );
}

/**
 * The area serves both to find the texts and to form the keys, so the two can't drift apart.
 */
const keysOf = (area: keyof typeof specialLessons) =>
  specialLessons[area].map((text) => lessonKey(area, text));

/**
 * `first-listen` takes the first of `firstLessons` and `first-picks` the rest, so moving that
 * list's first entry changes both. Their names are used as ids directly, without `lessonKey`.
 */
function otherGroups(days: Days): Record<string, Fields> {
  const cover = (pillar: string, key: string) => ({
    pillarType: pillar,
    imagePath: `covers-${pillar}/${key}.png`,
  });
  return {
    'daily-sessions': collection(days.at(-62), {
      subType: 'dailyKelo',
      title: 'Daily Sessions',
      description:
        'One thought a day, short enough for the way to work and long enough to change the way back.',
      imagePath: 'covers/daily-sessions.png',
    }),
    'fresh-starts': collection(days.at(-2, 9), {
      title: 'Fresh Starts',
      description: 'Four sessions for the first day of anything: light, quick, and without homework.',
      ...cover('intellectual', 'fresh-starts'),
      itemIds: keysOf('fresh-starts'),
    }),
    'evening-questions': collection(days.at(-4, 9), {
      title: 'Evening Questions',
      description: 'A question for each evening, to be answered with your shoes off.',
      ...cover('emotional', 'evening-questions'),
      itemIds: keysOf('evening-questions'),
    }),
    'field-notes': collection(days.at(-75, 9), {
      title: 'Field Notes',
      description: 'Short finds from the studio.',
      ...cover('physical', 'field-notes'),
      itemIds: keysOf('field-notes'),
    }),
    'course-letters': collection(days.at(-90, 9), {
      title: 'Letters to Later',
      description: 'Otto asks you to write to somebody who is on the way: yourself, a year from now.',
      authorId: 'author-otto',
      pillarExpertise: 'beginner',
      category: 'Health',
      ...cover('emotional', 'course-letters'),
      itemIds: courseLessons.letters.map((text) => lessonKey('letters', text)),
    }),
    'course-maps': collection(days.at(-88, 9), {
      title: 'Old Maps, New Roads',
      description: 'Petra draws the road behind you, to find out where it points.',
      authorId: 'author-petra',
      pillarExpertise: 'advanced',
      category: 'Thinking',
      ...cover('intellectual', 'course-maps'),
      itemIds: courseLessons.maps.map((text) => lessonKey('maps', text)),
    }),
    'first-listen': collection(days.at(-390, 9), {
      title: 'Your First Listen',
      description: 'Begin here. It takes no longer than a cup of tea to cool.',
      ...cover('intellectual', 'first-listen'),
      itemIds: [firstLessons[0].name],
      freeItemIds: [firstLessons[0].name],
    }),
    'first-picks': collection(days.at(-389, 9), {
      title: 'First Picks',
      description: 'Seven sessions that people remember from their first week.',
      ...cover('financial', 'first-picks'),
      itemIds: firstLessons.slice(1).map(({ name }) => name),
    }),
    'expert-start': collection(days.at(-200, 9), {
      title: 'Start With an Expert',
      description:
        'Three short films with people who have practised for decades, and who still begin every morning.',
      ...cover('intellectual', 'expert-start'),
      itemIds: courseLessons.start.map((text) => lessonKey('start', text)),
      freeItemIds: ['lesson-start-1'],
    }),
  };
}

/**
 * Each key must exist in `courses`, because `bundles` reads its category and would throw
 * otherwise. The shelf's description says twelve, which is the number of keys here.
 */
const shelf = [
  ...['path-money', 'path-doors', 'path-evenings', 'path-decisions', 'path-enough', 'course-offers'],
  ...['course-energy', 'course-fridays', 'course-teams', 'course-listening', 'course-kitchen', 'course-calm'],
];

function bundles(days: Days): Record<string, Fields> {
  // `type` stands after the spread, or the `collection` set inside it would remain.
  const bundle = (publishedAt: number, fields: Fields) => ({
    ...collection(publishedAt, fields),
    type: 'bundle',
  });
  // Reads one value per course on the shelf and drops repeats in order of appearance. For
  // categories, the 12 courses give 6: Money, Business, Mindfulness, Thinking, Health and People.
  // The filter thus offers no category without a course behind it.
  const offered = <T>(read: (key: string) => T) => [...new Set(shelf.map(read))];
  return {
    'bundle-shelf': bundle(days.at(-50, 9), {
      title: 'The Growth Shelf',
      description:
        'Twelve collections for every corner of a life. Choose what interests you and how far along you are.',
      imagePath: 'covers-relationship/bundle-shelf.png',
      itemIds: shelf,
      filters: {
        defaultFilters: { categories: offered((key) => courses[key].category) },
        allFilters: {
          pillars: [...pillars],
          pillarExpertises: [...levels],
          categories: offered((key) => courses[key].category),
        },
        selectedFilters: { pillars: [], pillarExpertises: [], categories: [] },
      },
    }),
    'bundle-window': bundle(days.at(-45, 9), {
      title: 'The Window Seat',
      description:
        'For long journeys and slow afternoons: three collections and three single sessions that we return to.',
      imagePath: 'covers-emotional/bundle-window.png',
      itemIds: ['course-drafts', 'course-walking', 'path-evenings'],
      featuredCollection: ['course-drafts', 'course-walking', 'path-evenings'],
      favoritesLessons: ['lesson-loose-end', 'lesson-river', 'lesson-calm-1'],
    }),
    'bundle-basket': bundle(days.at(-40, 9), {
      title: 'Weekend Basket',
      description: 'Something to cook, something to walk off, and an evening without plans.',
      imagePath: 'covers-physical/bundle-basket.png',
      itemIds: ['course-kitchen', 'course-walking', 'path-evenings'],
    }),
  };
}

/**
 * A key used by two builders would silently keep only the later group.
 */
export const groupSeeds = (days: Days): Record<string, Fields> => ({
  ...courseGroups(days),
  ...otherGroups(days),
  ...momentumGroups(days),
  ...bundles(days),
});
