import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson, LessonPoll } from '@/api/lessons/types';
import type { PollSummary, SessionCardModel } from '@/v2/models';
import { colorForPillarType } from '@/v2/theme/pillarColors';

const NO_POLL: PollSummary = { q: '', total: 0, opts: [] };

/** Each share is rounded on its own: together they may make 99 or 101. */
export function pollResultsToMock(poll: LessonPoll): PollSummary {
  const total = typeof poll.total === 'number' ? poll.total : 0;
  const counts = poll.counts ?? [];
  return {
    q: poll.question ?? '',
    total,
    opts: (poll.options ?? []).map((label, index) => ({
      label,
      sharePct: total ? Math.round(((counts[index] ?? 0) / total) * 100) : 0,
    })),
  };
}

export const realDailyPollToMock = pollResultsToMock;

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
