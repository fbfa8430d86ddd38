/*
 * Draws the card for the next lesson: its picture and texts, and below them the countdown or a
 * caption beside the button that plays it now. The countdown comes from outside and is shared
 * through its store, which tells whether it is armed or paused. Its fill drives both the ring and
 * the seconds, so the two agree. Presses go back through togglePaused and onPlayNow; the card
 * itself starts no lesson.
 */
import { Pressable, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { BalancedText } from '@/device/text/BalancedText';
import { useStore } from '@/utils/createStore';
import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { PlayerCard } from './PlayerCard';
import { PauseGlyphIcon, PlayGlyphIcon } from './playerIcons';
import { secondsLeft, type UpNextCountdown } from './upNextCountdown';
import { useCountdownFill } from './useCountdownFill';

/**
 * The same in both colour schemes, unlike the palette's colours. The middle stop of the button's
 * gradient repeats this value, so change both together.
 */
const ACCENT = '#2EA6F0';

/** The countdown's ring with its button, and the seconds beside it. */
function Countdown({ countdown }: { countdown: UpNextCountdown }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Read here and not in UpNextCard, so that the moving fill redraws the ring and its caption and
  // not the whole card. A fill of 0 reads as 10 seconds, one of 0.27 as 8.
  const fill = useCountdownFill(countdown);
  const isPaused = useStore(countdown.store, ({ userPaused }) => userPaused);
  // The glyph, like the label, shows what a press will do, not the present state.
  const Glyph = isPaused ? PlayGlyphIcon : PauseGlyphIcon;
  return (
    <>
      <ProgressRing
        size={48}
        strokeWidth={3.2}
        progress={fill}
        color={ACCENT}
        trackColor={palette.playerUpNextTrack}
      >
        <Pressable
          role="button"
          aria-label={isPaused ? 'Resume autoplay' : 'Pause autoplay'}
          hitSlop={4}
          onPress={countdown.togglePaused}
          style={styles.pause}
        >
          <Glyph size={16} color={palette.playerUpNextPause} />
        </Pressable>
      </ProgressRing>
      <Text numberOfLines={2} style={styles.caption}>
        {isPaused ? 'Autoplay paused' : `Playing next in ${secondsLeft(fill)}s`}
      </Text>
    </>
  );
}

type Props = {
  countdown: UpNextCountdown;
  /** The next lesson starts by itself. */
  autoplay: boolean;
  title: string;
  meta: string;
  color: PillarColor;
  imageUrls: string[];
  onPlayNow: () => void;
};

export function UpNextCard({ countdown, autoplay, title, meta, color, imageUrls, onPlayNow }: Props) {
  const styles = useStyles();
  const { tokens } = useV2Theme();
  // At a scale of 1 the picture is 84 wide. Dividing by THUMB_SIZE below gives the thumbnail the
  // factor that makes it fill this square.
  const side = 84 * tokens.feedCardScale;
  // A paused countdown may be unarmed, for example after seeking back; without userPaused its
  // resume button would vanish then. The hook stands before autoplay, because behind it the &&
  // would skip the hook in some renders and break React's order of hooks.
  const showsCountdown =
    useStore(countdown.store, ({ armed, userPaused }) => armed || userPaused) && autoplay;
  return (
    <PlayerCard>
      <Text style={styles.eyebrow}>{autoplay ? 'UP NEXT · AUTOPLAY' : 'UP NEXT'}</Text>
      <View style={styles.session}>
        <View style={{ width: side, height: side }}>
          <SessionCardThumb color={color} scale={side / THUMB_SIZE} imageUrls={imageUrls} />
        </View>
        <View style={styles.texts}>
          <BalancedText numberOfLines={3} style={styles.title}>
            {title}
          </BalancedText>
          <Text numberOfLines={2} style={styles.meta}>
            {meta}
          </Text>
        </View>
      </View>
      <View style={styles.actions}>
        {showsCountdown ? (
          <Countdown countdown={countdown} />
        ) : (
          <Text numberOfLines={2} style={styles.caption}>
            {autoplay ? '' : 'Tap to play next'}
          </Text>
        )}
        <Pressable
          role="button"
          aria-label="Play now"
          onPress={onPlayNow}
          style={({ pressed }) => [styles.playBox, pressed && styles.pressed]}
        >
          <Gradient colors={['#5BBDF8', '#2EA6F0', '#1C82C8']} locations={[0, 0.55, 1]} style={styles.play}>
            <PlayGlyphIcon size={15} />
            <Text style={styles.playText}>Play now</Text>
          </Gradient>
        </Pressable>
      </View>
    </PlayerCard>
  );
}

const useStyles = themed(({ palette, tokens }) => {
  // Scales a size with the feed cards and rounds it to a tenth: 14.5 at a scale of 1.15 is 16.675
  // and becomes 16.7.
  const size = (value: number) => Math.round(value * tokens.feedCardScale * 10) / 10;
  // In actions, the caption grows 1000 times as fast as the button, so on a shared line the button
  // keeps nearly its own width, and on a line of its own it fills it. The minHeight of 52 exceeds
  // the ring's 48, so a single line keeps its height when the ring comes or goes.
  return {
    eyebrow: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: size(12),
      letterSpacing: 1.3,
      textAlign: 'center',
      color: palette.playerCardEyebrow,
    },
    session: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 18 },
    texts: { flex: 1, gap: 6 },
    title: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: size(17),
      lineHeight: size(21),
      color: palette.playerUpNextTitle,
    },
    meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: size(13), color: palette.playerUpNextMeta },
    actions: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: 8,
      minHeight: 52,
      marginTop: 16,
    },
    pause: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
    // One line beside the button from 360 points on. In a narrower window the button gets a line of its own.
    caption: {
      flexGrow: 1000,
      flexShrink: 1,
      flexBasis: size(106),
      fontFamily: FONT_FAMILY_V2.medium,
      fontSize: size(12.5),
      fontVariant: ['tabular-nums'],
      color: palette.playerUpNextCap,
    },
    playBox: { flexGrow: 1 },
    play: {
      height: 46,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 7,
      paddingLeft: 14,
      paddingRight: 16,
      borderRadius: 23,
      overflow: 'hidden',
    },
    pressed: { opacity: 0.8 },
    playText: { fontFamily: FONT_FAMILY_V2.bold, fontSize: size(14.5), color: '#FFFFFF' },
  };
});
