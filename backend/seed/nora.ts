/*
 * Seeds the member with the fullest history: profile, journal, reflections, notes, scores, past
 * weeks, daily activity, diagnostics and a vote. Most of it is derived from the tables at the top,
 * whose dates are counted back from today, so the history moves along with the clock. The table of
 * finished lessons feeds the activity, the playback states and the profile's totals, which keeps
 * these in step. Activity is built before the member record, because the level's starting values
 * are summed from it.
 */
import { LESSON_ACTION_SCORES, type LessonAction } from '../../src/defines';
import type { ActivityRecord, DiagnosticRecord, VoteRecord } from '../records';
import type { Fields } from '../store';

import type { Days } from './days';
import { noraPath } from './growthPaths';
import { noraJournal, noraReflections } from './journal';
import type { LessonDocument } from './lessons';
import { memberRecord, profile, type MemberSeeds } from './profile';

/**
 * Part of nearly all the paths and references below; the tests look her up by the same id.
 */
const uid = 'member-established';

/** What she finished, with the group she heard it in and the day on which she did, counted back from today. */
const finished: [lesson: string, group: string, ago: number][] = [
  ['offers-2', 'course-offers', 1],
  ['money-2', 'path-money', 2],
  ['energy-3', 'course-energy', 3],
  ['calm-3', 'course-calm', 4],
  ['daily-6', 'daily-sessions', 6],
  ['calm-2', 'course-calm', 7],
  ['daily-8', 'daily-sessions', 8],
  ['daily-9', 'daily-sessions', 9],
  ['energy-2', 'course-energy', 10],
  ['daily-11', 'daily-sessions', 11],
  ['daily-12', 'daily-sessions', 12],
  ['offers-1', 'course-offers', 13],
  ['daily-14', 'daily-sessions', 14],
  ['money-1', 'path-money', 15],
  ['daily-16', 'daily-sessions', 16],
  ['energy-1', 'course-energy', 17],
  ['daily-18', 'daily-sessions', 18],
  ['calm-1', 'course-calm', 19],
  ['daily-20', 'daily-sessions', 20],
  ['reset-1', 'path-reset', 21],
];

/** What she began: how much of it she heard, and when. */
const begun: [lesson: string, group: string, part: number, ago: number, hour: number][] = [
  ['calm-qa-1', 'course-calm', 0.3, 3, 20],
  ['calm-4', 'course-calm', 0.4, 3, 19],
  ['daily-4', 'daily-sessions', 0.5, 4, 8],
  ['daily-7', 'daily-sessions', 0.2, 7, 7],
  ['daily-10', 'daily-sessions', 0.6, 10, 7],
];

/**
 * She finished these two on another device. They count for the week on the day they were finished, but here they were
 * last opened earlier than the lessons that she has only begun.
 */
const lastOpen: Record<string, number> = { 'energy-3': 6, 'calm-3': 7 };

/**
 * The tables use short names. The full id also serves as the key into the lesson documents, so a
 * misspelt name fails where the title is read.
 */
const lessonId = (short: string) => `lesson-${short}`;

/** Minutes in the application, by days ago; all earlier ones together make 125. */
const minutes = [10, 8, 9, 7, 8];
/**
 * Shared out by activity() over the days before the five listed above: 42 + 83 = 125.
 */
const earlierMinutes = 83;

/**
 * The lessons must exist in the lesson documents, as each note copies its title from there. The
 * last note has an empty text, so that this state can be seen as well.
 */
const notes: [key: string, lesson: string, ago: number, hour: number, text: string][] = [
  ['note-today', 'small-steps', 0, 7, 'Listen tonight, on the way home.'],
  [
    'note-long',
    'daily-6',
    6,
    8,
    [
      'Put the light out at ten, also on Sundays.',
      'Cool room: the window stays open a hand’s breadth.',
      'Write tomorrow down on paper, three things at most, and leave the paper in the kitchen.',
      'No screen in the last half hour. The book by the bed counts, the phone does not, not even for the weather.',
      'After a short night: soup, a walk, early to bed. No heroics.',
      'Tell Dad about the part with the Sundays. He will say that he has always known it.',
    ].join('\n'),
  ],
  [
    'note-offers-2',
    'offers-2',
    1,
    9,
    'My line: "Your choir sings, I see to the paper." Say it to Edith and watch her face.',
  ],
  ['note-offers-1', 'offers-1', 13, 9, 'Think of Marta from the music school, not of "small organisations".'],
  [
    'note-calm-2',
    'calm-2',
    7,
    18,
    'Name it and it sits down. Like the lighthouse: it stays where it is, and the waves go by.',
  ],
  ['note-calm-1', 'calm-1', 19, 18, 'One breath before I answer Jonas. One!'],
  ['note-money', 'money-1', 15, 19, 'The surprise is the bakery. I regret nothing, but now I know.'],
  ['note-blank', 'reset-1', 21, 7, ''],
];

