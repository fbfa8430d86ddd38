/*
 * Draws the end of a board's path: a star badge and a card with the goal's title and text.
 * `isComplete` sets the lasting gold look, while `playKey` drives the celebration, and neither
 * depends on the other here. One `useGoalCelebration` result supplies the animated styles for the
 * star, halo, glow and texts, so they all follow the same source.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { GoalGlow } from '@/v2/catalogue/celebration/GoalGlow';
import { SparkleBurst } from '@/v2/catalogue/celebration/SparkleBurst';
import { useGoalCelebration } from '@/v2/catalogue/celebration/useGoalCelebration';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { STEP_BADGE } from './BoardStep';

/**
 * An empty `text` leaves the title alone in the card. `isComplete` with a `playKey` of 0 shows a
 * finished goal without halo, sparkles or glow.
 */
type Props = { title: string; text: string; isComplete: boolean; playKey: number };

/** Where a board's path leads. It celebrates at each new `playKey`. */
export function BoardGoalRow({ title, text, isComplete, playKey }: Props) {
  const styles = useStyles();
  const celebration = useGoalCelebration(playKey);
  // Keeps the halo, sparkles and glow out of the tree until the first celebration. They then stay
  // mounted for as long as the key is above 0.
  const isCelebrating = playKey > 0;
  return (
    <View style={styles.row}>
      <Animated.View style={[styles.badge, isComplete && styles.complete, celebration.starStyle]}>
        {isCelebrating && <Animated.View style={[styles.halo, celebration.haloStyle]} />}
        <Animated.Text allowFontScaling={false} style={[styles.star, isComplete && styles.starComplete]}>
          ★
        </Animated.Text>
        {isCelebrating && <SparkleBurst playKey={playKey} />}
      </Animated.View>
      <View style={[styles.card, isComplete && styles.cardComplete]}>
        {isCelebrating && <GoalGlow celebration={celebration} style={styles.glow} />}
        <Animated.Text style={[styles.title, celebration.kickerStyle]}>{title}</Animated.Text>
        {!!text && <Animated.Text style={[styles.text, celebration.titleStyle]}>{text}</Animated.Text>}
      </View>
    </View>
  );
}

/**
 * The badge's `zIndex` puts whatever reaches past its edge over the card, which comes later in the
 * row. An `inset` of -2 makes the halo cover the badge's border of 2 too. The glow's radius of 15
 * is the card's 16 less its border of 1, so the two curves fit.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  badge: {
    zIndex: 1,
    width: STEP_BADGE,
    height: STEP_BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: STEP_BADGE / 2,
    borderColor: palette.bdGoalIcBorder,
    backgroundColor: palette.bdGoalIcBg,
  },
  complete: { borderColor: 'transparent', backgroundColor: '#E0A85A' },
  halo: {
    position: 'absolute',
    inset: -2,
    borderRadius: STEP_BADGE / 2,
    backgroundColor: '#F5C518',
    pointerEvents: 'none',
  },
  star: { fontSize: 18, lineHeight: 22, color: palette.bdGoalIcColor },
  starComplete: { color: '#3A2A00' },
  card: {
    flex: 1,
    gap: 4,
    paddingVertical: 14,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.bdGoalCardBorder,
    backgroundColor: palette.bdGoalCardBg,
  },
  cardComplete: { borderColor: 'rgba(224,168,90,0.45)' },
  glow: { inset: 0, borderRadius: 15 },
  title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15, color: palette.bdGoalT },
  text: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, lineHeight: 18, color: palette.bdGoalD },
}));
