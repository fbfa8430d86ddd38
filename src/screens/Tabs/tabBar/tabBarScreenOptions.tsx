/*
 * Builds the options of one tab from its route's name: the same name picks the icon and the label.
 * The navigator calls the icon and label functions with `focused`, which switches both between
 * their plain and selected looks.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';

import { UIView } from '@/components/frame/UIView';
import { COLORS } from '@/theme/colors';
import { TAB_BAR_ICON_SIZE } from '@/theme/layout';
import { font } from '@/theme/text';
import { TabIcon, type TabName } from './icons';

/**
 * Also read out by screen readers, so the text here is both seen and heard.
 */
const labels: Record<TabName, string> = {
  Home: 'For you',
  Library: 'Library',
  Experts: 'Experts',
  Journal: 'Journal',
  Network: 'Network',
};

/** The look of the older interface's tab bar, and how its tabs come and go. */
export const tabBarScreenOptions = ({
  route: { name },
}: {
  /**
   * The route's name has to be a key of the outlines and labels, since both are looked up without
   * a fallback.
   */
  route: { name: TabName };
}): BottomTabNavigationOptions => ({
  tabBarIcon: ({ focused }) => (
    <UIView flex={1} alignItems="center" justifyContent="center">
      <View style={styles.icon}>
        <TabIcon name={name} isSelected={focused} />
      </View>
    </UIView>
  ),
  // A function that returns its own `Text`, because a plain string could not change its font with
  // `focused`.
  tabBarLabel: ({ focused }) => (
    <Text style={focused ? styles.selectedLabel : styles.label}>{labels[name]}</Text>
  ),
  tabBarAccessibilityLabel: labels[name],
  tabBarLabelPosition: 'below-icon',
  tabBarStyle: { borderTopWidth: 0, backgroundColor: COLORS.blues.darker },
  headerShown: false,
  lazy: true,
});

const styles = StyleSheet.create({
  icon: { marginTop: 4, height: TAB_BAR_ICON_SIZE },
  label: { ...font.tabNavigation, textAlign: 'center', color: COLORS.white },
  selectedLabel: { ...font.tabNavigationBold, textAlign: 'center', color: COLORS.blue },
});
