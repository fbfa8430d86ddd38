/*
 * Draws a row of pills that scrolls sideways, one for each tab name, with the active one filled.
 * It holds no state: the parent passes the active name and gets the pressed one back. Window width
 * only switches to tighter padding and a smaller label.
 */
import { memo } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { NARROW } from './narrow';

/**
 * A name is label, React key and identity at once, so the names must differ from each other. Two
 * equal ones would share a key and light up together.
 */
type Props = { tabNames: readonly string[]; activeTab: string; onTabChange: (tab: string) => void };

/** The pages of the network's home. */
export const CustomSocialTab = memo(function CustomSocialTab({ tabNames, activeTab, onTabChange }: Props) {
  const styles = useStyles();
  // The hook renders the tabs again when the window changes its size, so a rotation can switch
  // between the two layouts.
  const isNarrow = useWindowDimensions().width <= NARROW;
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.tabs}
      contentContainerStyle={[styles.content, isNarrow && styles.narrowContent]}
    >
      {tabNames.map((name) => {
        const isActive = name === activeTab;
        return (
          <Pressable
            key={name}
            role="tab"
            aria-selected={isActive}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onTabChange(name)}
            style={[styles.pill, isNarrow && styles.narrowPill, isActive && styles.active]}
          >
            <Text style={[styles.label, isNarrow && styles.narrowLabel, isActive && styles.activeLabel]}>
              {name}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
});

/**
 * `flexGrow: 0` keeps the ScrollView as high as its pills, as by default it grows into free space.
 * In the style arrays later entries win, so `active` replaces the border colour of `pill`.
 */
const useStyles = themed((colors) => ({
  tabs: { flexGrow: 0, backgroundColor: colors.background },
  content: { gap: 10, paddingVertical: 12, paddingHorizontal: 20 },
  narrowContent: { paddingHorizontal: 16 },
  pill: {
    paddingVertical: 9,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.baseShade3,
  },
  narrowPill: { paddingVertical: 8, paddingHorizontal: 16 },
  active: { borderColor: colors.primary, backgroundColor: colors.primary },
  label: { fontFamily: FONTS.semibold, fontSize: 15, lineHeight: 20, color: colors.baseShade1 },
  narrowLabel: { fontSize: 14 },
  activeLabel: { color: '#ffffff' },
}));
