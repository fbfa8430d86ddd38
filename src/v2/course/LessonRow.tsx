/*
 * Draws one lesson as a row: its round icon, title, runtime and, once something was heard, a
 * progress bar. The look sets the icon and the title's colour together, and "done" is also spoken
 * in the label. Children stand beside the pressable part, not in it, so a control placed there
 * handles its own presses.
 */
import { memo, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { LESSON_ICON, LessonIcon, type LessonLook } from './LessonIcon';

type Props = {
  title: string;
  /**
   * Text that is ready to show; the row does not format it.
   */
  runtime: string;
  look: LessonLook;
  /** Of the course's pillar. */
  color: string;
  /** How much was heard, in percent; 0 shows no bar. */
  percent: number;
  onPress: () => void;
  /** At the end of the row. */
  children?: ReactNode;
};

/**
 * Memo compares the props shallowly. A parent that passes a new onPress or new children on each
 * render makes the row draw again each time.
 */
export const LessonRow = memo(function LessonRow({
  title,
  runtime,
  look,
  color,
  percent,
  onPress,
  children,
}: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={`Play ${title}${look === 'done' ? ', done' : ''}`}
        onPress={onPress}
        style={({ pressed }) => [styles.target, pressed && styles.pressed]}
      >
        <LessonIcon look={look} color={color} />
        <View style={styles.texts}>
          <Text
            numberOfLines={1}
            style={[styles.title, look === 'done' && styles.done, look === 'current' && styles.current]}
          >
            {title}
          </Text>
          <Text style={styles.runtime}>{runtime}</Text>
          {percent > 0 && (
            <View style={styles.track}>
              <View style={[styles.fill, { width: `${percent}%`, backgroundColor: color }]} />
            </View>
          )}
        </View>
      </Pressable>
      {children}
    </View>
  );
});

/**
 * The least height is 34 + 30 = 64, which keeps room around the icon even when the texts are
 * short. The track hides its overflow, so the fill stays inside the rounded ends.
 */
const useStyles = themed(({ palette }) => ({
  row: { minHeight: LESSON_ICON + 30, flexDirection: 'row', alignItems: 'center', gap: 8 },
  target: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12 },
  pressed: { opacity: 0.65 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15.5, color: palette.courseLsTitle },
  done: { color: palette.courseLsTitleDone },
  current: { color: palette.courseLsTitleCurrent },
  runtime: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.courseLsMeta },
  track: {
    height: 3,
    marginTop: 3,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: palette.courseLsPath,
  },
  fill: { height: '100%', borderRadius: 2 },
}));
