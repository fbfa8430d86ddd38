/*
 * Draws the shell's tabs in one of two forms: a floating bar at the bottom, or a rail at the right
 * when the theme asks for `sideRail`. Both share the same tab elements, backdrop and border, and
 * differ in layout and sizes. A press notes which icon is to draw itself and reports the index;
 * which tab is active is decided outside. Only the floating bar comes with a shade for the page
 * around it and a `MessageFoot`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BlurView } from '@/device/blur/BlurView';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { SIDE_RAIL } from '@/theme/sizeClasses';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { SelfDrawingTabIcon } from './SelfDrawingTabIcon';
import { TabBarShade } from './TabBarShade';
import { TAB_ICONS_V2 } from './tabIcons';
import { TAB } from './tabs';

/** Between the floating bar and the bottom of the shell. What runs under the bar ends `tabbarH` and this above it. */
export const FLOATING_GAP = 20;
/**
 * Used for the bar's own position and for the shade around it. The two must agree, or the shade's
 * opening no longer lies on the bar.
 */
const BAR_SIDE = 12;
/**
 * Shared with the shade for the same reason: it rounds its opening by this, less the border.
 */
const CORNER = 32;

type Props = { activeIndex: number; onChange: (index: number) => void };

export function TabBar({ activeIndex, onChange }: Props) {
  const { palette, scheme, sideRail, tokens } = useV2Theme();
  // Added to the rail's distance from the edge, so that a cutout at the right of a landscape
  // screen doesn't cover it.
  const { right } = useSafeAreaInsets();
  // Only a press draws an icon: when the shell moves to a tab by itself, the highlight moves alone.
  const [drawIndex, setDrawIndex] = useState(activeIndex);

  const tabs = TAB_ICONS_V2.map((icon, index) => {
    // The active tab gets a pill behind its icon. That is positioned absolutely, so it comes and
    // goes without moving icon or label.
    const active = index === activeIndex;
    const color = active ? COLORS_V2.blue : palette.tabInactive;
    return (
      <Pressable
        key={icon.label}
        role="tab"
        aria-selected={active}
        aria-label={icon.label}
        style={sideRail ? styles.railTab : styles.tab}
        onPress={() => {
          // A press on the tab that drew last leaves this as it is, so the icon isn't drawn again.
          setDrawIndex(index);
          onChange(index);
        }}
      >
        {active && <View style={[styles.pill, sideRail ? styles.railPill : styles.barPill]} />}
        <SelfDrawingTabIcon
          icon={icon}
          size={sideRail ? 24 : 26}
          color={color}
          playDraw={index === drawIndex}
        />
        <Text
          numberOfLines={1}
          style={[styles.label, sideRail && styles.railLabel, { color }, active && styles.activeLabel]}
        >
          {icon.label}
        </Text>
      </Pressable>
    );
  });

  // First in the panel, so that it lies beneath the tabs: the blur, then the palette's tint over
  // it. The panel's `overflow: 'hidden'` cuts both to its round corners.
  const backdrop = (
    <>
      <BlurView intensity={60} tint={scheme === 'dark' ? 'dark' : 'light'} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={palette.tabbarBg} style={[StyleSheet.absoluteFill, styles.untouchable]} />
    </>
  );
  const border = { borderColor: palette.tabbarBorder };

  // The column takes the full height only to centre the rail. With `box-none` it takes no presses
  // itself, so the page above and below the rail can still be used.
  if (sideRail)
    return (
      <View style={[styles.railColumn, { right: SIDE_RAIL.edge + right }]}>
        <View role="tablist" style={[styles.panel, styles.rail, border]}>
          {backdrop}
          {tabs}
        </View>
      </View>
    );
  // The shade comes before the bar and so lies beneath it. Its colour has to match the page it
  // fades: the feed has a different ground from the other tabs. `MessageFoot` gets the distance
  // from the shell's bottom to the bar's top: with a `tabbarH` of 70 that is 90.
  return (
    <>
      <TabBarShade
        color={activeIndex === TAB.forYou ? palette.screenBg : palette.networkBg}
        barHeight={tokens.tabbarH}
        side={BAR_SIDE}
        bottom={FLOATING_GAP}
        corner={CORNER}
      />
      <View role="tablist" style={[styles.panel, styles.bar, border, { height: tokens.tabbarH }]}>
        {backdrop}
        {tabs}
        <MessageFoot height={FLOATING_GAP + tokens.tabbarH} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  panel: { borderWidth: 1, borderRadius: CORNER, overflow: 'hidden' },
  bar: {
    position: 'absolute',
    left: BAR_SIDE,
    right: BAR_SIDE,
    bottom: FLOATING_GAP,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingVertical: 9,
    borderRadius: 20,
  },
  pill: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: 'rgba(31,162,240,0.14)',
    backgroundColor: 'rgba(31,162,240,0.14)',
  },
  barPill: { top: 4, bottom: 4, left: 7, right: 7, borderRadius: 19 },
  railPill: { top: 0, bottom: 0, left: 0, right: 0, borderRadius: 24 },
  label: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 11, letterSpacing: -0.1 },
  activeLabel: { fontFamily: FONT_FAMILY_V2.bold },
  untouchable: { pointerEvents: 'none' },
  railColumn: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: SIDE_RAIL.width,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  rail: { gap: 4, paddingVertical: 8, paddingHorizontal: 5 },
  railTab: { alignItems: 'center', gap: 4, paddingTop: 10, paddingBottom: 8, borderRadius: 24 },
  railLabel: { fontSize: 10 },
});
