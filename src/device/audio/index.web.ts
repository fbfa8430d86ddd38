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

// One element for all tracks: browsers allow an element that a tap has started to start later ones without a tap.
const element = new Audio();

element.preload = 'auto';

let track: AudioTrack | undefined;
/**
 * The track that the element has loaded before anybody pressed "play". If its signed address was renewed since, the old
 * one still works.
 */
let preparedId: string | undefined;
let phase: 'idle' | 'opening' | 'ready' | 'failed' = 'idle';
let state: AudioState = 'none';
/** Whether it is to sound as soon as it can. */
let wanted = false;
/** Where it stands or is to start: the element itself forgets this when it loads or fails. */
let place = 0;
let rate = 1;
/** A jump that is shorter than this isn't worth loading anew. */
const NEAR_S = 0.5;
/** Where the sound was when it last had to wait for data, or was sent to by a jump. */
let stoodAt = 0;
/** An element may still play this much after it has reported that it has to wait. */
const RUN_OUT_S = 0.1;
/** Stops the loading of the held file and gives its address back. */
let letGo = () => {};

function readState(): AudioState {
  if (!track) return 'none';
  if (phase === 'failed') return 'error';
  if (phase !== 'ready') return 'loading';
  if (element.ended) return 'ended';
  if (element.paused) return 'paused';
  // After a jump Safari may go on reporting that it has no data while the sound plays.
  const isHeard = element.currentTime > stoodAt + RUN_OUT_S;
  return isHeard || element.readyState >= HTMLMediaElement.HAVE_FUTURE_DATA ? 'playing' : 'buffering';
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

const isWebAddress = (url: string) => /^https?:/.test(url);

function startAt(seconds: number) {
  if (Math.abs(element.currentTime - seconds) > NEAR_S) element.currentTime = seconds;
}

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
    // The file that is fetched ahead next may fail, and nobody is playing it.
    element.onerror = null;
    element.pause();
    element.removeAttribute('src');
    element.load();
    close();
    settle();
  };
  const isPrepared = track?.id === preparedId && isWebAddress(url);
  preparedId = undefined;
  update();
  // A web address is set without an `await`: otherwise the player would be drawn first, and the sound begin later.
  const file = isWebAddress(url)
    ? { url, release: () => {} }
    : await openStored(url).catch(() => {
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
    if (!isPrepared || element.error) element.src = file.url;
    else if (element.readyState) resolve();
  });
  element.defaultPlaybackRate = element.playbackRate = rate;
  startAt(place);
  if (wanted) void sounds();
  await answered;
  if (!isHeld) return false;
  if (element.error) throw failureOf(element.error);
  // Some browsers forget a position that was set before the file was loaded.
  startAt(place);
  phase = 'ready';
  element.onerror = () => fail(failureOf(element.error ?? {}));
  // The member has paused and pressed "play" again while the file was loading.
  if (wanted && element.paused) void sounds();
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
    // The browser refuses sound before the first tap, and `play` also fails when `pause` comes before it has begun.
    // Either way the element is paused.
    log('[PLAYER]', 'The browser did not start the sound:', (error as Error).name);
    if ((error as Error).name === 'NotAllowedError') wanted = false;
  }
  update();
}

export const audioEngine = {
  prepare({ id, url }, position) {
    if (track || preparedId === id) return;
    preparedId = id;
    element.src = url;
    startAt(position);
  },
  async load(next, { position = 0, rate: newRate = rate } = {}) {
    track = next;
    place = stoodAt = position;
    rate = newRate;
    wanted = true;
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
    update();
    return true;
  },
  async play() {
    if (!track) return;
    wanted = true;
    if (phase === 'opening') return;
    if (phase !== 'failed') return sounds();
    try {
      if (await open(track.url)) update();
    } catch (failure) {
      fail(failure as AudioFailure);
    }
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
    const { buffered } = element;
    const duration = track ? element.duration : 0;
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

for (const name of ['seeking', 'waiting'])
  element.addEventListener(name, () => {
    stoodAt = element.currentTime;
  });
for (const name of ['play', 'playing', 'pause', 'waiting', 'canplay', 'seeked', 'ended', 'timeupdate'])
  element.addEventListener(name, update);
element.addEventListener('seeked', () => showPosition(state, audioEngine.getProgress(), rate));

// Safari lets an element sound later only if a tap has touched it.
document.addEventListener('pointerup', () => track || element.readyState || element.load(), {
  once: true,
  capture: true,
});
