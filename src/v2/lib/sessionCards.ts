/*
 * Converts lessons and their polls into the model that a session card is drawn from. A lesson
 * brings the texts, the poll and the first choice of artwork; its content group, if given, adds
 * the category and a second image. The lesson and group are also kept on the card as they came.
 */
import type { ContentGroup } from '@/api/contentGroup/types';
import { getPollOptionPercentage } from '@/api/lessonPolls/getPollOptionPercentage';
import type { Lesson, LessonPoll } from '@/api/lessons/types';
import { colorForPillarType, type PillarColor } from '@/v2/theme/pillarColors';

export type PollSummary = {
  /** The question. */
  q: string;
  total: number;
  /**
   * In the order of the poll's options, with whole percentages.
   */
  opts: { label: string; sharePct: number }[];
};

export type SeedComment = { name: string; time: string; text: string; likes: number; color: string };

export type SessionCardModel = {
  color: PillarColor;
  /** The category line above the title. */
  cat: string;
  headline: string;
  title: string;
  members: number;
  likes: number;
  comments: number;
  poll: PollSummary;
  /** Key takeaways. */
  takes: string[];
  cmts: SeedComment[];
  /** Only cards of real lessons have it. */
  realLesson?: Lesson;
  realContentGroupId?: string;
  /** The group itself, where the card's source held it. */
  realContentGroup?: ContentGroup;
  /** Artwork in order of preference. */
  imageUrls?: string[];
  isDailyBacklog?: boolean;
};

/**
 * One object shared by all cards without a poll, so it must not be changed in place.
 */
const NO_POLL: PollSummary = { q: '', total: 0, opts: [] };

export function pollResultsToMock(poll: LessonPoll): PollSummary {
  // Without a numeric total the poll counts as having no votes.
  const total = typeof poll.total === 'number' ? poll.total : 0;
  const counts = poll.counts ?? [];
  return {
    q: poll.question ?? '',
    total,
    opts: (poll.options ?? []).map((label, index) => ({
      label,
      sharePct: getPollOptionPercentage(counts, index, total),
    })),
  };
}

export const realDailyPollToMock = pollResultsToMock;

/**
 * Members, likes and comments start at zero and empty, as they aren't read from the lesson. An
 * empty `listenReason` gets the default headline too.
 */
export function realLessonToSessionCard(lesson: Lesson, contentGroup?: ContentGroup): SessionCardModel {
  return {
    color: colorForPillarType(lesson.pillarType),
    cat: contentGroup?.category ?? '',
    headline: lesson.listenReason || 'Discover what this session has to teach you.',
    title: lesson.title,
    members: 0,
    likes: 0,
    comments: 0,
    poll: lesson.poll?.options?.length ? pollResultsToMock(lesson.poll) : NO_POLL,
    takes: lesson.keyTakeaways ?? [],
    cmts: [],
    realLesson: lesson,
    realContentGroupId: contentGroup?.id,
    realContentGroup: contentGroup,
    imageUrls: [lesson.imageUrl, contentGroup?.imageUrl].filter((url): url is string => !!url),
  };
}
