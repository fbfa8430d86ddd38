/** The poll that a lesson carries; `counts` follow the order of `options`. */
export type LessonPoll = {
  question?: string;
  options?: string[];
  counts?: number[];
  total?: number;
  myOptionIndex?: number | null;
};

/** A lesson as the backend stores it. */
export type RawLesson = {
  id: string;
  /** "lesson": tells lessons apart in mixed lists. */
  contentType?: string;
  createdAt: number;
  updatedAt: number;
  publishedAt?: number | null;
  title: string;
  imagePath?: string | null;
  totalLength: number;
  category?: string | null;
  pillarType?: string | null;
  pillarExpertise?: string | null;
  listenReason?: string | null;
  keyTakeaways?: string[] | null;
  isDailyLesson?: boolean | null;
  lrcTranscript?: string | null;
  poll?: LessonPoll | null;
  audioStreamPath?: string | null;
  videoStreamPath?: string | null;
  rozadPostId?: string;
  isQuestionAndAnswer?: boolean;
  groupType?: string;
  authorId?: string;
};

export type MediaType = 'audio' | 'video';

/** A lesson as the application uses it. */
export type Lesson = Omit<RawLesson, 'isDailyLesson'> & {
  createdAtDate: Date;
  updatedAtDate: Date;
  publishedAtDate: Date;
  imageUrl?: string;
  thumbImageUrl?: string;
  mediaType: MediaType;
  isDailyLesson: boolean;
  /** The playable address, set on the copy that a player gets. */
  contentUrl?: string;
  /** What the member's list knows it by, where that isn't its id. */
  favoriteId?: string;
};

/** The place in the history of daily lessons. */
export type LessonsPagination = {
  size?: number;
  initialCallAt?: number;
  lastPublishedAt?: number;
  returnedLastPage?: boolean;
};
export type LessonsPage = { list: Lesson[]; pagination?: LessonsPagination };
