import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonPlaybackState } from '@/api/profile/types';
import type { TrackPlayerContextValue } from '@/contexts/TrackPlayerContext';
import { createAttempt, markOpened, messageOf, openLesson, type LessonOpener } from './openLesson';
import type { PlaybackFailureStage } from './playbackFailure';

const START_LIMIT_MS = 20_000;

export type LessonStarter = LessonOpener &
  Pick<TrackPlayerContextValue, 'makeSurePlayerExists' | 'changeCurrentTrackAndPlay' | 'destroyPlayer'>;

export type StartedLesson = {
  /** The lesson with the address that plays it. */
  content: Lesson;
  contentGroup: ContentGroup;
  isDownloaded: boolean;
  /** How far the member was before. */
  saved?: LessonPlaybackState;
};

type Tell = {
  onCollection?: (collection: ContentGroup) => void;
  onFailed: (stage: PlaybackFailureStage) => void;
};

/** There is one audio session: a start ends the one before it. */
let endLast = () => {};

/**
 * Starts a lesson in whatever player. Audio sounds once `started` gives it; a video begins in the view that its screen
 * draws. `started` gives nothing after a failure, and after `close`, which abandons the start.
 */
export function startLesson(
  lesson: Lesson,
  givenCollection: ContentGroup | undefined,
  helpers: LessonStarter,
  { onCollection, onFailed }: Tell,
) {
  endLast();
  const kind = lesson.mediaType === 'video' ? 'video' : 'audio';
  let settle: (started?: StartedLesson) => void = () => {};
  const started = new Promise<StartedLesson | undefined>((resolve) => (settle = resolve));
  const attempt = createAttempt(lesson.id, kind, (stage) => {
    onFailed(stage);
    settle();
  });
  function close() {
    attempt.close();
    settle();
  }
  endLast = close;
  let isLoading = false;
  const limit = setTimeout(() => {
    if (!attempt.isOpen()) return;
    attempt.fail('timeout');
    // What arrives after all must not sound by itself.
    if (isLoading) helpers.destroyPlayer();
  }, START_LIMIT_MS);

  async function run(): Promise<StartedLesson | undefined> {
    const isReady = kind === 'audio' && helpers.makeSurePlayerExists();
    const opened = await openLesson(lesson, kind, givenCollection, helpers, attempt, onCollection);
    await isReady;
    if (!opened || !attempt.isOpen()) return undefined;
    const { collection, contentUrl, isDownloaded } = opened;
    const content = { ...lesson, contentUrl };
    isLoading = kind === 'audio';
    const saved = helpers.getPlaybackStateByContentId(lesson.id);
    // First of all, and without a wait before it: what follows has screens drawn anew.
    const isPlaying =
      kind === 'audio'
        ? helpers.changeCurrentTrackAndPlay({ lesson: content, collection, isDownloaded }, saved)
        : helpers.destroyPlayer();
    markOpened(lesson, collection, helpers);
    if (kind === 'audio' && !(await isPlaying))
      return attempt.fail('load', { isDownloaded, url: contentUrl });
    return attempt.isOpen() ? { content, contentGroup: collection, isDownloaded, saved } : undefined;
  }

  run()
    .then(settle, (error) => attempt.fail('unknown', { message: messageOf(error) }))
    .finally(() => clearTimeout(limit));
  return { started, close };
}
