/*
 * Draws the column from the props it is given and reports presses through callbacks; it opens
 * nothing by itself. The highlight follows `activeIndex` from outside, while the index of the icon
 * that draws itself is state kept here and set by a press. The member's name comes from
 * `ProfileContext`, and the colours come partly from the theme's palette and partly from a table
 * for each scheme.
 */
import { use, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Path } from 'react-native-svg';

import { ProfileContext } from '@/contexts/ProfileContext';
import { CrownLogo } from '@/theme/CrownLogo';
import { Drawing, lineIcon, type IconProps } from '@/theme/icons/Drawing';
import { BookmarkIcon } from '@/theme/icons/LineIcons';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { SelfDrawingTabIcon } from './SelfDrawingTabIcon';
import { TAB_ICONS_V2 } from './tabIcons';

/**
 * These keys go out through `onPressShortcut`. `ShellSidebar` maps each to a target in the
 * profile, so a new key needs a target there and a row in `shortcuts`.
 */
export type SidebarShortcut = 'downloads' | 'bookmarks' | 'notes';

type Props = {
  width: number;
  /**
   * A position in `TAB_ICONS_V2`. A number that matches none, such as -1, leaves every tab without
   * a highlight.
   */
  activeIndex: number;
  onChange: (index: number) => void;
  onPressShortcut: (key: SidebarShortcut) => void;
  onPressProfile: () => void;
};

/**
 * Colours that only this column uses, by scheme. Both schemes need the same keys, since `look` is
 * read without checks. `as const` keeps each `background` a tuple of three, one colour for each of
 * the gradient's three `locations`. The last two colours are equal, so the gradient ends at 0.55
 * and the rest is plain.
 */
const looks = {
  dark: {
    shortcut: '#8097AB',
    edge: 'rgba(255,255,255,0.07)',
    background: ['#0E1C2C', '#0A1420', '#0A1420'],
    separator: 'rgba(255,255,255,0.08)',
    profileBorder: 'rgba(255,255,255,0.07)',
    profileFill: 'rgba(255,255,255,0.03)',
    name: '#C9D6E2',
  },
  light: {
    shortcut: '#5F7488',
    edge: 'rgba(14,26,40,0.08)',
    background: ['#FBFCFE', '#F3F6FA', '#F3F6FA'],
    separator: 'rgba(14,26,40,0.1)',
    profileBorder: 'rgba(14,26,40,0.1)',
    profileFill: '#FFFFFF',
    name: '#3C5064',
  },
} as const;

const DownloadIcon = lineIcon(
  'M12 3V15M12 15L16.5 10.5M12 15L7.5 10.5M4.5 17V19A1.5 1.5 0 0 0 6 20.5H18A1.5 1.5 0 0 0 19.5 19V17',
  20,
  1.7,
);

/**
 * Two sheets, the one behind at half opacity. The caller's `color` reaches both through the stroke
 * of `Drawing`.
 */
function NotesIcon({ size = 20, color }: IconProps) {
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.6} strokeLinejoin="round">
      <Path d="M6 4H13A2 2 0 0 1 15 6V17A2 2 0 0 1 13 19H6A2 2 0 0 1 4 17V6A2 2 0 0 1 6 4ZM8 8H11M8 11H11" />
      <Path d="M9 4.5H16A1.5 1.5 0 0 1 17.5 6V18.5A1.5 1.5 0 0 1 16 20H9" opacity={0.5} />
    </Drawing>
  );
}

/**
 * Shown in this order. `as const` keeps the keys as literals, which `onPressShortcut` requires; as
 * plain strings they would not fit its type.
 */
const shortcuts = [
  { key: 'downloads', label: 'My Downloads', Icon: DownloadIcon },
  { key: 'bookmarks', label: 'My Bookmarks', Icon: BookmarkIcon },
  { key: 'notes', label: 'My Notes', Icon: NotesIcon },
] as const;

const PersonIcon = lineIcon(
  'M15.3 8.5a3.3 3.3 0 1 1-6.6 0 3.3 3.3 0 0 1 6.6 0ZM6 19a6 6 0 0 1 12 0',
  18,
  1.7,
);

