/*
 * Draws a framed box with a heading, one ticked row for each point and a closing line under a
 * rule. With no points, the heading and the closing line remain.
 */
import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** What a course teaches. */
export function LearnBox({ points, closing }: { points: readonly string[]; closing: string }) {
  // The point's text also serves as its key below, so two equal points in one course would clash.
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Text style={styles.head}>WHAT YOU&apos;LL LEARN</Text>
      {points.map((point) => (
        <View key={point} style={styles.point}>
          <Text style={styles.tick}>✓</Text>
          <Text style={styles.text}>{point}</Text>
        </View>
      ))}
      <Text style={styles.closing}>{closing}</Text>
    </View>
  );
}

/**
 * The text takes the width left by the tick through flex: 1, so a long point wraps beside the tick
 * and not under it. The tick keeps its blue in any palette, while the other colours follow the
 * theme.
 */
const useStyles = themed(({ palette }) => ({
  box: {
    gap: 11,
    marginTop: 20,
    padding: 18,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.courseLearnSecBorder,
    backgroundColor: palette.courseLearnSecBg,
  },
  head: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.1,
    color: palette.courseSectionHead,
  },
  point: { flexDirection: 'row', gap: 10 },
  tick: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 14.5, color: '#1FA2F0' },
  text: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    lineHeight: 20,
    color: palette.courseByName,
  },
  closing: {
    marginTop: 3,
    paddingTop: 13,
    borderTopWidth: 1,
    borderTopColor: palette.courseLearnMoreBorder,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 13.5,
    color: palette.courseLearnMoreText,
  },
}));
