import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';
import type { AudioTrack } from '@/device/audio/types';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

/** What the audio engine is handed of a lesson; an error for one without a playable address. */
export function parseAudioTrackFromContent({
  lesson,
  isDownloaded,
}: CurrentlyPlayingTrack): AudioTrack | ProjectError {
  if (!lesson.contentUrl) return getProjectErrorForCode('playbackInvalidTrackDetails');
  log('[PLAYER]', `Track parsed for ${isDownloaded ? 'local audio file' : 'streamed audio'}...`);
  return {
    id: lesson.id || '1',
    url: lesson.contentUrl,
    artwork: lesson.imageUrl ?? '',
    title: lesson.title ?? '',
    artist: 'Kelo',
  };
}
