import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { TrackPlayerContextValue } from '@/contexts/TrackPlayerContext';
import { createAttempt, markOpened, messageOf, openLesson, type LessonOpener } from './openLesson';
import type { RealPlayback } from './types';

const START_LIMIT_MS = 20_000;

type Player = Pick<TrackPlayerContextValue, 'makeSurePlayerExists' | 'changeCurrentTrackAndPlay'>;

/** Hears how far a start has come, until it has settled or was abandoned. */
export type TellStart = (status: RealPlayback['status'], collection?: ContentGroup) => void;

/** There is one audio session: a start ends the one before it. */
let endLast = () => {};

/** Gives what abandons the start. */
export function startAudio(
  lesson: Lesson,
  givenCollection: ContentGroup | undefined,
  helpers: Player & LessonOpener,
  tell: TellStart,
) {
  endLast();
  const attempt = createAttempt(lesson.id, 'audio', () => tell('error'));
  endLast = attempt.close;
  const limit = setTimeout(() => attempt.fail('timeout'), START_LIMIT_MS);

  async function run() {
    const isReady = helpers.makeSurePlayerExists();
    const opened = await openLesson(lesson, 'audio', givenCollection, helpers, attempt, (collection) =>
      tell('resolving', collection),
    );
    await isReady;
    if (!opened || !attempt.isOpen()) return;
    const { collection, contentUrl, isDownloaded } = opened;
    const track = { lesson: { ...lesson, contentUrl }, collection, isDownloaded };
    // In one go: between two steps the whole screen may be drawn.
    const saved = markOpened(lesson, collection, helpers);
    const isPlaying = await helpers.changeCurrentTrackAndPlay(track, saved);
    if (!isPlaying) attempt.fail('load', { isDownloaded, url: contentUrl });
    else if (attempt.isOpen()) tell('playing', collection);
  }

  run()
    .catch((error) => attempt.fail('unknown', { message: messageOf(error) }))
    .finally(() => clearTimeout(limit));
  return attempt.close;
}
