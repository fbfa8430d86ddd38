/*
 * Lays out a title with an optional subtitle, each at most two lines long, and puts the children
 * after them in the same row. The title is announced as a heading of level 1. An empty subtitle is
 * treated like a missing one, and `!!` keeps the empty string itself from being rendered outside a
 * `Text`.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = PropsWithChildren<{ title: string; subtitle?: string }>;

/** The large title with which a page's list begins; its children stand at the right. */
export const AppTabsHeader = ({ title, subtitle, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <BalancedText role="heading" aria-level={1} numberOfLines={2} style={styles.title}>
        {title}
      </BalancedText>
      {!!subtitle && (
        <Text numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
    {children}
  </View>
);

/**
 * `flex: 1` gives the texts the width that the children leave, so a long title wraps instead of
 * pushing them out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  texts: { flex: 1, gap: 4 },
  title: { ...font.h2Bold, color: COLORS.white },
  subtitle: { ...font.paragraph, color: COLORS.white },
});
