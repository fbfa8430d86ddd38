import { useLessonReaction } from '@/hooks/useLessonReaction';
import { ReactionButtons } from './ReactionButtons';

/** The member's reaction to one lesson: give every lesson its own by `key`. */
export function LessonReactions({ lessonId, isVideo }: { lessonId: string; isVideo: boolean }) {
  const { reaction, react } = useLessonReaction(lessonId);
  return <ReactionButtons isVideo={isVideo} isSelected={(each) => each === reaction} onPress={react} />;
}
