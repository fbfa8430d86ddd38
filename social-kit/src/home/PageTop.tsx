/*
 * Fills the screen with the theme's background and pads it by the top safe area inset, so that its
 * children start below the status bar or a notch while the background reaches behind it.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { themed } from '../theme/themed';

/** A page without a header of the navigator. */
export function PageTop({ testID, children }: PropsWithChildren<{ testID?: string }>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  return (
    <View testID={testID} style={[styles.page, { paddingTop: top }]}>
      {children}
    </View>
  );
}

const useStyles = themed((colors) => ({ page: { flex: 1, backgroundColor: colors.background } }));
