import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { DownloadFace } from './DownloadFace';
import { RoundLessonButton } from './RoundLessonButton';
import type { DownloadedItemHandlers } from './useLessonDownload';

type Props = DownloadedItemHandlers & {
  lesson: Lesson;
  group: ContentGroup;
  /** The button downloads the lesson instead of playing it. */
  showDownloadButton?: boolean;
};

/** The round button of every lesson's card and row. It lies beside or over the card's own press area, never in it. */
export function LessonButton({ lesson, group, showDownloadButton, ...handlers }: Props) {
  const { initializePlayer } = usePlayerNavigation();
  if (showDownloadButton) return <DownloadFace lesson={lesson} group={group} {...handlers} />;
  return (
    <RoundLessonButton
      label={`Play ${lesson.title}`}
      onPress={() => void initializePlayer(lesson, handlers.context, group, handlers.onPlayerDismiss)}
    >
      <PlayIcon size={28} />
    </RoundLessonButton>
  );
}
