import {
  PLAYER_PLAYBACK_UNDER_60S_UPDATE_INTERVAL_S,
  PLAYER_PLAYBACK_UPDATE_INTERVAL_S,
  PLAYER_PROGRESS_FINISHED_THRESHOLD_PERCENTAGE,
  PLAYER_PROGRESS_FINISHED_THRESHOLD_UNDER_60S_PERCENTAGE,
} from '@/defines';

/** The rules that every player shares. Positions and lengths in seconds. */
const WEEKLY_REP_SHARE = 0.8;
const RESTART_S = 2;

const isShort = (length: number) => Math.floor(length) <= 60;

/** The share of the length, in percent, that may remain on a finished lesson. */
export const getFinishedThresholdBasedOnDuration = (totalLength: number) =>
  isShort(totalLength)
    ? PLAYER_PROGRESS_FINISHED_THRESHOLD_UNDER_60S_PERCENTAGE
    : PLAYER_PROGRESS_FINISHED_THRESHOLD_PERCENTAGE;

export const getUpdateIntervalBasedOnDuration = (duration: number) =>
  isShort(duration) ? PLAYER_PLAYBACK_UNDER_60S_UPDATE_INTERVAL_S : PLAYER_PLAYBACK_UPDATE_INTERVAL_S;

export function isContentFinished(progress = 0, totalLength = 0) {
  if (!(progress > 0 && totalLength > 0)) return false;
  const margin = (totalLength * getFinishedThresholdBasedOnDuration(totalLength)) / 100;
  return progress > totalLength - margin;
}

/** Where a lesson goes on. One that was heard to its end starts over. */
export const placeToStart = (saved?: { progress: number; totalLength: number }) =>
  saved && !isContentFinished(saved.progress, saved.totalLength) ? saved.progress : 0;

/** Not capped: a player may report a little more than the length. */
export const getPercentageFromProgress = (progress: number, totalLength: number) =>
  totalLength > 0 ? Math.floor((progress / totalLength) * 100) : 0;

export const isWeeklyRepComplete = (progress: number, totalLength: number) =>
  progress > 0 && totalLength > 0 && progress / totalLength >= WEEKLY_REP_SHARE;

/** So near to the end that playing goes on from the start. */
export const isAtEnd = (position: number, duration: number) =>
  position > 0 && duration > 0 && position >= duration - RESTART_S;

/** Whether the position is due to be reported; a jump back counts like one ahead. */
export function shouldSendPlaybackStateUpdate(position: number, lastSent: number, duration: number) {
  const timeDelay = Math.floor(position) - lastSent;
  return { shouldUpdate: Math.abs(timeDelay) > getUpdateIntervalBasedOnDuration(duration), timeDelay };
}
