/*
 * Plays a video lesson, draws the picture with its shades, and publishes the playback state to the
 * store that the controls use. `useRealVideoPlayback` supplies the source, the handlers and the
 * state; `VideoView` reports back through those handlers, and every render passes the outcome on
 * by `usePublish`. A tap on the picture only asks the parent to show or hide the controls, and a
 * failure swaps the published toggle for a retry.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { Gradient } from '@/device/gradient/Gradient';
import { useKeepAwake } from '@/device/keepAwake';
import { VideoView } from '@/device/video';
import { useRealVideoPlayback } from '@/playback/useRealVideoPlayback';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { stateOf, usePublish, type Playback } from './playback';
import { clamp } from './seeking';
import { usePlayerLook } from './usePlayerLook';

/** Narrower pictures fill the panel, wider ones are shown whole. */
const PORTRAIT = 0.8;

type Props = {
  lesson: Lesson;
  collection?: ContentGroup;
  playback: Playback;
  color: PillarColor;
  areControlsShown: boolean;
  onToggleControls: () => void;
  /** A failed video is opened anew. */
  onRetry: () => void;
};

/** Plays a video lesson and shows it behind the controls. */
export function LessonVideo(props: Props) {
  const { lesson, collection, playback, areControlsShown, onToggleControls, onRetry } = props;
  // `pageColor` has to be a six-digit hex colour, because the gradients append two digits of
  // opacity to it: `00` is fully clear, `D9` about 85 percent.
  const { isDark, pageColor } = usePlayerLook(props.color);
  // Behind the controls, which are white.
  const ink = isDark ? pageColor : '#0A1420';
  const { videoRef, videoHandlers, ...video } = useRealVideoPlayback(lesson, collection);
  // Until the shape is known, `aspect` is 1, which is not below 0.8, so the picture is shown
  // whole. An upright 9:16 video has about 0.56 and fills the panel.
  const { status, isPlaying, isBuffering, isLoaded, buffered, duration, aspect = 1, videoSource } = video;
  // Buffering or a missing load counts only in status `playing`, but `resolving` counts by itself.
  const isWaiting = status === 'resolving' || (status === 'playing' && (isBuffering || !isLoaded));
  useKeepAwake(isPlaying);

  // The store hears of waiting only if the video isn't paused. The spinner below uses the plain
  // `isWaiting`, so it can show during a pause too.
  const state = stateOf(lesson.id, { ...video, isWaiting: isWaiting && !video.paused });
  const hasFailed = status === 'error';
  // The store takes `buffered` as a share of the duration: 30 of 120 becomes 0.25. A duration of 0
  // gives 0 and avoids dividing by zero. After an error `toggle` calls `onRetry`, since the view
  // it would otherwise drive is no longer drawn.
  usePublish(playback, {
    ...state,
    buffered: duration > 0 ? clamp(buffered / duration, 1) : 0,
    controls: hasFailed ? { ...state.controls, toggle: onRetry } : state.controls,
  });

  // Later siblings lie over earlier ones: picture, shades, tap area, spinner. The shades and the
  // spinner let touches through, so the tap area works across the whole panel, even while loading.
  return (
    <View style={styles.layer}>
      {videoSource && !hasFailed && (
        <VideoView
          key={lesson.id}
          ref={videoRef}
          source={videoSource}
          paused={video.paused}
          rate={video.rate}
          fit={aspect < PORTRAIT ? 'cover' : 'contain'}
          progressInterval={1000}
          bufferConfig={video.bufferConfig}
          inBackground
          {...videoHandlers}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Animated.View style={[styles.shade, !areControlsShown && styles.hidden]}>
        <Gradient
          angle={180}
          colors={['rgba(4,10,18,0.6)', 'rgba(4,10,18,0)', 'rgba(4,10,18,0)', 'rgba(4,10,18,0.55)']}
          locations={[0, 0.2, 0.55, 1]}
          style={StyleSheet.absoluteFill}
        />
        <Gradient
          angle={180}
          colors={[`${ink}00`, `${ink}D9`, ink]}
          locations={[0, 0.7, 1]}
          style={[styles.band, { height: 200 }]}
        />
      </Animated.View>
      <Gradient angle={180} colors={[`${pageColor}00`, pageColor]} style={[styles.band, { height: 28 }]} />
      <Pressable
        role="button"
        aria-label={areControlsShown ? 'Hide controls' : 'Show controls'}
        onPress={onToggleControls}
        style={StyleSheet.absoluteFill}
      />
      {isWaiting && (
        <View style={styles.middle}>
          <ActivityIndicator aria-label="Loading" size="large" color="#FFFFFF" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  shade: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    transitionProperty: 'opacity',
    transitionDuration: 220,
  } as object,
  hidden: { opacity: 0 },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
