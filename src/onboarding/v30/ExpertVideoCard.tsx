/*
 * Shows one looping video over its thumbnail, with a press area, a veil for loading and failure,
 * and the title and save row while nothing plays. The parent owns the paused flag: a press asks
 * for a change through onPausedChange, and the new value comes back as a prop. The player's load,
 * progress and error events drive a small local state and the playback reports. Duration and sent
 * reports live in refs, as they change what is reported and not what is drawn.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { EyeIcon } from '@/components/form/EyeIcon';
import { LiveText } from '@/device/text/LiveText';
import { VideoView } from '@/device/video';
import type { VideoHandlers } from '@/device/video/types';
import { COLORS } from '@/theme/colors';
import { BookmarkIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { RADIUS, SCREEN_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import { asChosen } from '@/utils/asChosen';
import { publicFile, type ExpertVideo } from './expertVideos';

/**
 * Times in milliseconds. The object stands outside the component, so the player gets the same one
 * on each render.
 */
const BUFFERING = {
  minBufferMs: 15_000,
  maxBufferMs: 50_000,
  bufferForPlaybackMs: 2500,
  bufferForPlaybackAfterRebufferMs: 5000,
};
/**
 * A percentage of the duration. The video loops and its position comes in steps, so waiting for
 * exactly 100 could miss the end; a 20 s video counts as finished from about 19 s.
 */
const FINISHED_AT = 95;
/** Leaves room for what stands under it, captions included. */
const CARD_HEIGHT = Math.max(280, Math.min(420, SCREEN_HEIGHT - 464));

/**
 * Seconds and percentage are rounded to whole numbers before they get here.
 */
export type PlaybackReport = {
  action: 'play' | 'finish';
  progressSeconds: number;
  /**
   * Stays 0 as long as no duration is known, which also avoids a division by zero.
   */
  progressPercentage: number;
  durationSeconds: number;
};

/**
 * The parent keeps paused and isSaved; the card changes neither by itself and only calls back.
 */
type Props = {
  video: ExpertVideo;
  paused: boolean;
  onPausedChange: (paused: boolean) => void;
  isSaved: boolean;
  onSave: () => void;
  onReport: (report: PlaybackReport) => void;
  onError: () => void;
};

