import { use, useEffect, useEffectEvent } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { audioEngine } from '@/device/audio';
import { getConnection } from '@/device/network';
import { placeToStart } from './rules';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

/** A card must stay in view for so long. While the member scrolls past, nothing is fetched. */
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
    // The lesson needs these answers when it is played. They are kept until then.
    void resolveCollection(lesson);
    const { contentUrl } = await resolveContentUrl(lesson, undefined, 'audio');
    // On a cellular connection the member may pay for data, so no sound is fetched that they may never hear.
    if (contentUrl && (await getConnection()).kind !== 'cellular')
      audioEngine.prepare({ id, url: contentUrl }, placeToStart(getPlaybackStateByContentId(id)));
  });
  useEffect(() => {
    const timer = setTimeout(() => void prepare(), AFTER_MS);
    return () => clearTimeout(timer);
  }, [lesson.id]);
}
