/*
 * Shows one short video over its still, with the kind, title and mentor's name on top and a
 * progress line at the bottom. The video runs only while the page is active and not paused, and it
 * stays transparent until its first frame, so the still covers the loading. Presses and the
 * player's own reports both set the pause. Once the video plays, the texts fade out, and they
 * return when it stops. An error replaces the video with a message over the still.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

import type { BonusClip } from '@/api/homeFeed/types';
import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { VideoView } from '@/device/video';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { asChosen } from '@/utils/asChosen';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';

/**
 * Playback may start with 750 ms loaded, but after a stall it waits for 1500 ms, which makes
 * another stall right away less likely.
 */
const BUFFER = {
  minBufferMs: 5000,
  maxBufferMs: 20_000,
  bufferForPlaybackMs: 750,
  bufferForPlaybackAfterRebufferMs: 1500,
};
const FADE_AFTER_MS = 2000;
const FADE = { duration: 350 };
const SHADE = {
  colors: ['rgba(5,9,15,0.55)', 'rgba(5,9,15,0)', 'rgba(5,9,15,0)', 'rgba(5,9,15,0.8)'],
  locations: [0, 0.22, 0.55, 1],
  angle: 180,
};

type Props = {
  clip: BonusClip;
  mentorName: string;
  /** The page in view: the only one that plays. */
  active: boolean;
  width: number;
  height: number;
  /**
   * Keeps the texts and the line clear of the screen's lower edge. An inset of 34 puts the texts
   * at 68 and the line at 48.
   */
  bottomInset: number;
};

/** One short video. A press pauses it; while it plays, its texts make way. */
export function ClipPage({ clip, mentorName, active, width, height, bottomInset }: Props) {
  // The member's pause only. The pause from scrolling away comes from active, and what the player
  // reports while inactive is ignored, so it is not mistaken for a press.
  const [isPaused, setPaused] = useState(false);
  // Set by the first frame and not reset, so a page that is returned to shows its video at once.
  const [isReady, setReady] = useState(false);
  // Removes the video for as long as this page stays mounted; there is no retry.
  const [hasFailed, setFailed] = useState(false);
  // A share from 0 to 1. At 7.5 of 30 seconds it is 0.25, and the line is 25% wide.
  const [progress, setProgress] = useState(0);
  // Stays 0 until the video has loaded. Progress is held at 0 until then, which avoids a division
  // by zero.
  const [duration, setDuration] = useState(0);
  // The value of active at the last render, kept to notice a change while rendering.
  const [wasActive, setWasActive] = useState(active);
  const opacity = useSharedValue(1);

  // A clip that was paused plays again when the member comes back to it.
  if (wasActive !== active) {
    // Has to be set in this branch, or the condition would stay true and React would render
    // without end.
    setWasActive(active);
    if (active) setPaused(false);
  }

  // Includes isReady, so that the wait before the fade begins with the first frame and not while
  // the video loads.
  const isPlaying = active && isReady && !isPaused;
  useEffect(() => {
    // The texts are gone after 2000 + 350 = 2350 ms of play. A new animation replaces the old one,
    // so a pause after one second cancels the waiting fade and the texts stay.
    opacity.set(isPlaying ? withDelay(FADE_AFTER_MS, withTiming(0, FADE)) : withTiming(1, FADE));
  }, [isPlaying, opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Pressable
      role="button"
      aria-label={clip.title}
      {...asChosen(isPaused)}
      onPress={() => setPaused(!isPaused)}
      style={{ width, height, alignSelf: 'center' }}
    >
      <Picture source={clip.thumbnailUrl} style={StyleSheet.absoluteFill} />
      {!!clip.videoUrl && !hasFailed && (
        <VideoView
          source={{ uri: clip.videoUrl }}
          paused={!active || isPaused}
          loop
          fit="cover"
          progressInterval={250}
          bufferConfig={BUFFER}
          onFirstFrame={() => setReady(true)}
          onLoad={(video) => setDuration(video.duration)}
          onProgress={({ currentTime }) =>
            setProgress(duration > 0 ? Math.min(1, currentTime / duration) : 0)
          }
          onPausedChange={(paused) => active && setPaused(paused)}
          onError={() => setFailed(true)}
          style={[StyleSheet.absoluteFill, !isReady && styles.unseen]}
        />
      )}
      <Animated.View style={[styles.chrome, fading]}>
        <Gradient {...SHADE} style={StyleSheet.absoluteFill} />
        <View style={[styles.texts, { bottom: bottomInset + 34 }]}>
          <Text style={[styles.kind, clip.type === 'qa' && styles.answer]}>
            {clip.type === 'qa' ? 'Q&A' : 'SHORT'}
          </Text>
          <BalancedText numberOfLines={3} style={styles.title}>
            {clip.title}
          </BalancedText>
          <Text style={styles.name}>{mentorName}</Text>
        </View>
      </Animated.View>
      {hasFailed && (
        <View style={styles.middle}>
          <BalancedText style={styles.failure}>This video can&apos;t be played right now.</BalancedText>
        </View>
      )}
      {active && isPaused && !hasFailed && (
        <View style={styles.middle}>
          <View style={styles.badge}>
            <PlayIcon size={30} />
          </View>
        </View>
      )}
      <View style={[styles.track, { bottom: bottomInset + 14 }]}>
        <View style={[styles.fill, { width: `${progress * 100}%` }]} />
      </View>
    </Pressable>
  );
}

/**
 * The layers above the video take no touches, so a press on them reaches the page's Pressable.
 */
const styles = StyleSheet.create({
  unseen: { opacity: 0 },
  chrome: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  texts: { position: 'absolute', left: 22, right: 22, alignItems: 'flex-start' },
  kind: {
    height: 24,
    paddingHorizontal: 9,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 11.5,
    lineHeight: 24,
    letterSpacing: 0.6,
    color: '#FFFFFF',
    backgroundColor: COLORS_V2.blue,
  },
  answer: { color: '#2A1B00', backgroundColor: '#E0A85A' },
  title: {
    marginTop: 12,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 21,
    lineHeight: 27,
    color: '#FFFFFF',
  },
  name: { marginTop: 6, fontFamily: FONT_FAMILY_V2.medium, fontSize: 14.5, color: 'rgba(255,255,255,0.8)' },
  middle: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  failure: {
    paddingHorizontal: 40,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 16,
    lineHeight: 23,
    textAlign: 'center',
    color: '#FFFFFF',
  },
  badge: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: COLORS_V2.blue,
  },
  track: {
    position: 'absolute',
    left: 22,
    right: 22,
    height: 3,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.28)',
    pointerEvents: 'none',
  },
  fill: { height: '100%', borderRadius: 2, backgroundColor: '#FFFFFF' },
});
