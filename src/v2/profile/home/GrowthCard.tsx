/*
 * Shows the member's weekly and all-time totals in one card, as two blocks of three figures.
 * GrowthCard picks the totals from the progress, and GrowthBlock has growthFigures turn them into
 * what is displayed.
 */
import { Text, View } from 'react-native';

import type { ProfileProgress, ProgressTotals } from '@/api/profileProgress/types';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useCardStyles } from './cardStyles';
import { growthFigures } from './figures';

/**
 * Progress may still be missing; the blocks are drawn all the same and pass undefined totals on to
 * growthFigures.
 */
export function GrowthCard({ progress }: { progress?: ProfileProgress }) {
  const styles = useStyles();
  const cards = useCardStyles();
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={cards.heading}>
        Growth
      </Text>
      <View style={cards.card}>
        <GrowthBlock label="Weekly" totals={progress?.weekly} />
        <View style={styles.divider} />
        <GrowthBlock label="All-time" totals={progress?.allTime} isInHours />
      </View>
    </View>
  );
}

/**
 * isInHours is set for the all-time block only; left out, it counts as false.
 */
type BlockProps = { label: string; totals?: ProgressTotals; isInHours?: boolean };

function GrowthBlock({ label, totals, isInHours = false }: BlockProps) {
  const styles = useStyles();
  // Missing totals are left to growthFigures, so this block needs no empty state of its own.
  const { sessions, time, contributions } = growthFigures(totals, isInHours);
  // The name is also the React key, so the three must differ. Each colour is a style of its own,
  // laid over the value style.
  const figures = [
    { value: sessions, name: 'sessions', color: styles.sessions },
    { value: time, name: 'Time invested', color: styles.time },
    { value: contributions, name: 'contributions', color: styles.contributions },
  ];
  return (
    <View style={styles.block}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.figures}>
        {figures.map(({ value, name, color }) => (
          <View key={name} style={styles.figure}>
            <Text style={[styles.value, color]}>{value}</Text>
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The three figure colours are picked by scheme here, while the other colours come from the
 * palette. They come later in the style array than value, so they replace its profileGrN.
 */
const useStyles = themed(({ palette, scheme }) => {
  const isDark = scheme === 'dark';
  return {
    section: { gap: 12 },
    block: { gap: 12, paddingVertical: 16, paddingHorizontal: 18 },
    divider: { height: 1, backgroundColor: palette.profileGrDivider },
    label: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: 11.5,
      letterSpacing: 1,
      textTransform: 'uppercase',
      color: palette.profileGrLabel,
    },
    figures: { flexDirection: 'row', gap: 8 },
    figure: { flex: 1, gap: 2 },
    value: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 25, color: palette.profileGrN },
    sessions: { color: isDark ? '#5BBDF8' : '#1774B0' },
    time: { color: isDark ? '#3DD68C' : '#13804C' },
    contributions: { color: isDark ? '#E0A85A' : '#96621A' },
    name: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 12.5, color: palette.profileGrL },
  };
});
