/*
 * Draws a screen's classic header, handing the same header props on whole to the buttons with or
 * without a title.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { HeaderButtons } from './HeaderButtons';
import type { HeaderProps } from './headerSlots';
import { HeaderTitle } from './HeaderTitle';

/** A bar with a centred title; without a title, buttons that float over the screen. */
export function NavigationHeader(header: HeaderProps) {
  const { title, TitleIcon, navBackgroundColor = COLORS.blues.darker } = header;
  // An empty title counts as none, and `navBackgroundColor` has no effect then.
  if (!title) return <HeaderButtons {...header} />;
  return (
    <View style={[styles.bar, { backgroundColor: navBackgroundColor }]}>
      <HeaderTitle title={title} TitleIcon={TitleIcon} />
      <HeaderButtons {...header} />
    </View>
  );
}

/**
 * The height includes the status bar and the top padding takes it off again, so the title is
 * centred in the part below it.
 */
const styles = StyleSheet.create({
  bar: {
    zIndex: 2,
    justifyContent: 'center',
    height: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE,
    paddingTop: STATUS_BAR_HEIGHT,
  },
});
