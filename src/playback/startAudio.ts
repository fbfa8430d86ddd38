import type { ContentGroup } from '@/api/contentGroup/types';
import { recordDailySessionPlay } from '@/api/dailySessionPlays';
import type { Lesson } from '@/api/lessons/types';
import type { ProfileContextValue } from '@/contexts/ProfileContext';
import type { TrackPlayerContextValue } from '@/contexts/TrackPlayerContext';
import { reportPlaybackFailure, type PlaybackFailure, type PlaybackFailureStage } from './playbackFailure';
import type { RealPlayback } from './types';
import type { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

const START_LIMIT_MS = 20_000;

type Helpers = Pick<TrackPlayerContextValue, 'makeSurePlayerExists' | 'changeCurrentTrackAndPlay'> &
  Pick<ProfileContextValue, 'currentProfile' | 'getPlaybackStateByContentId' | 'initializePlaybackState'> &
  ReturnType<typeof useLessonPlaybackResolver>;

/** `tell` hears how far the start has come, until it has settled or was abandoned. Gives the abandoning. */
export function startAudio(
  lesson: Lesson,
  givenCollection: ContentGroup | undefined,
  helpers: Helpers,
  tell: (status: RealPlayback['status'], collection?: ContentGroup) => void,
) {
  let isOpen = true;
  const close = () => {
    isOpen = false;
    clearTimeout(limit);
  };
  const fail = (stage: PlaybackFailureStage, details?: Partial<PlaybackFailure>) => {
    if (!isOpen) return;
    close();
    reportPlaybackFailure(stage, { kind: 'audio', lessonId: lesson.id, ...details });
    tell('error');
  };
  const limit = setTimeout(() => fail('timeout'), START_LIMIT_MS);

  async function run() {
    helpers.prefetchSignedUrl(lesson);
    const collection = await helpers.resolveCollection(lesson, givenCollection);
    if (!isOpen) return;
    if (!collection) return fail('collection');
    tell('resolving', collection);
    await helpers.makeSurePlayerExists();
    const { contentUrl, isDownloaded } = await helpers.resolveContentUrl(lesson, collection, 'audio');
    if (!isOpen) return;
    if (!contentUrl) return fail('url', { isDownloaded });

    // Read before the lesson counts as opened.
    const saved = helpers.getPlaybackStateByContentId(lesson.id);
    helpers.initializePlaybackState(lesson, collection);
    if (lesson.isDailyLesson)
      recordDailySessionPlay({ userId: helpers.currentProfile?.id, lessonId: lesson.id });
    const track = { lesson: { ...lesson, contentUrl }, collection, isDownloaded };
    if (!(await helpers.changeCurrentTrackAndPlay(track, saved)))
      return fail('load', { isDownloaded, url: contentUrl });
    if (!isOpen) return;
    close();
    tell('playing', collection);
  }

  run().catch((error) => fail('unknown', { message: (error as Error)?.message ?? String(error) }));
  return close;
}