/** The tablet's column at the left: the tabs, shortcuts into the profile area, and the member. */
export function Sidebar({ width, activeIndex, onChange, onPressShortcut, onPressProfile }: Props) {
  const { palette, scheme } = useV2Theme();
  // Added to the column's own padding, so that logo and profile stay clear of the system's areas
  // while the background still runs behind them. A top inset of 24 gives a padding of 46.
  const { top, bottom } = useSafeAreaInsets();
  const { currentProfile } = use(ProfileContext);
  // Starts with the tab active at mount, so that icon draws itself once then. Later only a press
  // changes it: a tab selected from elsewhere moves the highlight and draws nothing. A second
  // press on the same tab leaves the value as it is, so its icon is not drawn again.
  const [drawIndex, setDrawIndex] = useState(activeIndex);
  const look = looks[scheme];
  // A missing profile or half of a name counts as empty, and `trim` takes away the space that is
  // left over. With neither half the result is empty, and the profile button shows 'Your account'.
  const fullName = `${currentProfile?.firstName ?? ''} ${currentProfile?.lastName ?? ''}`.trim();

  return (
    <View
      style={[
        styles.column,
        { width, paddingTop: top + 22, paddingBottom: bottom + 18, borderColor: look.edge },
      ]}
    >
      <LinearGradient colors={look.background} locations={[0, 0.55, 1]} style={styles.backdrop} />
      <View style={styles.head}>
        <View style={[styles.logoTile, { backgroundColor: palette.logoBg }]}>
          <CrownLogo size={25} color={palette.logoIcon} strokeWidth={45} />
        </View>
        <Text style={[styles.wordmark, { color: palette.wordmark }]}>KELO</Text>
      </View>

      <View role="tablist" style={styles.tabs}>
        {TAB_ICONS_V2.map((icon, index) => {
          // Sets the colour, the tab's background, the bolder label and `aria-selected` alike, so
          // what is seen and what is read aloud agree.
          const active = index === activeIndex;
          const color = active ? COLORS_V2.blue : palette.tabInactive;
          return (
            <Pressable
              key={icon.label}
              role="tab"
              aria-selected={active}
              style={[styles.tab, active && styles.activeTab]}
              onPress={() => {
                // Set from the press and not derived from `activeIndex`, which also changes
                // without one.
                setDrawIndex(index);
                onChange(index);
              }}
            >
              <SelfDrawingTabIcon icon={icon} size={22} color={color} playDraw={index === drawIndex} />
              <Text style={[styles.tabLabel, { color }, active && styles.activeLabel]}>{icon.label}</Text>
            </Pressable>
          );
        })}
      </View>

      <View style={[styles.separator, { backgroundColor: look.separator }]} />
      {shortcuts.map(({ key, label, Icon }) => (
        <Pressable key={key} role="button" style={styles.shortcut} onPress={() => onPressShortcut(key)}>
          <Icon size={20} color={look.shortcut} />
          <Text style={[styles.shortcutLabel, { color: look.shortcut }]}>{label}</Text>
        </Pressable>
      ))}

      <Pressable
        role="button"
        aria-label="View profile"
        style={[styles.profile, { borderColor: look.profileBorder, backgroundColor: look.profileFill }]}
        onPress={onPressProfile}
      >
        <View style={[styles.avatar, { backgroundColor: palette.avatarBg }]}>
          <PersonIcon color={palette.avatarIconStroke} />
        </View>
        <View style={styles.member}>
          <Text numberOfLines={1} style={[styles.name, { color: look.name }]}>
            {fullName || 'Your account'}
          </Text>
          <Text style={styles.viewProfile}>View profile</Text>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * `marginTop: 'auto'` on the separator takes up the free height and so pushes the shortcuts and
 * the profile to the bottom. Each tab carries a transparent border of the same width as the active
 * one's, so a tab doesn't change size when it is selected. The backdrop lies behind everything and
 * takes no presses.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: 16, gap: 3, borderRightWidth: 1, overflow: 'hidden' },
  backdrop: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, pointerEvents: 'none' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 11,
    paddingTop: 6,
    paddingHorizontal: 8,
    paddingBottom: 24,
  },
  logoTile: { width: 37, height: 37, borderRadius: 10.5, alignItems: 'center', justifyContent: 'center' },
  wordmark: { fontFamily: FONT_FAMILY_V2.display, fontSize: 22, letterSpacing: 0.5 },
  tabs: { gap: 3 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 13,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  activeTab: { backgroundColor: 'rgba(31,162,240,0.14)', borderColor: 'rgba(31,162,240,0.14)' },
  tabLabel: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 15 },
  activeLabel: { fontFamily: FONT_FAMILY_V2.bold },
  separator: { height: 1, marginTop: 'auto', marginHorizontal: 14, marginBottom: 7 },
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 11,
    paddingHorizontal: 14,
    borderRadius: 14,
  },
  shortcutLabel: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 14 },
  profile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 9,
    padding: 12,
    borderWidth: 1,
    borderRadius: 16,
  },
  avatar: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
  member: { flex: 1 },
  name: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14 },
  viewProfile: { marginTop: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 11.5, color: '#6D8095' },
});
