import { openStored } from '@/device/files';
import { deviceEvent } from '@/utils/deviceEvent';
import { log } from '@/utils/log';
import { registerSound } from './arbiter';
import { showOnLockScreen, showPosition } from './mediaSession';
import type { AudioEngine, AudioFailure, AudioState, AudioTrack } from './types';
import { withoutAddresses } from './withoutAddresses';

const stateEvent = deviceEvent<AudioState>('audio_state');
const trackEvent = deviceEvent<AudioTrack | undefined>('audio_track');
const failureEvent = deviceEvent<AudioFailure>('audio_failure');

// One element for good: once a tap has let it sound, it may start later tracks by itself.
const element = new Audio();
element.preload = 'auto';

let track: AudioTrack | undefined;
let phase: 'idle' | 'opening' | 'ready' | 'failed' = 'idle';
let state: AudioState = 'none';
/** Whether it is to sound as soon as it can. */
let wanted = false;
/** Where it stands or is to start: the element itself forgets this when it loads or fails. */
let place = 0;
let rate = 1;
/** Ends the held file's address, and a wait for it. */
let letGo = () => {};

function readState(): AudioState {
  if (!track) return 'none';
  if (phase === 'failed') return 'error';
  if (phase !== 'ready') return 'loading';
  if (element.ended) return 'ended';
  if (element.paused) return 'paused';
  return element.readyState < HTMLMediaElement.HAVE_FUTURE_DATA ? 'buffering' : 'playing';
}

function update() {
  if (phase === 'ready') place = element.currentTime;
  const next = readState();
  if (next === state) return;
  state = next;
  if (next === 'playing') sound.begin();
  showPosition(next, audioEngine.getProgress(), rate);
  stateEvent.emit(next);
}

const failureOf = ({ code = 0, message = '' }: Partial<MediaError>): AudioFailure => ({
  code: code ? String(code) : '',
  message: withoutAddresses(message),
  trackId: track?.id,
  url: track && withoutAddresses(track.url),
});

/** True once the element knows the file's length, false when something else was opened meanwhile. */
async function open(url: string) {
  letGo();
  phase = 'opening';
  let isHeld = true;
  let settle = () => {};
  let close = () => {};
  letGo = () => {
    isHeld = false;
    letGo = () => {};
    element.pause();
    element.removeAttribute('src');
    element.load();
    close();
    settle();
  };
  update();
  const file = await openStored(url).catch(() => {
    throw failureOf({ message: 'The stored file cannot be opened' });
  });
  close = file.release;
  if (!isHeld) {
    close();
    return false;
  }
  const answered = new Promise<void>((resolve) => {
    settle = resolve;
    element.onloadedmetadata = element.onerror = () => resolve();
  });
  element.src = file.url;
  element.defaultPlaybackRate = element.playbackRate = rate;
  await answered;
  if (!isHeld) return false;
  if (element.error) throw failureOf(element.error);
  if (place > 0) element.currentTime = place;
  phase = 'ready';
  element.onerror = () => fail(failureOf(element.error ?? {}));
  return true;
}

function fail(failure: AudioFailure) {
  phase = 'failed';
  wanted = false;
  update();
  failureEvent.emit(failure);
}

async function sounds() {
  sound.begin();
  try {
    await element.play();
  } catch (error) {
    // Refused before the first tap, or overtaken by a pause: it is paused either way.
    log('[PLAYER]', 'The browser did not start the sound:', (error as Error).name);
    if ((error as Error).name === 'NotAllowedError') wanted = false;
  }
  update();
}

export const audioEngine = {
  setUp: async () => true,
  async load(next, { position = 0, rate: newRate = rate } = {}) {
    track = next;
    place = position;
    rate = newRate;
    wanted = false;
    const opened = open(next.url);
    trackEvent.emit(next);
    showOnLockScreen(next, audioEngine);
    try {
      if (!(await opened)) return false;
    } catch (failure) {
      if (track !== next) return false;
      audioEngine.unload();
      throw failure;
    }
    if (wanted) await sounds();
    else update();
    return true;
  },
  async play() {
    if (!track) return;
    wanted = true;
    if (phase === 'opening') return;
    try {
      if (phase === 'failed' && !(await open(track.url))) return;
    } catch (failure) {
      fail(failure as AudioFailure);
      return;
    }
    if (wanted) await sounds();
    else update();
  },
  pause() {
    wanted = false;
    element.pause();
    update();
  },
  async seekTo(seconds) {
    place = Math.max(0, seconds);
    if (phase === 'ready') element.currentTime = place;
    update();
  },
  setRate(next) {
    rate = next;
    element.defaultPlaybackRate = element.playbackRate = next;
    showPosition(state, audioEngine.getProgress(), rate);
  },
  unload() {
    track = undefined;
    phase = 'idle';
    wanted = false;
    place = 0;
    letGo();
    update();
    trackEvent.emit(undefined);
    showOnLockScreen(undefined, audioEngine);
  },
  getTrack: () => track,
  getState: () => state,
  getProgress() {
    const { buffered, duration } = element;
    const position = phase === 'ready' ? element.currentTime : place;
    let end = position;
    for (let i = 0; i < buffered.length; i += 1)
      if (buffered.start(i) <= position && position <= buffered.end(i)) end = buffered.end(i);
    return { position, duration: Number.isFinite(duration) ? duration : 0, buffered: end };
  },
  onState: stateEvent.listen,
  onTrack: trackEvent.listen,
  onFailure: failureEvent.listen,
} satisfies AudioEngine as AudioEngine;

const sound = registerSound(audioEngine.pause);

for (const name of ['play', 'playing', 'pause', 'waiting', 'canplay', 'seeked', 'ended', 'timeupdate'])
  element.addEventListener(name, update);

// Safari lets an element sound later only if a tap has touched it.
document.addEventListener('pointerup', () => track || element.load(), { once: true, capture: true });
