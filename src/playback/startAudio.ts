import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { TrackPlayerContextValue } from '@/contexts/TrackPlayerContext';
import { createAttempt, messageOf, openLesson, type LessonOpener } from './openLesson';
import type { RealPlayback } from './types';

const START_LIMIT_MS = 20_000;

type Player = Pick<TrackPlayerContextValue, 'makeSurePlayerExists' | 'changeCurrentTrackAndPlay'>;

/** `tell` hears how far the start has come, until it has settled or was abandoned. Gives the abandoning. */
export function startAudio(
  lesson: Lesson,
  givenCollection: ContentGroup | undefined,
  helpers: Player & LessonOpener,
  tell: (status: RealPlayback['status'], collection?: ContentGroup) => void,
) {
  const attempt = createAttempt(lesson.id, 'audio', () => tell('error'));
  const limit = setTimeout(() => attempt.fail('timeout'), START_LIMIT_MS);

  async function run() {
    const isReady = helpers.makeSurePlayerExists();
    const opened = await openLesson(lesson, 'audio', givenCollection, helpers, attempt, (collection) =>
      tell('resolving', collection),
    );
    if (!opened) return;
    const { collection, contentUrl, isDownloaded, saved } = opened;
    await isReady;
    const track = { lesson: { ...lesson, contentUrl }, collection, isDownloaded };
    const isPlaying = await helpers.changeCurrentTrackAndPlay(track, saved);
    if (!isPlaying) attempt.fail('load', { isDownloaded, url: contentUrl });
    else if (attempt.isOpen()) tell('playing', collection);
  }

  run()
    .catch((error) => attempt.fail('unknown', { message: messageOf(error) }))
    .finally(() => clearTimeout(limit));
  return attempt.close;
}
