/**
 * What cards and screens ask about mentors and boards. A record's own fields come first, then the sample tables, for
 * entries with a video id of theirs, then a fixed value.
 */
import type { MentorCardModel } from '@/contexts/ShellContext';
import {
  COURSE_META,
  LESSON_DURATIONS,
  MENTOR_NODE_OUTCOME,
  MENTOR_RING_COLOR,
  MENTORS,
  PILLAR_LESSON_TITLES,
} from '@/v2/samples/mentorSeeds';
import { formatRuntime } from './formatRuntime';
import type { BoardRosterEntry } from './types';

/** A mentor of a board. Only sample members have a `yt`. */
export type BoardMember = Partial<BoardRosterEntry> & { name: string; yt?: string };

export type SeedLesson = { title: string; duration: string; done: boolean; current: boolean };

export type SeedQuestion = { who: string; time: string; question: string } & (
  { answer: string } | { wantToKnow: number }
);

const USUAL_LESSONS = 6;
const USUAL_RING = '#1FA2F0';

/** Addresses pass; a video id becomes that of its largest still. */
export const youtubeThumbUrl = (value = '') =>
  /^https?:\/\//.test(value) ? value : `https://img.youtube.com/vi/${value}/maxresdefault.jpg`;

export const mentorPicture = ({ yt }: Pick<MentorCardModel, 'yt'>) => (yt ? youtubeThumbUrl(yt) : undefined);

/** What a mentor's card is headed with: the course, else the mentor. */
export const mentorTitle = ({ yt, courseTitle, name }: MentorCardModel) =>
  COURSE_META[yt]?.title || courseTitle || name;

export const mentorPromise = ({ yt, caption }: MentorCardModel) => COURSE_META[yt]?.short || caption;

export const initialsFor = (name: string) =>
  name
    .split(' ')
    .map((part) => part.charAt(0))
    .join('')
    .slice(0, 2)
    .toUpperCase();

export function courseLessons(videoId: string): SeedLesson[] {
  const { title = 'Course', pillar = 'Financial' } = COURSE_META[videoId] ?? {};
  return [
    { title: `Trailer · ${title}`, duration: LESSON_DURATIONS[0], done: true, current: false },
    ...PILLAR_LESSON_TITLES[pillar].map((lesson, place) => ({
      title: lesson,
      duration: LESSON_DURATIONS[(place + 1) % LESSON_DURATIONS.length],
      done: place === 0,
      current: place === 1,
    })),
  ];
}

export const courseTotalRuntime = (videoId: string) =>
  formatRuntime(
    courseLessons(videoId).reduce((sum, { duration }) => {
      const [minutes, seconds] = duration.split(':').map(Number);
      return sum + minutes * 60 + seconds;
    }, 0),
  );

export const courseQA = (mentorName: string): SeedQuestion[] => [
  {
    who: 'Marit K.',
    time: '2d',
    question: 'Where do I begin when everything is late already?',
    answer: 'With the smallest thing that somebody waits for. The rest looks different once that is gone.',
  },
  {
    who: 'Desmond A.',
    time: '5d',
    question: 'Does this work beside a full-time job?',
    answer: `Yes, in half an hour a day. ${mentorName.split(' ')[0]} shows such a week in lesson 4.`,
  },
  { who: 'Yara T.', time: '1w', question: 'What would you leave out if you began today?', wantToKnow: 12 },
];

export function boardMembers(group: {
  roster?: readonly BoardMember[];
  expertIndexes?: readonly number[];
}): readonly BoardMember[] {
  const { roster, expertIndexes = [] } = group;
  return (
    roster ?? expertIndexes.flatMap((index) => MENTORS[index] ?? []).map(({ name, yt }) => ({ name, yt }))
  );
}

/** Nothing for members without a picture, who show their initials. */
export const memberAvatarUri = ({ photo, yt }: BoardMember) =>
  photo || (yt ? youtubeThumbUrl(yt) : undefined);

export const memberCourseTitle = ({ course, yt, name }: BoardMember) =>
  course ?? (yt && COURSE_META[yt]?.title) ?? name;

export const memberLessonCount = ({ lessonCount, yt }: BoardMember) =>
  lessonCount ?? (yt ? courseLessons(yt).length : USUAL_LESSONS);

export const memberOutcome = ({ out, yt }: BoardMember) => out ?? (yt && MENTOR_NODE_OUTCOME[yt]) ?? '';

export const memberRing = ({ ring, yt }: BoardMember) => (yt && MENTOR_RING_COLOR[yt]) || ring || USUAL_RING;
