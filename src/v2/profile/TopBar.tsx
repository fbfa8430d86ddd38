/*
 * Draws a bar with the way back at the left, a heading in the middle and an optional action at the
 * right. Its height grows by the safe area at the top, and the same amount is added as padding, so
 * the content keeps its own height. Other view props go to the outer view.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { BackIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Without what the system keeps at the top. */
export const TOP_BAR_HEIGHT = 56;

type Props = ViewProps & {
  title: string;
  /**
   * False makes the title transparent but keeps its place, so the layout doesn't move when it
   * appears.
   */
  isTitleShown?: boolean;
  onBack: () => void;
  /** At the right, opposite the way back. */
  action?: ReactNode;
};

/** The head of the profile's pages. */
export function TopBar({ title, isTitleShown = true, onBack, action, children, style, ...view }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // With an inset of 47 the bar is 103 high, and 56 remain below the padding.
  const { top } = useSafeAreaInsets();
  // The caller's style comes last and can override the height or padding. The children are drawn
  // before the button and title, so a background laid over the whole bar stays behind them.
  return (
    <View {...view} style={[styles.bar, { height: TOP_BAR_HEIGHT + top, paddingTop: top }, style]}>
      {children}
      <View style={styles.side}>
        <Pressable
          role="button"
          aria-label="Back"
          hitSlop={8}
          onPress={onBack}
          style={({ pressed }) => [styles.back, pressed && styles.pressed]}
        >
          <BackIcon color={palette.profileBackIcon} />
        </Pressable>
      </View>
      <Text
        role="heading"
        aria-level={1}
        numberOfLines={1}
        style={[styles.title, !isTitleShown && styles.unseen]}
      >
        {title}
      </Text>
      <View style={[styles.side, styles.end]}>{action}</View>
    </View>
  );
}

/**
 * Both sides are at least 56 wide, which keeps the title centred as long as the action is no wider
 * than that.
 */
const useStyles = themed(({ palette }) => ({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  side: { minWidth: 56, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  back: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: palette.profileBackBg,
  },
  pressed: { opacity: 0.6 },
  title: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 17,
    textAlign: 'center',
    color: palette.profileTopTitle,
  },
  unseen: { opacity: 0 },
}));
