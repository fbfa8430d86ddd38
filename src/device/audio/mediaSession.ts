import type { AudioEngine, AudioProgress, AudioState, AudioTrack } from './types';

/** How far a key jumps in a browser that doesn't say. */
const JUMP_S = 15;

type Controls = Pick<AudioEngine, 'play' | 'pause' | 'seekTo' | 'getProgress'>;

/** The browser's lock screen, headset and media keys. Without a track they are given back to others. */
export function showOnLockScreen(track: AudioTrack | undefined, engine: Controls) {
  const session = navigator.mediaSession;
  if (!session) return;
  const { play, pause } = engine;
  const jump = (seconds: number) => engine.seekTo(engine.getProgress().position + seconds);
  const actions: [MediaSessionAction, MediaSessionActionHandler][] = [
    ['play', () => play()],
    ['pause', () => pause()],
    // The track stays loaded, so that a later "play" goes on from here.
    ['stop', () => pause()],
    ['seekbackward', ({ seekOffset }) => jump(-(seekOffset ?? JUMP_S))],
    ['seekforward', ({ seekOffset }) => jump(seekOffset ?? JUMP_S)],
    ['seekto', ({ seekTime }) => engine.seekTo(seekTime ?? 0)],
  ];
  for (const [name, handler] of actions) {
    try {
      session.setActionHandler(name, track ? handler : null);
    } catch {
      // Older browsers know fewer buttons.
    }
  }
  session.metadata = track
    ? new MediaMetadata({
        title: track.title,
        artist: track.artist,
        artwork: track.artwork ? [{ src: track.artwork }] : [],
      })
    : null;
}

export function showPosition(state: AudioState, { position, duration }: AudioProgress, playbackRate: number) {
  const session = navigator.mediaSession;
  if (!session) return;
  session.playbackState =
    state === 'none' ? 'none' : state === 'playing' || state === 'buffering' ? 'playing' : 'paused';
  if (duration > 0)
    session.setPositionState?.({ duration, position: Math.min(position, duration), playbackRate });
}
