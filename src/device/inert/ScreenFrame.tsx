import { Suspense, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { WaitingMark } from '@/device/waiting/WaitingMark';
import { Inert } from './Inert';

/**
 * Stands around every screen of a stack (`screenLayout`): a covered screen takes no clicks, tabs or screen
 * reader, and a screen whose code is still on its way shows a mark instead of replacing what is around it. The outermost
 * screen is the page's main landmark.
 */
export function ScreenFrame({ role, children }: PropsWithChildren<{ role?: 'main' }>) {
  return (
    <Inert role={role} when={!useIsFocused()} style={styles.frame}>
      <Suspense fallback={<WaitingMark />}>{children}</Suspense>
    </Inert>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
