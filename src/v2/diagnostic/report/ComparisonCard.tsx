/*
 * Draws a card that sets the member's score in one pillar against the other takers' score, as a
 * sentence, a bar with a marker, and two figures. All numbers come ready from the parent; the card
 * only picks the wording and places them. Its colours depend on the scheme and come from the
 * comparison's own set, apart from the pillar's colour in the dot and the glow.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { Light } from '@/v2/components/Light';
import type { DiagPillar } from '@/v2/lib/diagnostic/pillars';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { compareColors } from './compareColors';

export type PillarComparison = {
  pillar: DiagPillar;
  /** From 0 to 100, as the takers' middle score. */
  mine: number;
  /**
   * On the same scale as the member's score, since both are placed along one bar.
   */
  average: number;
  /** How many of a hundred takers the member is ahead of. */
  ahead: number;
};

type Props = PillarComparison & { /** "1 / 5" */ place: string };

/** One pillar of the member beside all takers'. */
export function ComparisonCard({ pillar, mine, average, ahead, place }: Props) {
  const styles = useStyles();
  // Chooses the more flattering way to say the same thing. Ahead of 73 reads "top 27%", ahead of
  // 50 reads "top 50%", and ahead of 49 reads "You're ahead of 49%".
  const isInTopHalf = ahead >= 50;
  // The fill shows the member's score and the marker the others'. Both are capped at 100 so that
  // they don't run past the bar's end, while the figures below print the numbers as they come. The
  // glow comes first and so lies behind the rest, and its id carries the pillar's key to differ
  // from card to card.
  return (
    <View style={styles.card}>
      <Light
        id={`cmpGlow-${pillar.key}`}
        color={pillar.c}
        transform="translate(0.5 0) scale(0.75 0.85)"
        opacity={0.2}
        end={0.75}
        style={untouched}
      />
      <View style={styles.head}>
        <View style={[styles.dot, { backgroundColor: pillar.c }]} />
        <Text style={styles.label}>{pillar.label}</Text>
        <Text style={styles.count}>{place}</Text>
      </View>
      <BalancedText style={styles.sentence}>
        {isInTopHalf ? "You're in the " : "You're ahead of "}
        <Text style={styles.share}>{isInTopHalf ? `top ${100 - ahead}%` : `${ahead}%`}</Text>
        {` of Duzerus on ${pillar.label}`}
      </BalancedText>
      <View style={styles.bar}>
        <View style={[styles.fill, { width: `${Math.min(100, mine)}%` }]} />
        <View style={[styles.marker, { left: `${Math.min(100, average)}%` }]} />
      </View>
      <View style={styles.figures}>
        <View>
          <Text style={styles.figureLabel}>Your score</Text>
          <Text style={styles.figure}>{mine}</Text>
        </View>
        <View style={styles.end}>
          <Text style={styles.figureLabel}>Average Duzeru</Text>
          <Text style={[styles.figure, styles.others]}>{average}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * Spreads the glow over the whole card without taking part in its layout, and lets touches
 * through.
 */
const untouched = { ...StyleSheet.absoluteFill, pointerEvents: 'none' } as const;

/**
 * The sentence grows to fill spare height, which keeps the bar and the figures at the bottom
 * however many lines it takes. The marker is 3 wide and moved left by 1.5, so its middle stands at
 * the score; reaching out by 6 on both sides makes it 22 high on a bar of 10. The bar therefore
 * must not clip its content, while the card does, to keep the glow inside its corners.
 */
const useStyles = themed(({ tokens, scheme }) => {
  const colors = compareColors(scheme);
  const micro = { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.rpMicro, letterSpacing: 0.9 };
  return {
    card: {
      flex: 1,
      padding: 22,
      borderWidth: 1,
      borderRadius: 20,
      overflow: 'hidden',
      borderColor: colors.cardBorder,
      backgroundColor: colors.cardBg,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    dot: { width: 9, height: 9, borderRadius: 5 },
    label: { ...micro, flex: 1, textTransform: 'uppercase', color: colors.cardHead },
    count: { ...micro, color: colors.cardCount },
    sentence: {
      flexGrow: 1,
      marginTop: 16,
      fontFamily: FONT_FAMILY_V2.medium,
      fontSize: tokens.rpHead,
      lineHeight: Math.round(tokens.rpHead * 1.35),
      color: colors.cardSentence,
    },
    share: { fontFamily: FONT_FAMILY_V2.bold, color: colors.cardSentenceBold },
    bar: { height: 10, marginTop: 28, borderRadius: 5, backgroundColor: colors.barTrack },
    fill: { height: '100%', borderRadius: 5, backgroundColor: colors.barFill },
    marker: {
      position: 'absolute',
      top: -6,
      bottom: -6,
      width: 3,
      marginLeft: -1.5,
      borderRadius: 1.5,
      backgroundColor: colors.marker,
    },
    figures: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 22 },
    end: { alignItems: 'flex-end' },
    figureLabel: { ...micro, textTransform: 'uppercase', color: colors.statLabel },
    figure: {
      marginTop: 2,
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: tokens.rpTitle,
      color: colors.statValue,
    },
    others: { color: colors.statAvg },
  };
});
