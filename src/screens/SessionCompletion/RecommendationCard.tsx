/*
 * Draws the card that offers one lesson: the label of its source, a title from the caller, then a
 * row with picture, name, length and play button. It keeps no state and leaves the start of
 * playback to `onPlay`. `formatDuration` supplies the length text.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';
import { AppStylesCSS } from '@/theme/styles';
import type { LessonRecommendation } from './recommendLesson';

/** Whole minutes; under a minute the seconds. */
export function formatDuration(seconds = 0) {
  // Rounds down, so 125 seconds give "2 min" and 59 give 0, which falls through to the seconds.
  const minutes = Math.floor(seconds / 60);
  if (minutes) return `${minutes} min`;
  // A missing or zero length gives an empty text instead of "0s".
  return seconds ? `${seconds}s` : '';
}

type Props = { recommendation: LessonRecommendation; title: string; onPlay: () => void };

export function RecommendationCard({ recommendation: { lesson, label }, title, onPlay }: Props) {
  // Only the round button reacts to a press, not the whole card. `hitSlop` widens its 36 points by
  // 8 on each side, to 52. The label names the lesson, since the glyph alone tells a screen reader
  // little.
  return (
    <View style={styles.card}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.lesson}>
        <Picture
          source={[lesson.imageUrl, lesson.thumbImageUrl]}
          color={COLORS.blues.steel}
          style={styles.thumbnail}
        />
        <View style={styles.info}>
          <Text numberOfLines={2} style={styles.lessonTitle}>
            {lesson.title}
          </Text>
          <Text style={styles.length}>{formatDuration(lesson.totalLength)}</Text>
        </View>
        <Pressable
          role="button"
          aria-label={`Play ${lesson.title}`}
          onPress={onPlay}
          hitSlop={8}
          style={styles.play}
        >
          <Text style={styles.playGlyph}>▶</Text>
        </Pressable>
      </View>
    </View>
  );
}

const accent = COLORS.blues.primary2;
const { font } = AppStylesCSS;
/**
 * `info` takes the width left between picture and button, which keeps the button at the edge and
 * lets long titles wrap. A radius of 18, half of 36, makes the button a circle.
 */
const styles = StyleSheet.create({
  card: { width: '100%', gap: 8, padding: 16, borderRadius: 16, backgroundColor: COLORS.blues.dark2 },
  label: { ...font.small, letterSpacing: 1, color: accent, textTransform: 'uppercase' },
  title: { ...font.paragraphMediumSpacedOut, color: COLORS.white },
  lesson: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 4 },
  thumbnail: { width: 56, height: 56, borderRadius: 8 },
  info: { flex: 1 },
  lessonTitle: { ...font.paragraph, fontFamily: APP_FONTS.bold, color: COLORS.white },
  length: { ...font.small, color: COLORS.greys.medium },
  play: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: accent,
  },
  playGlyph: { ...font.paragraph, fontFamily: APP_FONTS.bold, color: COLORS.white },
});
