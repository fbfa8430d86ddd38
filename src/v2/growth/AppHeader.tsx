/*
 * Lays out the bar above the feed: brand, level with streak, and account button, or the level
 * group alone on a tablet. `AppHeader` keeps the props for the brand, the account and the layout,
 * and passes the rest on to `LevelGroup`. The open drawer sets which button reads as expanded, and
 * also gives the bar a transparent background over a gradient, which stays for a while after the
 * drawer is closed.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLevel } from '@/contexts/LevelContext';
import type { DrawerMode } from '@/contexts/ShellContext';
import { LARGEST_TEXT } from '@/defines';
import { useLingering } from '@/hooks/useLingering';
import { CrownLogo } from '@/theme/CrownLogo';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AccountButton } from './AccountButton';
import { DRAWER_CLOSE_DURATION } from './drawerTiming';
import { FireIcon } from './FireIcon';
import { StreakDrawerGradient } from './StreakDrawerGradient';
import { usePulse } from './usePulse';
import { WordmarkSweep } from './WordmarkSweep';

type Props = {
  /**
   * Shown only when the level context has a `state`; until then a dash stands in its place.
   */
  level: number;
  streak: number;
  onPressLevel: () => void;
  onPressStreak: () => void;
  /** Left out, the brand does nothing. */
  onPressBrand?: () => void;
  onPressAvatar: () => void;
  /**
   * Gets the whole height, top inset included. On a phone with an inset of 47 that is 47 + 7.5 +
   * 38 + 7.5 = 100.
   */
  onLayoutHeight?: (height: number) => void;
  /** A new value lets the account button pulse. */
  pulseKey?: unknown;
  /** A new value other than 0 lets the wordmark shine. */
  wordmarkSweepKey: number;
  /** The drawer that is open below it. */
  drawer?: DrawerMode;
};

type BrandProps = { sweepKey: number; isExpanded: boolean; onPress?: () => void };

/**
 * Its style lets it shrink when the bar is narrow, and the automatic margin on its right pushes
 * the level and the account button to the far edge.
 */
function Brand({ sweepKey, isExpanded, onPress }: BrandProps) {
  const styles = useStyles();
  const { palette, scheme } = useV2Theme();
  // Without `onPress` the role, the label and the expanded state are all `undefined` and the press
  // is disabled, so assistive technology isn't told of a button that does nothing.
  return (
    <Pressable
      role={onPress && 'button'}
      aria-label={onPress && 'KELO, show your score'}
      aria-expanded={onPress && isExpanded}
      disabled={!onPress}
      hitSlop={8}
      onPress={onPress}
      style={styles.brand}
    >
      <View style={styles.logo}>
        <View style={styles.tile}>
          <CrownLogo
            size={25}
            strokeWidth={72}
            variant="brand"
            color={scheme === 'dark' ? '#00ADEF' : '#fff'}
          />
        </View>
        <WordmarkSweep text="KELO" color={palette.wordmark} style={styles.wordmark} sweepKey={sweepKey} />
      </View>
    </Pressable>
  );
}

/**
 * These are the props that `AppHeader` doesn't take out for itself. One that is added to `Props`
 * and not taken out there travels along in `group` too.
 */
type GroupProps = Pick<Props, 'level' | 'streak' | 'onPressLevel' | 'onPressStreak' | 'drawer'>;

function LevelGroup({ level, streak, onPressLevel, onPressStreak, drawer }: GroupProps) {
  const styles = useStyles();
  const { state, pulseKey } = useLevel();
  // The key at mount is remembered so that only a later change counts. Mounted with 5, `usePulse`
  // gets `false`; when the key becomes 6, it gets 6. A switch between the phone and tablet layouts
  // mounts the group anew and takes a new first key.
  const [firstKey] = useState(pulseKey);
  const pulse = usePulse(pulseKey !== firstKey && pulseKey, 1.09, 180, 270);
  // Each half leaves out the `hitSlop` on its inner side, so the two touch areas don't overlap at
  // the divider.
  return (
    <Animated.View style={[styles.group, pulse]}>
      <Pressable
        role="button"
        aria-label={state ? `LVL ${level}` : 'LVL'}
        aria-expanded={drawer === 'growth'}
        hitSlop={{ top: 8, bottom: 8, left: 8 }}
        onPress={onPressLevel}
        style={styles.badge}
      >
        <Text maxFontSizeMultiplier={LARGEST_TEXT} style={styles.level}>
          LVL {state ? level : '–'}
        </Text>
      </Pressable>
      <View style={styles.divider} />
      <Pressable
        role="button"
        aria-label={`Daily streak: ${streak}`}
        aria-expanded={drawer === 'streak'}
        hitSlop={{ top: 8, bottom: 8, right: 8 }}
        onPress={onPressStreak}
        style={styles.streak}
      >
        <FireIcon size={20} />
        <Text maxFontSizeMultiplier={LARGEST_TEXT} style={styles.days}>
          {streak}
        </Text>
      </Pressable>
    </Animated.View>
  );
}