/**
 * The position gives the id, from 'score-nora-01' on. The number stored as the score is looked up
 * by action, so the table holds no values of its own.
 */
const scores: [lesson: string, action: LessonAction, ago: number][] = [
  ['doors-1', 'superLike', 5],
  ['doors-1', 'addFavorite', 5],
  ['stairs', 'skip', 9],
  ['stairs', 'dislike', 9],
  ['offers-2', 'completed', 1],
  ['money-2', 'completed', 2],
  ['daily-6', 'takeNote', 6],
  ['river', 'like', 12],
  ['offers-1', 'addFavorite', 13],
  ['energy-1', 'completed', 17],
];

/** Financial, intellectual, emotional, physical, relationship; the newest last. */
const checkIns: [scores: [number, number, number, number, number], percentile?: number][] = [
  [[0.48, 0.55, 0.42, 0.5, 0.58]],
  [[0.52, 0.58, 0.45, 0.49, 0.6], 41],
  [[0.57, 0.61, 0.47, 0.46, 0.62], 46],
  [[0.55, 0.63, 0.5, 0.44, 0.66], 49],
  [[0.58, 0.6, 0.46, 0.42, 0.64], 44],
  [[0.66, 0.68, 0.52, 0.45, 0.74], 62],
];

/**
 * Places one check-in in each quarter up to the current one. The table runs from oldest to newest,
 * so with six rows the first lies five quarters back and the last is today's quarter.
 */
function diagnostics(days: Days): Record<string, DiagnosticRecord> {
  const today = new Date(days.now);
  const quarter = Math.floor(today.getMonth() / 3);
  // Months below zero roll back into earlier years. In March 2027 the quarter is 0, so start(5)
  // asks for month -15 of 2027, which is October 1, 2025, at 8.
  const start = (ago: number) => new Date(today.getFullYear(), (quarter - ago) * 3, 1, 8).getTime();
  return Object.fromEntries(
    checkIns.map(([[financial, intellectual, emotional, physical, relationship], percentile], index) => {
      const ago = checkIns.length - 1 - index;
      // Nine days ago at 19, unless that falls before this quarter or lies too close to now. On
      // April 2 it would be March 24, so the start of the quarter is taken, April 1 at 8. On April
      // 1 at 7 that start is still to come, so the upper limit gives 6:59. The upper limit has to
      // be applied last.
      const newest = Math.min(Math.max(days.at(-9, 19), start(0)), days.now - 60_000);
      // The table's order of scores differs from the order here, so they are assigned by name.
      // Older check-ins fall 20 to 36 days into their quarter: the fifth row has index 4, and in
      // March 2027 it lands 36 days after October 1, on November 6, 2026. That stays well inside
      // the quarter.
      const record: DiagnosticRecord = {
        userId: uid,
        scores: { financial, emotional, intellectual, physical, relationship },
        submittedAt: ago ? start(ago) + (20 + index * 4) * 24 * 3600_000 : newest,
        percentile,
      };
      return [`diagnostics/diagnostic-nora-${index + 1}`, record];
    }),
  );
}

/**
 * Makes one record per day from today back to the oldest finished lesson, leaving out the fifth
 * day ago. Started sessions are the finished and the begun lessons of that day together: three
 * days ago it is one finished and two begun, so 3. Today has nothing finished and gets a fixed 1.
 */
