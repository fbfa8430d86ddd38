/*
 * Draws the end of a path: a star badge where the dashed line stops, with a kicker and the goal's
 * title beside it. Two inputs act independently. Mastery picks the colors, the filled star and the
 * kicker's word, while the pulse key drives the celebration, whose animated styles are laid over
 * the badge, the halo and the texts. A mastered path with a key of 0 therefore has its full look
 * without the glow, halo and sparkles.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { BalancedText } from '@/device/text/BalancedText';
import { GoalGlow } from '@/v2/catalogue/celebration/GoalGlow';
import { SparkleBurst } from '@/v2/catalogue/celebration/SparkleBurst';
import { useGoalCelebration } from '@/v2/catalogue/celebration/useGoalCelebration';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DashedConnector } from './DashedConnector';
import { MASTERED } from './looks';
import { StarIcon } from './StarIcon';

/**
 * Created once for the module. Inside the component it would be a new type at each render, and
 * React would remount the title in the middle of its animation.
 */
const AnimatedTitle = Animated.createAnimatedComponent(BalancedText);

/**
 * The badge's diameter. The halo is 4 wider, so it starts as a circle of 50 that shows a rim of 2
 * around the badge.
 */
const BADGE = 46;
/**
 * Not from the palette, because the MASTERED fill beneath it doesn't change with the theme either.
 */
const STAR_ON_GOLD = '#3A2A00';

/**
 * A missing goal falls back to "Path mastery", but an empty string does not.
 */
type Props = { goal?: string; isMastered: boolean; pulseKey: number };

/** Where a path leads. It celebrates at each new `pulseKey`. */
export function PathGoalRow({ goal = 'Path mastery', isMastered, pulseKey }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Needed at a key of 0 too, since the badge, kicker and title take their animated styles from it
  // at every render.
  const celebration = useGoalCelebration(pulseKey);
  // Stays true while the key is above 0, so the effects remain mounted and a higher key reaches
  // the same components instead of new ones.
  const isCelebrating = pulseKey > 0;
  return (
    <View style={styles.row}>
      <DashedConnector color={palette.pathsRowConnector} style={styles.connector} />
      {isCelebrating && <GoalGlow celebration={celebration} style={styles.glow} />}
      <View style={styles.place}>
        {isCelebrating && <Animated.View style={[styles.halo, celebration.haloStyle]} />}
        <Animated.View style={[styles.badge, isMastered && styles.badgeMastered, celebration.starStyle]}>
          <StarIcon
            size={23}
            filled={isMastered}
            color={isMastered ? STAR_ON_GOLD : palette.pathsGoalTitle}
          />
        </Animated.View>
        {isCelebrating && <SparkleBurst playKey={pulseKey} />}
      </View>
      <View style={styles.texts}>
        <Animated.Text style={[styles.kicker, isMastered && styles.kickerMastered, celebration.kickerStyle]}>
          {isMastered ? 'MASTERED' : 'MASTER'}
        </Animated.Text>
        <AnimatedTitle style={[styles.title, isMastered && styles.titleMastered, celebration.titleStyle]}>
          {goal}
        </AnimatedTitle>
      </View>
    </View>
  );
}

/**
 * The connector's middle is at 18 + 1 = 19, half of the 38 wide place, so it lines up with the
 * lesson rows above. It ends at half the row's height. The uneven paddings put the badge's middle
 * 4 below that, well within its radius of 23, so the line's end is hidden behind the badge.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingTop: 16, paddingBottom: 8 },
  connector: { position: 'absolute', left: 18, width: 2, top: 0, bottom: '50%' },
  // As wide as the steps above it, with the larger badge around the same middle.
  place: { width: 38, height: BADGE, alignItems: 'center', justifyContent: 'center' },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: BADGE / 2,
    borderColor: palette.pathsGoalTitle,
    backgroundColor: palette.pathsBg,
  },
  badgeMastered: { borderColor: MASTERED, backgroundColor: MASTERED },
  halo: {
    position: 'absolute',
    width: BADGE + 4,
    height: BADGE + 4,
    borderRadius: BADGE / 2 + 2,
    backgroundColor: '#F5C518',
    pointerEvents: 'none',
  },
  glow: { left: 38, right: 0, top: 12, bottom: 4, borderRadius: 16 },
  texts: { flex: 1, gap: 3 },
  kicker: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 11.5,
    letterSpacing: 1.4,
    color: palette.pathsGoalKicker,
  },
  kickerMastered: { color: MASTERED },
  title: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 17.5,
    lineHeight: 22,
    color: palette.pathsGoalTitle,
  },
  titleMastered: { color: palette.pathsTitle },
}));
