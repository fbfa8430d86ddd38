import { useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { DiagnosticDistribution } from '@/api/diagnostic/types';
import { SnapList } from '@/device/scrolling/SnapList';
import type { SnapRef } from '@/device/scrolling/types';
import { aheadOfPercent } from '@/v2/lib/diagnostic/distribution';
import { realPillarType, type DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { diagEntries } from '@/v2/lib/diagnostic/scores';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { compareColors } from './compareColors';
import { ComparisonCard, type PillarComparison } from './ComparisonCard';
import { PAGE_PADDING } from './reportStyles';

/** The space before the first card and after the last one, so that these come to rest in the middle, too. */
const INSET = 32;

type Props = {
  scores: DiagnosticScores;
  pillars: NonNullable<DiagnosticDistribution['pillars']>;
  /** Of the page, from edge to edge. */
  width: number;
};

/** The five pillars, each beside all takers'. Nothing when one of them was not counted. */
export function PillarCompareCarousel({ scores, pillars, width }: Props) {
  const styles = useStyles();
  const rail = useRef<SnapRef>(null);
  const [active, setActive] = useState(0);

  const cards = diagEntries(scores).flatMap(({ p, v }): PillarComparison[] => {
    const { buckets, median } = pillars[realPillarType(p.key)];
    const mine = Math.round(v * 100);
    const ahead = aheadOfPercent(buckets, mine);
    return ahead === null ? [] : [{ pillar: p, mine, average: Math.round(median), ahead }];
  });
  if (cards.length < Object.keys(scores).length) return null;

  return (
    <View style={styles.block}>
      <Text style={styles.heading}>How you compare to other Duzerus</Text>
      <SnapList
        ref={rail}
        label="How you compare"
        data={cards}
        keyOf={({ pillar }) => pillar.key}
        itemSize={width - 2 * INSET}
        gap={12}
        inset={INSET}
        onIndexChange={setActive}
        style={styles.rail}
        render={(card, index) => <ComparisonCard {...card} place={`${index + 1} / ${cards.length}`} />}
      />
      <View style={styles.dots}>
        {cards.map(({ pillar }, index) => (
          <Pressable
            key={pillar.key}
            role="button"
            aria-label={`Show ${pillar.label}`}
            onPress={() => {
              setActive(index);
              rail.current?.scrollToIndex(index);
            }}
            style={styles.reach}
          >
            <View style={[styles.dot, index === active && styles.activeDot]} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const useStyles = themed(({ tokens, scheme }) => {
  const colors = compareColors(scheme);
  return {
    block: { marginTop: 40 },
    heading: {
      marginBottom: 14,
      fontFamily: FONT_FAMILY_V2.semibold,
      fontSize: tokens.rpBody,
      color: colors.muted,
    },
    rail: { marginHorizontal: -PAGE_PADDING },
    dots: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', marginTop: 18 },
    // The touch area of a dot: as high as a finger, and as wide as the distance to the next dot allows.
    reach: { marginVertical: -19, paddingVertical: 19, paddingHorizontal: 4 },
    dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.dotOff },
    activeDot: { width: 18, backgroundColor: colors.dotOn },
  };
});