function activity(days: Days): Record<string, ActivityRecord> {
  // Relies on the table being ordered from newest to oldest; with another order the loop would
  // stop too early.
  const last = finished.at(-1)?.[2] ?? 0;
  // The number of days from 5 to 21 ago: 21 - 5 + 1 = 17.
  const older = last - minutes.length + 1;
  const records: Record<string, ActivityRecord> = {};
  for (let ago = 0; ago <= last; ago++) {
    const day = days.day(-ago);
    const done = finished.filter((entry) => entry[2] === ago);
    // The earlier minutes are spread over the days on which she finished something.
    const spread = Math.floor(earlierMinutes / older) + (ago === last ? earlierMinutes % older : 0);
    // The missing day is what ends her streak at 4. Its share of the minutes would be lost, so the
    // sixth day gets twice the amount. Of the 83 earlier minutes each share is 4 and 15 remain: 8
    // on day 6, 14 times 4 on days 7 to 20, and 4 + 15 = 19 on day 21, which makes 83 again.
    if (ago === 5) continue;
    records[`activity/${uid}_${day}`] = {
      userId: uid,
      day,
      sessionsStarted: ago ? done.length + begun.filter((entry) => entry[3] === ago).length : 1,
      finished: done.map(([lesson]) => ({ lessonId: lessonId(lesson), at: days.at(-ago, 8, 30) })),
      seconds: (minutes[ago] ?? (ago === 6 ? spread * 2 : spread)) * 60,
      contributions: [],
    };
  }
  return records;
}

/**
 * Combines derived lists with a few values written by hand. The streak of 4 and the two lessons of
 * this week are such values and have to be kept in line with the table of finished lessons.
 */
function noraProfile(days: Days, lessons: Record<string, LessonDocument>): Fields {
  // Without a part the lesson counts as finished and its progress is the full length. With one,
  // such as 0.3, the progress is that share of the length, rounded. The state is created ten
  // minutes before its last update.
  const state = (short: string, group: string, at: number, part?: number) => {
    const id = lessonId(short);
    const { title, totalLength, isDailyLesson = false } = lessons[id];
    return {
      createdAt: at - 600_000,
      updatedAt: at,
      linkedContentId: id,
      linkedContentType: 'lesson',
      linkedContentTitle: title,
      linkedGroupId: group,
      isFinished: part === undefined,
      isDailyLesson,
      progress: part === undefined ? totalLength : Math.round(totalLength * part),
      totalLength,
    };
  };
  // Newest first. A date in lastOpen replaces the finishing day here only: 'energy-3' was finished
  // three days ago, but its state is dated six days ago, while activity() keeps the three.
  const states = [
    ...finished.map(([short, group, ago]) => state(short, group, days.at(-(lastOpen[short] ?? ago), 8, 30))),
    ...begun.map(([short, group, part, ago, hour]) => state(short, group, days.at(-ago, hour), part)),
  ].sort((a, b) => b.updatedAt - a.updatedAt);
  // Borrows the links and times of a finished state and leaves out the playback fields, which do
  // not belong in a favorite.
  const favorite = (short: string, group: string, ago: number) => {
    const { createdAt, updatedAt, linkedContentId, linkedContentType, linkedContentTitle, linkedGroupId } =
      state(short, group, days.at(-ago, 9));
    return { createdAt, updatedAt, linkedContentId, linkedContentType, linkedContentTitle, linkedGroupId };
  };
  return profile(days, 'Nora Ellenby', -412, {
    isTester: true,
    updatedAt: days.at(-1, 9),
    onboarding: {
      onboardingVersion: '4.0',
      onboardingCompleted: true,
      wealth_stage: 'just_getting_started',
      net_worth_band: 'Under $1M',
    },
    stats: {
      finishedContent: finished.length,
      finishedDailyLessons: finished.filter(([short]) => short.startsWith('daily-')).length,
      dailyStreak: 4,
      longestStreak: 21,
      dailyStreakAt: days.at(-1, 8, 30),
    },
    finishedLessons: finished.map(([short]) => lessonId(short)),
    finishedCollections: ['course-energy'],
    lessonPlaybackStates: states,
    lessonFavorites: [
      favorite('offers-1', 'course-offers', 13),
      favorite('river', 'field-notes', 12),
      favorite('daily-6', 'daily-sessions', 6),
    ],
    savedItems: ['course-kind-no', 'course-maps', 'field-notes', 'bundle-window', 'bundle-basket'],
    savedItemsSavedAt: {
      'course-kind-no': days.at(-5, 20),
      'course-maps': days.at(-11, 20),
      'field-notes': days.at(-23, 20),
      'bundle-window': days.at(-31, 20),
    },
    weeklyReps: {
      count: 2,
      weekStartTimestamp: days.at(days.monday),
      completedLessonIds: ['lesson-money-2', 'lesson-offers-2'],
    },
    learningPaths: [noraPath(days)],
    initialSurvey: { id: 'survey-first', completedAt: days.at(-60, 9) },
  });
}

