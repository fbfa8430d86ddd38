/*
 * Shows a lesson as a row with picture, title and a line of details, and plays it when pressed.
 * The group decides whether the row is interactive: it supplies the press handler and the play
 * button, and without it the row is only a display. The play button is an additional way to the
 * same player, not the only one.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { PressCard } from '@/components/PressCard';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { parseAverageTimeFromNumber, parseDateFromISOString } from '@/utils/dateFormat';
import { LessonButton } from './LessonButton';

type Props = {
  lesson: Lesson;
  /** The group in which a press plays the lesson. Without it the row can't be pressed. */
  group?: ContentGroup;
  /** Names where the play started. */
  context?: string;
  /** A small golden line over the title. */
  firstText?: string;
  /**
   * Leaves the length as the only detail.
   */
  hidePublishAtDate?: boolean;
  /**
   * Applied after the row's own style, so it can override it.
   */
  style?: StyleProp<ViewStyle>;
};

/** A lesson with its picture, its length and its day. */
export function LessonRow({ lesson, group, context, firstText, hidePublishAtDate, style }: Props) {
  const { initializePlayer } = usePlayerNavigation();
  // Stays `undefined` without a group, so that neither the card nor the title receives a handler.
  const press = group && (() => void initializePlayer(lesson, context, group));
  // Holds `false` in place of a hidden date. Empty entries are filtered out before joining, so a
  // length alone is shown without a dangling dot.
  const details = [
    parseAverageTimeFromNumber(lesson.totalLength),
    !hidePublishAtDate && parseDateFromISOString(lesson.publishedAtDate),
  ];
  return (
    <PressCard onPress={press} style={[styles.row, style]}>
      <CustomImage url={lesson.thumbImageUrl} color={COLORS.black} style={styles.picture} />
      <View style={styles.texts}>
        {!!firstText && <Text style={styles.first}>{firstText}</Text>}
        <CardTitle title={lesson.title} onPress={press} style={styles.title} />
        <Text style={styles.details}>{details.filter(Boolean).join(' • ')}</Text>
      </View>
      {group && <LessonButton lesson={lesson} group={group} />}
    </PressCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 60, height: 60, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  first: { ...font.small, color: COLORS.golds.dark },
  title: font.h4,
  details: { ...font.small, color: COLORS.white },
});
