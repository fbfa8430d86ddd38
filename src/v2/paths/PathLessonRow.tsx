/*
 * Draws one lesson as a row with two press targets: the numbered step, which reacts if it has a
 * handler, and the rest of the row, which plays the lesson. A piece of dashed line runs behind the
 * step, and the pieces of adjoining rows meet to form one way. Being done changes the look
 * throughout: ticks replace the number and the play icon, the title is underlined, and the
 * progress bar goes.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DashedConnector } from './DashedConnector';
import { DONE } from './looks';
import { TickIcon } from './TickIcon';

/**
 * The thumb's side. SessionCardThumb is sized by a factor, so this is divided by its own
 * THUMB_SIZE; the row's minimum height of 60 + 22 = 82 also follows from it.
 */
const THUMB = 60;

type Props = {
  title: string;
  /** From 0. */
  position: number;
  color: PillarColor;
  done: boolean;
  /**
   * Starts the line at the row's middle, as nothing comes before it. A lesson that is both first
   * and last has no line at all.
   */
  isFirst: boolean;
  /**
   * Ends the line at the row's middle. PathPage leaves this out, so that the last lesson's line
   * runs on into the goal row.
   */
  isLast?: boolean;
  /**
   * Takes precedence over `onPressPosition`. With neither, a press on the lesson does nothing.
   */
  onPress?: () => void;
  /** Called if there is no `onPress`. It gets the position, so all rows can share one function. */
  onPressPosition?: (position: number) => void;
  /**
   * Without it the step is a mere marker: disabled, with no role or label, and not a stop of its
   * own for screen readers.
   */
  onPressStep?: () => void;
  /**
   * A percentage of the track's width, so 40 fills two fifths of it. The bar is left out at 0 and
   * for a done lesson, and the track clips anything above 100.
   */
  progressPct?: number;
  /**
   * The memo compares this by reference, so the row skips a render only if it gets the same array
   * again.
   */
  imageUrls: string[];
};

/** A lesson on the dashed way that leads through a path. */
export const PathLessonRow = memo(function PathLessonRow({
  title,
  position,
  color,
  done,
  isFirst,
  isLast = false,
  onPress,
  onPressPosition,
  onPressStep,
  progressPct = 0,
  imageUrls,
}: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The line comes first so that the step's circle is drawn over it.
  return (
    <View style={styles.row}>
      {!(isFirst && isLast) && (
        <DashedConnector
          color={palette.pathsRowConnector}
          style={[styles.connector, isFirst && styles.fromMiddle, isLast && styles.toMiddle]}
        />
      )}
      <Pressable
        accessible={!!onPressStep}
        role={onPressStep && 'button'}
        aria-label={onPressStep && `Step ${position + 1}`}
        disabled={!onPressStep}
        onPress={onPressStep}
        style={[styles.step, done && styles.stepDone]}
      >
        {done ? <TickIcon /> : <Text style={styles.number}>{position + 1}</Text>}
      </Pressable>
      <Pressable
        role="button"
        aria-label={`Play ${title}${done ? ', done' : ''}`}
        onPress={() => (onPress ? onPress() : onPressPosition?.(position))}
        style={({ pressed }) => [styles.target, pressed && styles.pressed]}
      >
        <View style={styles.thumb}>
          <SessionCardThumb color={color} scale={THUMB / THUMB_SIZE} imageUrls={imageUrls} />
        </View>
        <View style={[styles.main, !done && styles.separated]}>
          <View style={done && styles.underlined}>
            <BalancedText numberOfLines={2} style={styles.title}>
              {title}
            </BalancedText>
          </View>
          {!done && progressPct > 0 && (
            <View style={styles.track}>
              <View style={[styles.fill, { width: `${progressPct}%` }]} />
            </View>
          )}
        </View>
        <View style={[styles.action, !done && styles.play]}>
          {done ? <TickIcon size={20} color={DONE} /> : <PlayIcon size={20} color={palette.pathsRowTitle} />}
        </View>
      </Pressable>
    </View>
  );
});

/**
 * Rows have no margin between them, or the line would show breaks. The connector is centered on
 * the step, at 18 + 1 = 19 of 38, and fromMiddle and toMiddle must come after it in the style list
 * to override its top and bottom. The underline hugs the title because flex-start stops its box
 * from stretching across the row.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  connector: { position: 'absolute', left: 18, width: 2, top: 0, bottom: 0 },
  fromMiddle: { top: '50%' },
  toMiddle: { bottom: '50%' },
  step: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 19,
    borderColor: palette.pathsStepBorder,
    backgroundColor: palette.pathsStepBg,
  },
  stepDone: { borderColor: DONE, backgroundColor: DONE },
  number: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15, color: palette.pathsStepText },
  target: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14 },
  pressed: { opacity: 0.6 },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: palette.pathsRowThumbBg,
  },
  main: { flex: 1, minHeight: THUMB + 22, justifyContent: 'center', paddingVertical: 8 },
  separated: { borderBottomWidth: 1, borderBottomColor: palette.pathsRowBorder },
  underlined: {
    alignSelf: 'flex-start',
    paddingBottom: 5,
    borderBottomWidth: 2,
    borderBottomColor: DONE,
  },
  title: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 17.5,
    lineHeight: 21,
    color: palette.pathsRowTitle,
  },
  track: {
    height: 3,
    marginTop: 8,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: palette.pathsRowBorder,
  },
  fill: { height: 3, borderRadius: 2, backgroundColor: DONE },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  play: { backgroundColor: palette.pathsActBg },
}));
