import { Suspense, useCallback, type PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

/**
 * Stands around every screen of a stack (`screenLayout`): a covered screen takes no clicks, tabs or screen
 * reader, and a screen whose code is still on its way shows nothing instead of replacing what is around it.
 */
export function ScreenFrame({ children }: PropsWithChildren) {
  const covered = !useIsFocused();
  // In the browser a view is its page element, and only the element knows `inert`.
  const mark = useCallback(
    (view: View | null) => {
      if (Platform.OS === 'web') (view as HTMLElement | null)?.toggleAttribute('inert', covered);
    },
    [covered],
  );
  return (
    <View ref={mark} style={styles.frame}>
      <Suspense fallback={null}>{children}</Suspense>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
