import { getBulkUrls } from '@/api/signedUrls';
import type { SignedUrlContextValue } from '@/contexts/SignedUrlContext';
import type { CurrentlyPlayingTrack } from '@/contexts/TrackPlayerContext';

/** The same track under a new address. Without an answer the old one has to serve. */
export async function renewAddress(
  track: CurrentlyPlayingTrack,
  { saveSignedUrls }: SignedUrlContextValue,
): Promise<CurrentlyPlayingTrack> {
  const { lesson, isDownloaded } = track;
  if (isDownloaded) return track;
  const urls = await getBulkUrls([{ id: lesson.id, audioStreamPath: lesson.audioStreamPath }]);
  const contentUrl = urls?.[lesson.id]?.audioUrl;
  if (!urls || !contentUrl) return track;
  saveSignedUrls(urls);
  return { ...track, lesson: { ...lesson, contentUrl } };
}
