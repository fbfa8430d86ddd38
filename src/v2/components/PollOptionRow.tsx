/*
 * Draws one poll answer as a pressable row: a colour fill at the back, over it the letter badge,
 * the label and, at the end, a percentage or a spinner. The row keeps no state of its own, so what
 * is chosen, pending, shown or pressable is up to the caller. When `showShare` turns true, the
 * fill stretches from the left and the percentage fades in, both by style transitions that start
 * with the changed styles.
 */
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { moving } from '@/device/animation/moving';
import { FilledText } from '@/device/text/FilledText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { curves } from '@/v2/theme/motion';
import { themed } from '@/v2/theme/themed';

type Props = {
  letter: string;
  label: string;
  /**
   * From 0 to 100: it is divided by 100 to stretch the fill, so 25 gives a `scaleX` of 0.25, a
   * quarter of the row. It is printed as it comes, so rounding is up to the caller.
   */
  sharePct: number;
  /** Six hex digits. */
  color: string;
  isChosen: boolean;
  /**
   * Puts a spinner in the percentage's place. The border has the answer's colour already, but the
   * stronger fill and the solid badge wait for `isChosen`.
   */
  isPending: boolean;
  showShare: boolean;
  /**
   * Stands apart from `isPending`: a pending row can still be pressed unless this is set too.
   */
  disabled: boolean;
  onPress: () => void;
};

/** An answer to a poll, which fills up to its share once shares are shown. */
export function PollOptionRow({
  letter,
  label,
  sharePct,
  color,
  isChosen,
  isPending,
  showShare,
  disabled,
  onPress,
}: Props) {
  const styles = useStyles();
  const isMarked = isChosen || isPending;
  return (
    <Pressable
      role="button"
      aria-label={`${label}${showShare ? `, ${sharePct}%` : ''}${isChosen ? ', your answer' : ''}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, isMarked && { borderColor: color }]}
    >
      <Animated.View
        style={[
          styles.fill,
          { backgroundColor: `${color}${isChosen ? '52' : '2E'}` },
          { transform: [{ scaleX: showShare ? sharePct / 100 : 0 }] },
        ]}
      />
      <View style={[styles.badge, { backgroundColor: isChosen ? color : `${color}29` }]}>
        <Text style={[styles.letter, { color: isChosen ? '#FFFFFF' : color }]}>{letter}</Text>
      </View>
      <FilledText numberOfLines={2} style={styles.label}>
        {label}
      </FilledText>
      {isPending ? (
        <ActivityIndicator aria-label="Sending" size="small" color={color} />
      ) : (
        // Invisible until shares are shown, but it takes its room from the start. Screen readers leave it out until
        // then.
        <Animated.Text
          aria-hidden={!showShare}
          style={[styles.share, { color }, showShare && styles.shareShown]}
        >
          {`${sharePct}%`}
        </Animated.Text>
      )}
    </Pressable>
  );
}

/**
 * The percentage waits 350 ms and then takes 400, so it stands complete at 750 ms, while the fill
 * runs on until 850. The row's hidden overflow cuts the fill to the rounded corners.
 */
const useStyles = themed(({ palette, bucket }) => ({
  row: {
    minHeight: bucket === 'compact' ? 48 : 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderWidth: 1.6,
    borderRadius: 16,
    overflow: 'hidden',
    borderColor: palette.faceOptBorder,
    backgroundColor: palette.faceOptBg,
  },
  fill: {
    position: 'absolute',
    inset: 0,
    transformOrigin: 'left',
    ...moving({
      transitionProperty: 'transform',
      transitionDuration: 850,
      transitionTimingFunction: curves.fill,
    }),
  },
  badge: { width: 27, height: 27, borderRadius: 13.5, alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13 },
  label: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: bucket === 'compact' ? 14 : 15.5,
    lineHeight: bucket === 'compact' ? 18 : 20,
    color: palette.faceOptLabel,
  },
  share: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 14.5,
    opacity: 0,
    transform: [{ translateX: 8 }],
    ...moving({
      transitionProperty: ['opacity', 'transform'],
      transitionDuration: 400,
      transitionDelay: 350,
    }),
  },
  shareShown: { opacity: 1, transform: [{ translateX: 0 }] },
}));
