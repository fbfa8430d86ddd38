/*
 * Shows an expert's short video as a card that moves between three looks: resting, with a still
 * picture, name and caption; showing, with the video and controls on demand; and ended, with the
 * end card. `useShortVideo` owns the playback state, and the card only picks layers from it and
 * sends presses back. The parent decides through `focused` and `preload` when the video is mounted
 * and the course requested. The picture stays underneath throughout, so there is something to see
 * until the video shows.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { PlayContext } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { VideoView } from '@/device/video';
import { BookmarkFilledIcon, BookmarkIcon, PauseIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { useRealMentorCourse } from '@/v2/catalogue/mentorCourses';
import { asChosen } from '@/utils/asChosen';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_INSIDE } from '@/v2/theme/focusRing';
import { themed } from '@/v2/theme/themed';
import { ExpertEndCard } from './ExpertEndCard';
import { MuteIcon } from './MuteIcon';
import { ScrubTrack } from './ScrubTrack';
import { useShortVideo } from './useShortVideo';

/**
 * Times in milliseconds. Playback can begin with 750 loaded, but after a stall it waits for 1500,
 * so that it doesn't stop again at once. Being a constant, it stays the same object between
 * renders.
 */
const BUFFER = {
  minBufferMs: 5000,
  maxBufferMs: 20_000,
  bufferForPlaybackMs: 750,
  bufferForPlaybackAfterRebufferMs: 1500,
};

/**
 * Opacities are paired with `locations` by index, so it has to be given exactly four: `shade(0.6,
 * 0.04, 0.04, 0.92)` puts 0.6 at 0, 0.04 at 0.26 and 0.5, and 0.92 at 1.
 */
const shade = (...opacities: number[]) => ({
  colors: opacities.map((opacity) => `rgba(6,14,24,${opacity})`),
  locations: [0, 0.26, 0.5, 1],
  angle: 180,
});
/**
 * Clear in the middle, to leave the picture visible behind the controls. The resting shade is far
 * stronger at its last stop, 0.92 against 0.35, as white text lies over the still picture.
 */
const SHADE_PLAYING = shade(0.3, 0, 0, 0.35);
const SHADE_RESTING = shade(0.6, 0.04, 0.04, 0.92);

type Props = {
  expert: ExpertVideo;
  /** The one expert card that plays. */
  focused: boolean;
  /** Soon in view: the video and the course are fetched. */
  preload?: boolean;
  reportWatch?: boolean;
  /** Called when the video is pressed. Left out, a press shows the controls. */
  onPress?: () => void;
  onOpenCourse?: (expert: ExpertVideo) => void;
  /**
   * Not used by the card itself, only handed on to the end card, like `onOpenCourse`.
   */
  onPlayFirstLesson?: (lesson: Lesson, context: PlayContext) => void;
};

