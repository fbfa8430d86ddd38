/*
 * Connects the shared download button to one lesson: the hook supplies state, progress and the
 * toggle, and the chrome look supplies the colours for audio or video.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ShellContext } from '@/contexts/ShellContext';
import { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { DownloadButton } from '@/v2/components/DownloadButton';
import { useChromeLook } from './chromeLook';

type Props = { lesson: Lesson; collection: ContentGroup; isVideo: boolean };

/** Keeps the lesson on the device, or takes it off. */
export function LessonDownload({ lesson, collection, isVideo }: Props) {
  const { say } = use(ShellContext);
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  // The list holds the same lesson that `toggleLesson` gets below. Messages go out through the
  // shell's `say`, so no toast handler has to be passed in.
  const { state, progress, toggleLesson } = useCollectionDownload({
    collection,
    lessons: [lesson],
    onToast: say,
  });
  return (
    <DownloadButton
      state={state}
      progress={progress}
      onPress={() => void toggleLesson(lesson)}
      size={48}
      color={actionIcon}
      activeColor="#1FA2F0"
      style={{ backgroundColor: actionDisc }}
    />
  );
}
