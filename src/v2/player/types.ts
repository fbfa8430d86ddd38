import type { ContentGroup, PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { OnToast } from '@/contexts/ShellContext';
import type { SessionCardModel } from '@/v2/lib/sessionCards';

export type PlayerScreenProps = {
  card: SessionCardModel;
  /** Without a lesson the player shows the card alone. */
  realLesson?: Lesson;
  playContext?: PlayContext;
  /** It is being read. */
  isContextPending?: boolean;
  onChangeLesson?: (
    lesson: Lesson,
    options?: { back?: boolean; clearContext?: boolean; contentGroup?: ContentGroup },
  ) => void;
  historyPrevLesson?: Lesson;
  playedLessonIds: ReadonlySet<string>;
  /** Only when the player was opened from the feed. */
  feedLessons?: Lesson[];
  onClose: (options?: { autoplayPaused?: boolean }) => void;
  initialAutoplayPaused: boolean;
  onOpenDiscussion?: (postId?: string) => void;
  onToast?: OnToast;
};
