/*
 * Puts a drawn icon and a title above whatever cards it is given. The kind picks both from one
 * table, and the title is a second level heading for screen readers. It draws the header even
 * without children, so the caller leaves out an empty group.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';

/**
 * The keys are also the type of the kind prop. The paths are drawn for a box of 20 by 20, the
 * viewBox below.
 */
const kinds = {
  reflection: { title: 'REFLECTION', path: 'M3 3h14v10h-8l-4 4v-4h-2z' },
  journal: { title: 'DAILY JOURNAL', path: 'M5 2.5h10v15h-10zM8 2.5v15M10.5 7h2M10.5 10h2' },
  notes: { title: 'NOTES', path: 'M4 2.5h12v15h-12zM7 7h6M7 10h6M7 13h4' },
};

/** The cards of one kind under their name. */
export const CardGroup = ({ kind, children }: PropsWithChildren<{ kind: keyof typeof kinds }>) => (
  <View style={styles.group}>
    <View style={styles.header}>
      <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
        <Path d={kinds[kind].path} stroke={COLORS.blue} strokeWidth={1.6} strokeLinejoin="round" />
      </Svg>
      <Text role="heading" aria-level={2} style={styles.title}>
        {kinds[kind].title}
      </Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  group: { gap: 12, marginHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...AppStylesCSS.font.smallBold, letterSpacing: 1, color: COLORS.blue },
});
