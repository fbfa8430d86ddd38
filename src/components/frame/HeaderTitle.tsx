/*
 * Draws a header's title as one centred line, with an optional icon before it, and marks it as a
 * level-one heading.
 */
import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { NAV_BUTTON_FULL_WIDTH } from '@/theme/layout';
import { font } from '@/theme/text';
import type { HeaderProps } from './headerSlots';

/** Centred between the buttons, whether or not there are any. */
export const HeaderTitle = ({ title, TitleIcon }: Pick<HeaderProps, 'title' | 'TitleIcon'>) => (
  <View style={styles.area}>
    {TitleIcon && <TitleIcon />}
    <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </View>
);

/**
 * The side padding of one full button width holds the title clear of both ends, and `flexShrink`
 * lets a long one be cut there when it shares the row with an icon.
 */
const styles = StyleSheet.create({
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: NAV_BUTTON_FULL_WIDTH,
  },
  title: { ...font.h3, flexShrink: 1, textAlign: 'center', color: COLORS.white },
});
