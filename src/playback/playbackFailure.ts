import type { MediaType } from '@/api/lessons/types';
import type { PlaybackFailureStage } from '@/contexts/TrackPlayerContext';
import { audioEngine } from '@/device/audio';
import { withoutAddresses } from '@/device/audio/withoutAddresses';
import { reportMessage } from '@/services/crashReports';

export type PlaybackFailure = {
  kind: MediaType;
  lessonId?: string;
  code?: string | number;
  message?: string;
  isDownloaded?: boolean;
  url?: string;
};

/** What a member is told of a lesson that didn't start. */
export const CANNOT_PLAY = "Couldn't play this lesson. Please try again.";

/** The address without its signature. */
export const safeUrl = (url?: string) => url?.split(/[?#]/)[0] || undefined;

/** Files one crash report. The member sees the player's own state. */
export function reportPlaybackFailure(stage: PlaybackFailureStage, failure: PlaybackFailure) {
  const { kind, lessonId, isDownloaded, message, url } = failure;
  const code = failure.code ? String(failure.code) : '';
  void reportMessage({
    message: `Playback failed: ${kind} ${stage}${code && ` (${code})`}`,
    tags: {
      'playback.kind': kind,
      'playback.stage': stage,
      ...(code && { 'playback.code': code }),
      ...(isDownloaded !== undefined && { 'playback.downloaded': String(isDownloaded) }),
    },
    context: {
      name: 'playback',
      values: {
        lessonId,
        code: failure.code,
        message: message && withoutAddresses(message),
        url: safeUrl(url),
      },
    },
    fingerprint: ['playback-failure', kind, stage, code],
  });
}

let isReporting = false;

/** Reports what goes wrong while audio plays, for the life of the process. */
export function startAudioPlaybackErrorReporting() {
  if (isReporting) return;
  isReporting = true;
  audioEngine.onFailure(({ code, message, trackId, url }) =>
    reportPlaybackFailure('stream', {
      kind: 'audio',
      lessonId: trackId,
      code,
      message,
      isDownloaded: url?.startsWith('file://'),
      url,
    }),
  );
}
