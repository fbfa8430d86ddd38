/*
 * Draws one row of a path's list: a numbered or checked dot with dashes above and below, the
 * picture, the title over a bar of how much was played, and a play button. The row holds no state:
 * PathCard hands in the lesson with its progress and its place in the list, and a press calls back
 * up. `isCompleted` switches the dot, the button's icon and its label together, and takes the
 * video badge away.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { CustomImage } from '@/components/CustomImage';
import { COLORS } from '@/theme/colors';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import type { CarouselLesson } from './carouselPaths';
import { DOT_SIZE, MODULE_ROW_HEIGHT } from './layout';

/**
 * What is left of the row above and below the dot: (68 - 22) / 2 = 23. With 23 + 22 + 23 = 68 the
 * column fills the row's height, so the dashes of one row end where those of the next begin.
 */
const CONNECTOR = (MODULE_ROW_HEIGHT - DOT_SIZE) / 2;

/**
 * Without its line the drawing keeps its height of 23, which holds the dot in the middle of the
 * first and last rows, level with the picture and the button.
 */
const Connector = ({ isShown }: { isShown: boolean }) => (
  <Svg width={2} height={CONNECTOR}>
    {isShown && (
      <Line
        x1={1}
        x2={1}
        y1={0}
        y2={CONNECTOR}
        stroke={COLORS.blueGrey2}
        strokeWidth={2}
        strokeDasharray="3 6"
        strokeLinecap="round"
      />
    )}
  </Svg>
);

type Props = {
  item: CarouselLesson;
  /**
   * Counted from 0; the dot shows one more.
   */
  index: number;
  isFirst: boolean;
  isLast: boolean;
  onPlay: () => void;
};

/** A lesson of the path, on the line from the first to the last. */
export const ModuleRow = ({ item, index, isFirst, isLast, onPlay }: Props) => {
  // `lessonProgress` is a fraction from 0 to 1, and is 1 for a completed lesson whatever was last
  // played. The bar's width and the value for screen readers use the same rounding: 0.456 gives 46
  // for both.
  const { lesson, isCompleted, lessonProgress } = item;
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.line}>
        <Connector isShown={!isFirst} />
        <View style={[styles.dot, isCompleted && styles.doneDot]}>
          {isCompleted ? (
            <CheckIcon size={12} color={COLORS.white} />
          ) : (
            <Text style={styles.number}>{index + 1}</Text>
          )}
        </View>
        <Connector isShown={!isLast} />
      </View>
      <View style={styles.picture}>
        <CustomImage url={lesson.thumbImageUrl} color={COLORS.blueGrey1} style={StyleSheet.absoluteFill} />
        {lesson.mediaType === 'video' && !isCompleted && <Text style={styles.badge}>VIDEO</Text>}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {lesson.title}
        </Text>
        <View
          accessible
          role="progressbar"
          aria-label={`${lesson.title}, played`}
          aria-valuenow={Math.round(lessonProgress * 100)}
          style={styles.track}
        >
          <View style={[styles.played, { width: `${Math.round(lessonProgress * 100)}%` }]} />
        </View>
      </View>
      <Pressable
        role="button"
        aria-label={`${isCompleted ? 'Play again' : 'Play'}: ${lesson.title}`}
        hitSlop={8}
        onPress={onPlay}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        {isCompleted ? <CheckIcon color={COLORS.blue} /> : <PlayIcon size={15} color={COLORS.white} />}
      </Pressable>
    </View>
  );
};

/**
 * `row` needs its fixed height: the connectors and the height of PathCard's list are both worked
 * out from MODULE_ROW_HEIGHT.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: MODULE_ROW_HEIGHT },
  line: { width: DOT_SIZE, alignItems: 'center' },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: DOT_SIZE / 2,
    borderColor: COLORS.greys.medium,
  },
  doneDot: { borderColor: COLORS.blue, backgroundColor: COLORS.blue },
  number: { ...font.verySmallBold, color: COLORS.greys.medium },
  picture: { width: 48, height: 48, borderRadius: RADIUS.default, overflow: 'hidden' },
  badge: {
    ...font.extraSmallBold,
    position: 'absolute',
    left: 2,
    bottom: 2,
    paddingHorizontal: 3,
    borderRadius: 3,
    color: COLORS.white,
    backgroundColor: COLORS.utility.darkerTransparentBackground,
  },
  words: { flex: 1, gap: 6 },
  title: { ...font.paragraphMediumAlternative, lineHeight: 18, color: COLORS.white },
  track: { height: 2, borderRadius: 1, overflow: 'hidden', backgroundColor: COLORS.blueGrey2 },
  played: { height: 2, backgroundColor: COLORS.blue },
  button: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: COLORS.blueGrey1,
  },
  pressed: { opacity: 0.6 },
});
