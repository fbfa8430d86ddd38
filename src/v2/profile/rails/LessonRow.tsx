/*
 * Fits a `LessonEntry` to a `PlayableRow`, with the thumbnail ahead of the full image, and hands
 * the entry's parts to `onPlay` on a press.
 */
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import type { LessonEntry } from './lessonEntries';
import { PlayableRow } from './PlayableRow';

type Props = { item: LessonEntry; onPlay: PlaySessionByTitle };

export function LessonRow({ item: { lesson, color, meta, context }, onPlay }: Props) {
  return (
    <PlayableRow
      title={lesson.title}
      meta={meta}
      color={color}
      imageUrls={[lesson.thumbImageUrl, lesson.imageUrl]}
      onPress={() => onPlay(lesson.title, color, lesson, context)}
    />
  );
}