function weeks(days: Days): Record<string, Fields> {
  // Newest week first. The first has three lessons and reaches the target of 3, the second has two
  // and misses it, so both outcomes exist.
  const closed = [
    ['lesson-daily-9', 'lesson-daily-8', 'lesson-calm-2'],
    ['lesson-offers-1', 'lesson-daily-14'],
  ];
  return Object.fromEntries(
    closed.map((completedLessonIds, index) => {
      // Index 0 is the week before the current one. It is saved at the moment the next week
      // starts, so savedAt of one entry equals the start of the entry after it in time.
      const weekStartTimestamp = days.at(days.monday - 7 * (index + 1));
      return [
        `profiles/${uid}/weeklyRepsHistory/${weekStartTimestamp}`,
        {
          weekStartTimestamp,
          savedAt: days.at(days.monday - 7 * index),
          count: completedLessonIds.length,
          target: 3,
          completedLessonIds,
          goalReached: completedLessonIds.length >= 3,
        },
      ];
    }),
  );
}

/** Nora has been here for more than a year: most lists and states can be seen with her. */
export function nora(days: Days, lessons: Record<string, LessonDocument>): MemberSeeds {
  // Moves plain keys into a subfolder of her profile, so the journal seeds need not know whose
  // they are.
  const own = (folder: string, records: Record<string, Fields>) =>
    Object.fromEntries(
      Object.entries(records).map(([key, data]) => [`profiles/${uid}/${folder}/${key}`, data]),
    );
  // Has to lie before 8:30, when yesterday's lesson was finished; otherwise that lesson would
  // belong to the time before the level.
  const levelSince = days.at(-1, 7);
  const daysActivity = activity(days);
  // What she had done before the day on which the level began, and so the base from which progress
  // is measured. Without today's 10 and yesterday's 8 minutes, 107 of the 125 remain, or 6420
  // seconds. Missions count days with a started session, not sessions: 19 of them.
  const before = Object.values(daysActivity).filter(({ day }) => day < days.day(-1));
  return {
    documents: {
      [`profiles/${uid}`]: noraProfile(days, lessons),
      ...own('journaling', noraJournal(days)),
      ...own('reflection', noraReflections(days)),
      ...weeks(days),
      ...Object.fromEntries(
        notes.map(([key, short, ago, hour, text]) => {
          const createdAt = days.past(-ago, hour, 40);
          const id = lessonId(short);
          return [
            `notes/${key}`,
            {
              profileId: uid,
              linkedContentId: id,
              linkedContentType: 'lesson',
              linkedContentTitle: lessons[id].title,
              text,
              createdAt,
              updatedAt: createdAt,
            },
          ];
        }),
      ),
      ...Object.fromEntries(
        scores.map(([short, action, ago], index) => [
          `lessonScoring/score-nora-${String(index + 1).padStart(2, '0')}`,
          {
            lessonId: lessonId(short),
            userId: uid,
            action,
            score: LESSON_ACTION_SCORES[action],
            createdAt: days.at(-ago, 8, 31),
          },
        ]),
      ),
    },
    records: {
      ...daysActivity,
      ...diagnostics(days),
      [`votes/lesson-voted_${uid}`]: {
        lessonId: 'lesson-voted',
        userId: uid,
        optionIndex: 1,
        at: days.at(-15, 20),
      } satisfies VoteRecord,
      [`members/${uid}`]: memberRecord({
        level: 3,
        levelSince,
        levelBase: {
          seconds: before.reduce((sum, { seconds }) => sum + seconds, 0),
          // Starting a session is the only one she has time for.
          missions: before.filter(({ sessionsStarted }) => sessionsStarted).length,
        },
      }),
    },
  };
}