/** The bar above the home feed. */
export function AppHeader({
  onPressBrand,
  onPressAvatar,
  onLayoutHeight,
  pulseKey,
  wordmarkSweepKey,
  ...group
}: Props) {
  const styles = useStyles();
  const { scheme, isTablet, contentWidth } = useV2Theme();
  const { top } = useSafeAreaInsets();
  // While the drawer below closes, the header keeps its look.
  const hasDrawerLook = useLingering(!!group.drawer, DRAWER_CLOSE_DURATION);
  // `clear` comes last in the styles because it has to override the bar's background, or the
  // gradient would be hidden. The gradient is the first child, so the buttons are drawn over it.
  // `aria-expanded` follows `drawer` at once, while this look lingers.
  return (
    <View
      onLayout={({ nativeEvent }) => onLayoutHeight?.(nativeEvent.layout.height)}
      style={[styles.bar, { paddingTop: top + 7.5 }, hasDrawerLook && styles.clear]}
    >
      {hasDrawerLook && <StreakDrawerGradient isDark={scheme === 'dark'} width={contentWidth} />}
      {isTablet ? (
        // The sidebar has the brand and the account: only the level stands here, in the middle.
        <LevelGroup {...group} />
      ) : (
        <>
          <Brand sweepKey={wordmarkSweepKey} isExpanded={group.drawer === 'kelo'} onPress={onPressBrand} />
          <LevelGroup {...group} />
          <AccountButton pulseKey={pulseKey} onPress={onPressAvatar} />
        </>
      )}
    </View>
  );
}

const useStyles = themed(({ palette, scheme, isTablet, bucket }) => {
  const isDark = scheme === 'dark';
  // On a phone the compact sizes save 18 in width: 8 in the bar's two gaps, 2 between logo and
  // word, and 4 at each end of the level group.
  const isCompact = bucket === 'compact';
  // Shared by the level and the days. `days` sets its own `fontSize` after the spread; before it,
  // 13.5 would win.
  const text = { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13.5 };
  return {
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: isTablet ? 'center' : 'flex-start',
      gap: isCompact ? 8 : 12,
      paddingBottom: 7.5,
      paddingHorizontal: isTablet ? 32 : 21.5,
      backgroundColor: palette.appbarBg,
    },
    clear: { backgroundColor: 'transparent' },
    brand: { flexShrink: 1, marginRight: 'auto' },
    // Where there is no room for the word it wraps onto a second line, which is out of sight.
    logo: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: isCompact ? 8 : 10,
      height: 38,
      overflow: 'hidden',
    },
    tile: {
      width: 38,
      height: 38,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 11,
      backgroundColor: isDark ? palette.logoBg : '#00ADF1',
    },
    wordmark: { fontFamily: FONT_FAMILY_V2.display, fontSize: 19, letterSpacing: 0.4 },
    group: {
      height: 36,
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRadius: 18,
      borderColor: isDark ? 'rgba(46,166,240,0.3)' : 'rgba(31,162,240,0.28)',
      backgroundColor: isDark ? 'rgba(46,166,240,0.13)' : 'rgba(31,162,240,0.1)',
    },
    badge: { height: '100%', justifyContent: 'center', paddingLeft: isCompact ? 10 : 14, paddingRight: 10 },
    level: { ...text, letterSpacing: 0.3, color: isDark ? '#5BBDF8' : '#1774B0' },
    divider: {
      width: 1,
      height: 16,
      backgroundColor: isDark ? 'rgba(46,166,240,0.35)' : 'rgba(31,162,240,0.3)',
    },
    streak: {
      height: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 3,
      paddingLeft: 8,
      paddingRight: isCompact ? 9 : 13,
    },
    days: { ...text, fontSize: 14.5, color: '#E0A85A' },
  };
});
