import { Suspense, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { Inert } from './Inert';

/**
 * Stands around every screen of a stack (`screenLayout`): a covered screen takes no clicks, tabs or screen
 * reader, and a screen whose code is still on its way shows nothing instead of replacing what is around it.
 */
export function ScreenFrame({ children }: PropsWithChildren) {
  return (
    <Inert when={!useIsFocused()} style={styles.frame}>
      <Suspense fallback={null}>{children}</Suspense>
    </Inert>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
