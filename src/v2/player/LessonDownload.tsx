import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { ShellContext } from '@/contexts/ShellContext';
import { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { getProjectErrorForCode } from '@/utils/errors';
import { DownloadButton } from '@/v2/components/DownloadButton';
import { useChromeLook } from './chromeLook';

type Props = { lesson: Lesson; collection: ContentGroup; isVideo: boolean };

/** Keeps the lesson on the device, or takes it off. */
export function LessonDownload({ lesson, collection, isVideo }: Props) {
  const { say } = use(ShellContext);
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  const { deleteLesson, cancelDownloadingLesson } = use(DownloadContentContext);
  const { state, progress, downloadOne } = useCollectionDownload({
    collection,
    lessons: [lesson],
    onToast: say,
  });

  async function press() {
    if (state === 'download') await downloadOne(lesson);
    else if (state === 'downloading') await cancelDownloadingLesson(collection.id, lesson.id);
    else {
      const isGone = await deleteLesson(collection.id, lesson.id);
      const failure = getProjectErrorForCode('genericTryAgain').getUserMessage();
      say(isGone === false ? failure : 'Download removed');
    }
  }

  return (
    <DownloadButton
      state={state}
      progress={progress}
      onPress={press}
      size={48}
      color={actionIcon}
      activeColor="#1FA2F0"
      style={{ backgroundColor: actionDisc }}
    />
  );
}