/** An expert's short video. A press stops it and lets it go on. */
export function ExpertVideoCard({
  video,
  paused,
  onPausedChange,
  isSaved,
  onSave,
  onReport,
  onError,
}: Props) {
  // Goes from preparing to ready or failed and is never set back, and the refs below aren't
  // cleared either. To show another video, the parent has to mount a new card, for instance with a
  // key.
  const [state, setState] = useState<'preparing' | 'ready' | 'failed'>('preparing');
  const duration = useRef(0);
  const reported = useRef(new Set<PlaybackReport['action']>());
  // Also false during loading and after a failure, so the title and the save row are visible then
  // even if paused is false.
  const isPlaying = state === 'ready' && !paused;

  /** Each only once, however often the video starts over. */
  function report(action: PlaybackReport['action'], seconds: number) {
    if (reported.current.has(action)) return;
    // Marked before the callback runs, so a further progress event can't send the same action
    // twice.
    reported.current.add(action);
    onReport({
      action,
      progressSeconds: Math.round(seconds),
      progressPercentage: duration.current ? Math.round((seconds / duration.current) * 100) : 0,
      durationSeconds: Math.round(duration.current),
    });
  }

  // Spread into the video view. onPausedChange is handed on as it is, so a change that the view
  // reports ends up in the same parent state as a press.
  const handlers: VideoHandlers = {
    // The duration is stored first, because the progress handler needs it for the finish report.
    onLoad: (loaded) => {
      duration.current = loaded.duration;
      setState('ready');
    },
    // The start is taken from the position and not from a press, so a video that begins by itself
    // is reported as well. It carries 0 seconds, whatever the first position above 0 was.
    onProgress: ({ currentTime }) => {
      if (currentTime > 0) report('play', 0);
      // Without the check for a duration, 3 / 0 would give Infinity, which passes the limit and
      // would report a finish at once.
      if (duration.current && (currentTime / duration.current) * 100 >= FINISHED_AT)
        report('finish', currentTime);
    },
    onPausedChange,
    // The failed state takes the video view off the screen and leaves the thumbnail under the
    // veil, with the press area disabled. The parent is told too, so it can add a message of its
    // own.
    onError: () => {
      setState('failed');
      onError();
    },
  };

  // Later children lie on top of earlier ones: thumbnail, video, press area, veil, then title and
  // row. Title and veil let touches through to what lies below, while the save button has to come
  // after the press area to get its own.
  return (
    <View style={styles.card}>
      <CustomImage first url={publicFile(video.thumbnail)} style={StyleSheet.absoluteFill} />
      {state !== 'failed' && (
        <VideoView
          {...handlers}
          source={{
            uri: publicFile(video.videoUrl),
            metadata: { title: video.title, artist: video.expertName },
          }}
          paused={paused}
          loop
          fit="cover"
          progressInterval={250}
          bufferConfig={BUFFERING}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Pressable
        role="button"
        aria-label={isPlaying ? 'Pause' : 'Play'}
        disabled={state !== 'ready'}
        onPress={() => onPausedChange(!paused)}
        style={styles.middle}
      >
        {state === 'ready' && paused && (
          <View style={styles.play}>
            <PlayIcon size={30} color={COLORS.white} />
          </View>
        )}
      </Pressable>
      {state !== 'ready' && (
        <View style={[styles.middle, styles.veil]}>
          {state === 'preparing' && <ActivityIndicator color={COLORS.white} />}
          <LiveText style={styles.veilText}>
            {state === 'preparing'
              ? 'Preparing video...'
              : 'Failed to load video. Please check your connection.'}
          </LiveText>
        </View>
      )}
      {!isPlaying && (
        <>
          <Text style={styles.title}>{video.title}</Text>
          <View style={styles.row}>
            <View style={styles.pill}>
              <CustomImage url={publicFile(video.expertAvatar)} style={styles.avatar} />
              <Text numberOfLines={1} style={styles.pillText}>
                {video.expertName}
              </Text>
            </View>
            <Pressable
              role="button"
              {...asChosen(isSaved)}
              onPress={onSave}
              style={({ pressed }) => [styles.pill, isSaved && styles.saved, pressed && styles.pressed]}
            >
              {isSaved ? (
                <CheckIcon size={14} color={COLORS.white} />
              ) : (
                <BookmarkIcon size={16} color={COLORS.white} />
              )}
              <Text style={styles.pillText}>{isSaved ? 'Saved' : 'Save'}</Text>
            </Pressable>
            <View style={styles.pill}>
              <EyeIcon isOpen color={COLORS.white} />
              <Text style={styles.pillText}>{(video.views ?? 0).toLocaleString()}</Text>
            </View>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The card's height follows the screen within limits: a height of 800 gives 336, 700 is raised
 * from 236 to 280, and 900 is cut from 436 to 420.
 */
const styles = StyleSheet.create({
  card: {
    height: CARD_HEIGHT,
    borderRadius: RADIUS.veryBig,
    overflow: 'hidden',
    backgroundColor: COLORS.black,
  },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: {
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 34,
    backgroundColor: COLORS.overlayDark,
  },
  veil: { gap: 12, padding: 32, pointerEvents: 'none', backgroundColor: COLORS.overlayDark },
  veilText: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.white },
  title: {
    ...font.h4Bold,
    padding: 18,
    lineHeight: 22,
    pointerEvents: 'none',
    color: COLORS.white,
    backgroundColor: COLORS.overlayDark,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 12,
  },
  pill: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    paddingHorizontal: 10,
    borderRadius: 17,
    backgroundColor: COLORS.darkOverlay,
  },
  saved: { backgroundColor: '#1E8F57' },
  pressed: { opacity: 0.7 },
  avatar: { width: 24, height: 24, borderRadius: 12, overflow: 'hidden' },
  pillText: { ...font.smallBoldAlternative, flexShrink: 1, color: COLORS.white },
});
