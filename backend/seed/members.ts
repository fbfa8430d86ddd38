/*
 * Assembles the seeded members as two maps keyed by store path, documents and records. The entries
 * of the established member go in first, then the newcomers' profiles, then Felix's profile, his
 * first survey and his member record. Felix's state is mostly derived: lesson ids come from the
 * course tables, finished collections from his growth paths, and the title and length of his open
 * lesson from the lesson documents, which therefore have to be built beforehand.
 */
import type { Fields } from '../store';

import type { Days } from './days';
import { felixFinished, felixPaths } from './growthPaths';
import { courses, lessonKey } from './groups';
import type { LessonDocument } from './lessons';
import { nora } from './nora';
import { memberRecord, profile, type MemberSeeds } from './profile';
import { felixAnswers } from './surveys';
import { momentumLessons } from './texts/others';

/**
 * The flag is a boolean here, while the checklist member carries her own variant with the text
 * 'true', so readers of the profile meet both forms.
 */
const completed = { onboardingVersion: '4.0', onboardingCompleted: true };

/** Felix cares for growth paths; what he finished is what they say. */
function felix(days: Days, lessons: Record<string, LessonDocument>): Fields {
  // A lesson id depends on the course's area as well as the text, so both are taken from the same
  // course entry. An unknown key fails here at once.
  const ofGroup = (key: string) => courses[key].lessons.map((text) => lessonKey(courses[key].area, text));
  // Order matters: the first three doors count as finished and the one at index 3 is the lesson he
  // has open, so this course needs at least four lessons.
  const doors = ofGroup('path-doors');
  const finishedLessons = [
    ...felixFinished.flatMap(ofGroup),
    ...doors.slice(0, 3),
    ...momentumLessons.map((text) => lessonKey('momentum', text)),
  ];
  // The open lesson gets a playback state at a quarter of its length and stays out of the finished
  // list.
  const fourth = lessons[doors[3]];
  const paths = felixPaths(days);
  return profile(days, 'Felix Amberdon', -760, {
    updatedAt: days.at(-2, 20),
    onboarding: { ...completed, wealth_stage: 'building_toward_1m' },
    dailyLearningGoal: '10',
    finishedLessons,
    finishedCollections: [
      ...new Set(paths.flatMap(({ finishedCollections }) => finishedCollections as string[])),
    ],
    lessonPlaybackStates: [
      {
        createdAt: days.at(-2, 19, 50),
        updatedAt: days.at(-2, 20),
        linkedContentId: doors[3],
        linkedContentType: 'lesson',
        linkedContentTitle: fourth.title,
        linkedGroupId: 'path-doors',
        isFinished: false,
        isDailyLesson: false,
        progress: fourth.totalLength / 4,
        totalLength: fourth.totalLength,
      },
    ],
    stats: {
      finishedContent: finishedLessons.length,
      finishedDailyLessons: 0,
      dailyStreak: 0,
      longestStreak: 9,
      dailyStreakAt: days.at(-5, 20),
    },
    learningPaths: paths,
    initialSurvey: { id: 'survey-first', completedAt: days.at(-744, 9) },
  });
}

/**
 * The survey's id and completion time repeat what Felix's profile says under initialSurvey; change
 * them together.
 */
export function memberSeeds(days: Days, lessons: Record<string, LessonDocument>): MemberSeeds {
  const established = nora(days, lessons);
  return {
    documents: {
      ...established.documents,
      ...newcomers(days),
      'profiles/member-paths': felix(days, lessons),
      'profiles/member-paths/surveys/survey-first': {
        id: 'survey-first',
        answers: felixAnswers,
        startedAt: days.at(-744, 8, 52),
        completedAt: days.at(-744, 9),
      },
    },
    records: {
      ...established.records,
      'members/member-paths': memberRecord({ level: 2, levelSince: days.at(-600, 9) }),
    },
  };
}

/** Those without a history: they are there in every scenario. */
export const newcomers = (days: Days): Record<string, Fields> => ({
  'profiles/member-new': profile(days, 'Iris Tavenor', -1, { onboarding: completed }),
  'profiles/member-checklist': profile(days, 'Lena Orvendal', -20, {
    onboarding: {
      onboardingVersion: '1.0',
      onboardingCompleted: 'true',
      famousPeople: ['mirabel-odunvale', 'henrik-solbakkar'],
      famousPeopleNames: ['Mirabel Odunvale', 'Henrik Solbakkar'],
      bgPillar: 'emotional',
      bgGoal: 'relieve-stress',
      bgDescription: 'Come home in the evening and still like the sound of my phone.',
      bgDeadline: deadline(days),
      motivated: '9',
    },
    onboardingChecklist: {
      goalSet: true,
      jurnalEntry: false,
      expertVideoViewed: false,
      dailySessionViewed: false,
    },
  }),
  'profiles/member-halfway': profile(days, 'Theo Marsdale', -1, {
    shouldOnboard: '4.0',
    onboarding: {
      onboardingVersion: '4.0',
      currentStep: 'NewOnboardingV40Step5',
      wealth_stage: 'between_1m_10m',
      identity: 'founder_entrepreneur',
    },
  }),
});

/** As the first onboarding flow writes it: Jan 13, 2028. */
function deadline(days: Days) {
  // The text reads like "Thu Jan 13 2028", so the weekday is skipped and Number turns a day such
  // as "05" into 5. Counting 300 days on from March 19, 2027 gives the date above.
  const [, month, day, year] = new Date(days.at(300)).toDateString().split(' ');
  return `${month} ${Number(day)}, ${year}`;
}
