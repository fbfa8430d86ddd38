/*
 * Lists lessons under a heading, each as a row that can be pressed as a whole. It keeps no state
 * and hands the pressed lesson back to its parent, which decides how to play it. The line below a
 * title joins category and length and leaves out whichever is empty, so a lesson without a
 * category shows no stray dot.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { CustomImage } from '@/components/CustomImage';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { parseTimeFromNumber } from '@/utils/dateFormat';

/**
 * Lesson ids serve as keys and must differ. The heading shows even for an empty list, so
 * LimitedHome renders this only with at least one lesson.
 */
type Props = { lessons: readonly Lesson[]; onPress: (lesson: Lesson) => void };

/** A few lessons for a new member. */
export const SelectedLessons = ({ lessons, onPress }: Props) => (
  <View style={styles.section}>
    <Text role="heading" aria-level={2} style={styles.heading}>
      Selected For You
    </Text>
    {lessons.map((lesson) => (
      <Pressable
        key={lesson.id}
        role="button"
        onPress={() => onPress(lesson)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <CustomImage url={lesson.thumbImageUrl} color={COLORS.black} style={styles.picture} />
        <View style={styles.texts}>
          <BalancedText numberOfLines={2} style={styles.title}>
            {lesson.title}
          </BalancedText>
          <Text style={styles.details}>
            {[lesson.category, parseTimeFromNumber(lesson.totalLength)].filter(Boolean).join(' · ')}
          </Text>
        </View>
      </Pressable>
    ))}
  </View>
);

/**
 * The texts take the width left beside the picture, so long titles wrap.
 */
const styles = StyleSheet.create({
  section: { gap: 16, marginTop: 40, marginHorizontal: 16 },
  heading: { ...font.h3Bold, textAlign: 'center', color: COLORS.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  pressed: { opacity: 0.8 },
  picture: { width: 100, height: 100, borderRadius: 12 },
  texts: { flex: 1, gap: 6 },
  title: { ...font.h4Bold, color: COLORS.white },
  details: { ...font.small, color: COLORS.greys.medium },
});
