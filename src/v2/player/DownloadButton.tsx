/*
 * Draws one round button whose icon, label and action all follow the download state of a single
 * lesson. State and progress come from `useCollectionDownload`, given a list of just that lesson,
 * and a press starts, stops or removes the download accordingly. Starting goes through the same
 * hook, while stopping and removing go straight to the download context.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { getProjectErrorForCode } from '@/utils/errors';
import { useChromeLook } from './chromeLook';
import { RoundButton } from './RoundButton';
import type { OnToast } from '@/contexts/ShellContext';
import { DownloadProgressIcon } from '@/v2/theme/icons/DownloadProgressIcon';
import { DownloadDoneIcon, DownloadIcon } from '@/v2/theme/icons/ProfileIcons';

type Props = { lesson: Lesson; collection: ContentGroup; isVideo: boolean; onToast?: OnToast };

const ACCENT = '#1FA2F0';
/**
 * Keyed by the hook's `state`: a further state would need a label here, an icon below and its own
 * branch in `press`, where the last `else` deletes.
 */
const LABELS = { download: 'Download', downloading: 'Stop downloading', downloaded: 'Remove download' };

/** Keeps the lesson on the device for the time without a connection, or takes it off. */
export function DownloadButton({ lesson, collection, isVideo, onToast }: Props) {
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  const { deleteLesson, cancelDownloadingLesson } = use(DownloadContentContext);
  const { state, progress, downloadOne } = useCollectionDownload({ collection, lessons: [lesson], onToast });

  async function press() {
    if (state === 'download') await downloadOne(lesson);
    else if (state === 'downloading') await cancelDownloadingLesson(collection.id, lesson.id);
    else {
      // Only an explicit `false` counts as failure; a result of `undefined` is still announced as
      // removed.
      const isGone = await deleteLesson(collection.id, lesson.id);
      const failure = getProjectErrorForCode('genericTryAgain').getUserMessage();
      onToast?.(isGone === false ? failure : 'Download removed');
    }
  }

  return (
    <RoundButton label={LABELS[state]} size={48} background={actionDisc} onPress={press}>
      {state === 'download' && <DownloadIcon size={20} color={actionIcon} />}
      {state === 'downloading' && (
        <DownloadProgressIcon size={24} color={ACCENT} progress={progress} indeterminate={progress === 0} />
      )}
      {state === 'downloaded' && <DownloadDoneIcon size={20} color={ACCENT} />}
    </RoundButton>
  );
}
