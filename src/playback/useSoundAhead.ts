import { use, useEffect, useEffectEvent } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { audioEngine } from '@/device/audio';
import { getConnection } from '@/device/network';
import { placeToStart } from './rules';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** A card that is only passed by opens nothing. */
const AFTER_MS = 700;

/** Fetches the beginning of a lesson that may be played next, so that it is heard with the press. */
export function useSoundAhead(lesson: Lesson) {
  const { isLessonDownloaded, getCollectionIdsWithDownloadedContent } = use(DownloadContentContext);
  const { getPlaybackStateByContentId } = use(ProfileContext);
  const { resolveCollection, resolveContentUrl } = useLessonPlaybackResolver();

  const prepare = useEffectEvent(async () => {
    if (lesson.mediaType === 'video') return;
    const { id } = lesson;
    if (getCollectionIdsWithDownloadedContent().some((each) => isLessonDownloaded(each, id))) return;
    // The answers are kept for the press.
    void resolveCollection(lesson);
    const { contentUrl } = await resolveContentUrl(lesson, undefined, 'audio');
    // A member who pays for what they fetch doesn't pay for what they may never hear.
    if (contentUrl && (await getConnection()).kind !== 'cellular')
      audioEngine.prepare({ id, url: contentUrl }, placeToStart(getPlaybackStateByContentId(id)));
  });
  useEffect(() => {
    const timer = setTimeout(() => void prepare(), AFTER_MS);
    return () => clearTimeout(timer);
  }, [lesson.id]);
}
