import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BlurView } from '@/device/blur/BlurView';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BackButton } from './BackButton';

/** Without what the system keeps at the top. */
export const TOP_BAR_HEIGHT = 56;

type Props = {
  title: string;
  onBack: () => void;
  /** At the right, opposite the way back. */
  action?: ReactNode;
  /** Without a ground there is only the way back, and what lies beneath can be pressed. */
  ground: 'page' | 'glass' | 'none';
  /** The free space at both sides. */
  side?: number;
  style?: StyleProp<ViewStyle>;
};

/** The head of a page, with its title in the middle. Pages have it from `PageFrame`. */
export function TopBar({ title, onBack, action, ground, side = 20, style }: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={[styles.bar, { height: TOP_BAR_HEIGHT + top, paddingTop: top, paddingHorizontal: side }, style]}
    >
      {ground === 'glass' && (
        <BlurView intensity={60} tint={scheme} style={[StyleSheet.absoluteFill, styles.glass]} />
      )}
      <View style={styles.side}>
        <BackButton onPress={onBack} />
      </View>
      <Text
        role="heading"
        aria-level={1}
        numberOfLines={1}
        style={[styles.title, ground === 'none' && styles.unseen]}
      >
        {title}
      </Text>
      <View style={[styles.side, styles.end]}>{action}</View>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  bar: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  glass: { backgroundColor: palette.profileTopbarBg },
  side: { minWidth: 56, alignItems: 'flex-start', pointerEvents: 'box-none' },
  end: { alignItems: 'flex-end' },
  title: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 17,
    textAlign: 'center',
    color: palette.profileTopTitle,
  },
  unseen: { opacity: 0, pointerEvents: 'none' },
}));
