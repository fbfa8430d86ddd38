/**
 * The records that only the backend sees, by path. The seeds write them, the cloud functions read and raise
 * them. Days are written yyyy-MM-dd in the member's time zone, moments in milliseconds.
 */

/** `plays/{lessonId}`: base figures of the seeds, raised by every play. */
export type PlaysRecord = {
  plays: number;
  members: number;
  joinedThisWeek: number;
  /** Added to the members who joined today's conversation about the lesson. */
  joinedToday?: number;
};

/** `activity/{uid}_{day}`. Streaks, week, minutes, missions and levels are all worked out from it. */
export type ActivityRecord = {
  userId: string;
  day: string;
  sessionsStarted: number;
  /** A lesson heard again stands in each of its days, once. */
  finished: { lessonId: string; at: number }[];
  seconds: number;
  contributions: { id: string; at: number; helped: boolean }[];
  /** When seconds were last reported. */
  reportedAt?: number;
};

/** `votes/{lessonId}_{uid}` */
export type VoteRecord = { lessonId: string; userId: string; optionIndex: number; at: number };

/** `members/{uid}` */
export type MemberRecord = {
  level: number;
  levelSince: number;
  /** All seconds and completed daily missions up to the moment when the level began. */
  levelBase: { seconds: number; missions: number };
  /** Requirements that the application itself reports: "scrollend" and "call". */
  claimed: string[];
  dismissedLessons: string[];
  watchedShorts: string[];
  removedUpcoming: string[];
};

/** `diagnostics/{id}`, one a check-in */
export type DiagnosticRecord = {
  userId: string;
  scores: Record<'financial' | 'emotional' | 'intellectual' | 'physical' | 'relationship', number>;
  submittedAt: number;
  percentile?: number;
};

/** `handoffTokens/{token}` */
export type HandoffToken = { userId: string; expiresAt: number; usedAt?: number };

/** `boards/{id}`; members in order, by the key of the mentor. Their courses come from the catalogue. */
export type BoardRecord = {
  sortIndex: number;
  title: string;
  subtitle: string;
  description: string;
  members: { authorId: string; title: string; courseId: string; learnFromMentor: string }[];
};

/** `clips/{id}`: a mentor's short video or answer. Without `videoPath` it has no address. */
export type ClipRecord = {
  authorId: string;
  type: 'short' | 'qa';
  title: string;
  order: number;
  durationSeconds?: number;
  thumbnailPath?: string;
  videoPath?: string;
};

/** `missions/{id}`: the same every day. `metric` is what the activity of the day is measured by. */
export type MissionRecord = {
  sortIndex: number;
  title: string;
  targetType: 'minutesLearned' | 'sessions';
  metric: 'minutes' | 'started' | 'finished';
  targetValue: number;
};

/** `questions/{key}`: the journal's daily questions and the reflections, the only catalogue of both. */
export type QuestionRecord = {
  type: 'journal' | 'reflection';
  sortIndex: number;
  text: string;
  presentationText?: string;
  extraData: { quoteText: string; quoteAuthor?: string };
  responses: {
    key: string;
    type: 'numberedText' | 'freeText';
    placeholder?: string;
    description?: string;
  }[];
  /** Reflections only: the day they belong to, whether the feed shows them, replies of everybody else. */
  day?: string;
  inFeed?: boolean;
  replyCount?: number;
};

/** `surveys/{id}`: the survey as the application reads it, without anybody's answers. */
export type SurveyRecord = {
  id: string;
  name: string;
  type: string;
  duration: number;
  createsLearningPath: boolean;
  /** After this survey a path's next one is `nextSurveyId`, due so many days later. */
  nextSurveyId?: string;
  nextSurveyAfterDays?: number;
  sections: readonly object[];
};

/** `settings/ranking`: the top-ranked lessons in order. */
export type RankingRecord = { lessonIds: string[] };

/** `settings/diagnosticBase`: everybody's results before the members of this world took part. */
export type DiagnosticBase = {
  takenCount: number;
  bucketSize: number;
  overall: number[];
  overallMedian: number;
  pillars: Record<string, { buckets: number[]; median: number }>;
};

/** `tabs/{tab}`: the older interface's tabs. */
export type TabRecord = { sortIndex: number; sections: SectionSeed[] };

/** A section as the application reads it, and what it is filled from. */
export type SectionSeed = {
  type: string;
  key: string;
  title?: string;
  sortIndex: number;
  style: { cellType: string };
  seeAllConfig?: { cellType: string; title?: string };
  sectionVisibleItems?: number;
  forceSeeAll?: boolean;
  placeholderText?: string;
  description?: string;
  tags?: string[];
  showInLoop?: boolean;
  showAuthorCategoriesOrderTab?: boolean;
  authorCategories?: { id: string; name: string }[];
  /** Groups by key, in order; lists that depend on the member leave it out. */
  groupIds?: string[];
  /** Lessons that stand before the groups, each as a card of its own. */
  lessonIds?: string[];
  /** Entries a page; without it the whole list is one page. */
  pageSize?: number;
  /** Entries at most, for lists that depend on the member. */
  limit?: number;
};
