import { Platform } from 'react-native';
import { createAudioPlayer, type AudioPlayer, type AudioStatus } from 'expo-audio';

import { watchAppPresence } from '@/device/appState';
import { nativePart } from '@/device/nativePart';
import { deviceEvent } from '@/utils/deviceEvent';
import { pauseSounds, registerSound } from './arbiter';
import { beat } from './heartbeat';
import { leaveLockScreen, showOnLockScreen } from './lockScreen';
import { claimSound } from './soundMode';
import type { AudioEngine, AudioFailure, AudioState, AudioTrack } from './types';
import { withoutAddresses } from './withoutAddresses';

const stateEvent = deviceEvent<AudioState>('audio_state');
const trackEvent = deviceEvent<AudioTrack | undefined>('audio_track');
const failureEvent = deviceEvent<AudioFailure>('audio_failure');

// One player for good: Android lets a sleeping application go on with its lock-screen player, but start no new one.
let player: AudioPlayer | undefined;
let track: AudioTrack | undefined;
let phase: 'idle' | 'opening' | 'ready' | 'ended' | 'failed' = 'idle';
let state: AudioState = 'none';
let wanted = false;
let place = 0;
/** Until a jump has arrived, the player still tells the old position. */
let jumps = 0;
let rate = 1;
/**
 * Ends the waiting of `open`: true when the track has opened, false when another one took its place, or the failure.
 */
let settle: (answer: boolean | AudioFailure) => void = () => {};

function readState(): AudioState {
  if (!track) return 'none';
  if (phase === 'failed') return 'error';
  if (phase === 'opening') return 'loading';
  if (phase === 'ended') return 'ended';
  if (player?.playing) return 'playing';
  return wanted && player?.isBuffering ? 'buffering' : 'paused';
}

function update() {
  const next = readState();
  if (next === state) return;
  state = next;
  if (next === 'playing') sound.begin();
  stateEvent.emit(next);
}

const failureOf = (message: string): AudioFailure => ({
  code: '',
  message: withoutAddresses(message),
  trackId: track?.id,
  url: track && withoutAddresses(track.url),
});

function onStatus({ error, didJustFinish }: AudioStatus) {
  if (!player) return;
  // Android plays on after a call what the call had paused, also what was closed meanwhile (expo-audio 57).
  if (!track && player.playing) player.pause();
  if (!track) return;
  if (error) {
    const failure = failureOf(error);
    if (phase === 'opening') return settle(failure);
    if (phase !== 'failed') fail(failure);
    return;
  }
  // A report may be older than the track or the last press, so the player itself is asked.
  if (phase === 'opening' && player.isLoaded) return settle(true);
  if (phase === 'opening' || phase === 'failed') return;
  if (didJustFinish) {
    phase = 'ended';
    wanted = false;
    // Otherwise Android would start playing again as soon as somebody jumps back into the track.
    player.pause();
  } else if (!jumps) follow(player);
  update();
  beat();
}

/** The lock screen's buttons and the end of a phone call reach the player without passing through here. */
function follow(held: AudioPlayer) {
  place = held.currentTime;
  if (held.playing) {
    phase = 'ready';
    // Started that way, Android plays on beside other applications, and iOS at normal speed.
    if (!wanted) held.play();
    wanted = true;
  } else if (!held.isBuffering) wanted = false;
}

function fail(failure: AudioFailure) {
  phase = 'failed';
  wanted = false;
  update();
  failureEvent.emit(failure);
}

function getPlayer() {
  if (!player) {
    player = createAudioPlayer(null, {
      updateInterval: 500,
      preferredForwardBufferDuration: 120,
      // Given back at every pause, the device's sound can't be had again in the background, and videos fall silent.
      keepAudioSessionActive: true,
    });
    player.addListener('playbackStatusUpdate', onStatus);
  }
  return player;
}

// Videos that played since the lesson began may have let other applications play along: `soundMode.ts` says more.
if (Platform.OS === 'ios')
  watchAppPresence((presence) => {
    if (presence === 'background' && state === 'playing')
      void claimSound().then(() => wanted && player?.play());
  });

async function jump(held: AudioPlayer) {
  jumps += 1;
  try {
    await held.seekTo(place, 0, 0);
  } finally {
    jumps -= 1;
  }
}

async function open(next: AudioTrack) {
  settle(false);
  phase = 'opening';
  const held = getPlayer();
  // A playing player would start the new track by itself.
  held.pause();
  const answer = new Promise<boolean | AudioFailure>((resolve) => (settle = resolve));
  held.replace({ uri: next.url });
  update();
  const opened = await answer;
  if (typeof opened !== 'boolean') throw opened;
  if (!opened) return false;
  await claimSound();
  if (track !== next) return false;
  // Replacing the source has put the rate back to 1.
  held.setPlaybackRate(rate, 'high');
  if (place > 0) await jump(held);
  if (track !== next) return false;
  phase = 'ready';
  return true;
}

function sounds() {
  if (phase === 'ended') phase = 'ready';
  sound.begin();
  player?.play();
  update();
}

export const audioEngine = {
  // The one player is the lock screen's too, and opens a track fast.
  prepare() {},
  async load(next, { position = 0, rate: newRate = rate } = {}) {
    track = next;
    place = position;
    rate = newRate;
    wanted = true;
    const opened = open(next);
    trackEvent.emit(next);
    showOnLockScreen(getPlayer(), next);
    try {
      if (!(await opened)) return false;
    } catch (failure) {
      if (track !== next) return false;
      audioEngine.unload();
      throw failure;
    }
    if (wanted) sounds();
    else update();
    return true;
  },
  async play() {
    if (!track) return;
    wanted = true;
    if (phase === 'opening') return;
    try {
      if (phase === 'failed' && !(await open(track))) return;
    } catch (failure) {
      fail(failure as AudioFailure);
      return;
    }
    if (phase === 'ended') await audioEngine.seekTo(0);
    if (wanted) sounds();
    else update();
  },
  pause() {
    wanted = false;
    player?.pause();
    update();
  },
  async seekTo(seconds) {
    place = Math.max(0, seconds);
    if (phase === 'ended') phase = 'ready';
    if (phase === 'ready' && player) await jump(player);
    update();
  },
  setRate(next) {
    rate = next;
    player?.setPlaybackRate(next, 'high');
  },
  unload() {
    track = undefined;
    phase = 'idle';
    wanted = false;
    place = 0;
    settle(false);
    player?.pause();
    if (player) leaveLockScreen(player);
    update();
    trackEvent.emit(undefined);
  },
  getTrack: () => track,
  getState: () => state,
  getProgress() {
    const isOpen = phase === 'ready' || phase === 'ended';
    const duration = isOpen ? (player?.duration ?? 0) : 0;
    const position = isOpen && player && !jumps ? player.currentTime : place;
    // expo-audio doesn't tell how much is buffered ahead.
    return { position, duration: Number.isFinite(duration) ? duration : 0, buffered: position };
  },
  onState: stateEvent.listen,
  onTrack: trackEvent.listen,
  onFailure: failureEvent.listen,
} satisfies AudioEngine as AudioEngine;

const sound = registerSound(audioEngine.pause);

// iOS pauses by itself when the headphones go; Android would play on for the whole room.
if (Platform.OS === 'android') nativePart?.addListener('onHeadphonesGone', pauseSounds);