/** An expert's short video, with the way to the expert's course at its end. */
export const ExpertCard = memo(function ExpertCard({
  expert,
  focused,
  preload = false,
  reportWatch = false,
  onPress,
  onOpenCourse,
  onPlayFirstLesson,
}: Props) {
  const styles = useStyles();
  const [isSaved, setSaved] = useState(false);
  const { short, lesson, name } = expert;
  // The video is mounted only while this is true, and a card that is neither focused nor preloaded
  // gives its view up again. A preloaded video is mounted at opacity 0 until `isShowing`, so it
  // can load behind the still picture.
  const isNear = focused || preload;
  // An undefined id stands for no expert to look up, so cards out of reach don't ask for a course.
  const { primaryCourse } = useRealMentorCourse(isNear ? expert.authorId : undefined);
  const player = useShortVideo(short, focused, reportWatch);
  // `isShowing` also decides what a press on the card does: it toggles the controls of a showing
  // video and otherwise calls `takeOver`. An `onPress` from the parent replaces both. `hasEnded`
  // outranks the rest and removes the press target along with the controls.
  const { isShowing, isPaused, showsControls, hasEnded } = player;
  // `||` rather than `??`, so that an empty thumbnail address also falls back to the lesson's
  // image. The end card gets the same picture.
  const thumbnail = short.thumbnailUrl || lesson.imageUrl;
  // True at rest and while the controls are up. A video playing with its controls hidden is left
  // bare, without shade, kicker or save button. If it is paused in that state, the play badge
  // still appears, but without the shade.
  const isShaded = !isShowing || showsControls;
  const SaveIcon = isSaved ? BookmarkFilledIcon : BookmarkIcon;

  return (
    <View style={styles.card}>
      <Picture source={thumbnail} style={StyleSheet.absoluteFill} />
      {short.videoUrl && isNear && (
        <VideoView
          {...player.video}
          key={short.videoUrl}
          source={{ uri: short.videoUrl }}
          fit="cover"
          bufferConfig={BUFFER}
          style={[StyleSheet.absoluteFill, !isShowing && styles.unseen]}
        />
      )}
      {hasEnded ? (
        <ExpertEndCard
          expert={expert}
          course={primaryCourse}
          thumbnail={thumbnail}
          onOpenCourse={onOpenCourse}
          onPlayFirstLesson={onPlayFirstLesson}
          onWatchAgain={player.watchAgain}
        />
      ) : (
        <>
          {isShaded && (
            <Gradient
              {...(isShowing ? SHADE_PLAYING : SHADE_RESTING)}
              style={[styles.layer, styles.untouched]}
            />
          )}
          <Pressable
            role="button"
            aria-label={`${short.title || lesson.title}, by ${name}`}
            onPress={onPress ?? (isShowing ? player.toggleControls : player.takeOver)}
            style={[styles.layer, styles.target]}
          />
          {isShaded && (
            <View style={styles.top}>
              <Text style={styles.kicker}>FROM AN EXPERT</Text>
              <Pressable
                role="button"
                aria-label="Save"
                {...asChosen(isSaved)}
                hitSlop={10}
                onPress={() => setSaved(!isSaved)}
              >
                <SaveIcon size={23.4} color="#FFFFFF" />
              </Pressable>
            </View>
          )}
          {!isShowing && (
            <>
              <View style={[styles.badge, styles.untouched]}>
                <PlayIcon size={30} />
              </View>
              <View style={[styles.copy, styles.untouched]}>
                <Text numberOfLines={1} style={styles.name}>
                  {name}
                </Text>
                <BalancedText numberOfLines={2} style={styles.caption}>
                  {short.title || lesson.title}
                </BalancedText>
              </View>
            </>
          )}
          {isShowing && (showsControls || isPaused) && (
            <Pressable
              role="button"
              aria-label={isPaused ? 'Play' : 'Pause'}
              onPress={player.togglePaused}
              style={styles.badge}
            >
              {isPaused ? <PlayIcon size={30} /> : <PauseIcon size={32} />}
            </Pressable>
          )}
          {isShowing && showsControls && (
            <View style={styles.controls}>
              <ScrubTrack times={player.times} onScrub={player.scrub} onScrubEnd={player.endScrub} />
              <Pressable
                role="button"
                aria-label={player.isMuted ? 'Unmute' : 'Mute'}
                hitSlop={10}
                onPress={player.toggleMuted}
              >
                <MuteIcon size={22} isMuted={player.isMuted} />
              </Pressable>
            </View>
          )}
        </>
      )}
    </View>
  );
});

/**
 * Used for the size, the corner radius and the negative margins: half of it, 36, pulls the circle
 * back so that its centre sits on the point given by `top` and `left`.
 */
const BADGE = 72;

/**
 * The press target fills the card, and siblings drawn after it lie on top. Those that are only
 * looked at have `pointerEvents: 'none'`, so presses on them reach the target. `top` uses
 * `box-none`: its empty parts let presses through while the save button inside still takes them.
 */
const useStyles = themed(({ tokens, bucket }) => {
  const isCompact = bucket === 'compact';
  return {
    card: {
      marginTop: 10,
      marginBottom: 22,
      marginHorizontal: tokens.cardMx,
      minHeight: tokens.feedCardHeight || tokens.feedTallCardMinHeight,
      borderRadius: tokens.cardRadius,
      overflow: 'hidden',
      backgroundColor: '#0A1420',
    },
    layer: { position: 'absolute', inset: 0 },
    target: { ...RING_INSIDE, borderRadius: tokens.cardRadius },
    untouched: { pointerEvents: 'none' },
    unseen: { opacity: 0 },
    top: {
      position: 'absolute',
      top: isCompact ? 18 : 24,
      left: isCompact ? 20 : 24,
      right: isCompact ? 20 : 24,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      pointerEvents: 'box-none',
    },
    kicker: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, letterSpacing: 1.4, color: '#FFFFFF' },
    badge: {
      position: 'absolute',
      top: '46%',
      left: '50%',
      width: BADGE,
      height: BADGE,
      marginTop: -BADGE / 2,
      marginLeft: -BADGE / 2,
      borderRadius: BADGE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: COLORS_V2.blue,
    },
    copy: {
      position: 'absolute',
      bottom: isCompact ? 22 : 30,
      left: 26,
      right: 26,
      alignItems: 'center',
    },
    name: { fontFamily: FONT_FAMILY_V2.bold, fontSize: isCompact ? 20 : 23, color: '#FFFFFF' },
    caption: {
      marginTop: 6,
      fontFamily: FONT_FAMILY_V2.medium,
      fontSize: isCompact ? 13.5 : 15,
      lineHeight: isCompact ? 19 : 21,
      textAlign: 'center',
      color: 'rgba(255,255,255,0.86)',
    },
    controls: {
      position: 'absolute',
      bottom: 18,
      left: 20,
      right: 20,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
    },
  };
});
