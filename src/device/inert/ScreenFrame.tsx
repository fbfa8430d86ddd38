import { use, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { NavigationContext, useIsFocused } from '@react-navigation/native';

import { LateScreen } from '@/device/waiting/LateScreen';
import { Inert } from './Inert';

/**
 * Stands around every screen of a stack (`screenLayout`). While another screen covers this one, it takes no clicks,
 * focus or screen reader. While its code is still being loaded, only this frame shows that. The outermost screen is the
 * page's main landmark.
 */
export function ScreenFrame({ role, children }: PropsWithChildren<{ role?: 'main' }>) {
  const navigation = use(NavigationContext);
  const back = navigation?.canGoBack() ? () => navigation.goBack() : undefined;
  return (
    <Inert role={role} when={!useIsFocused()} style={styles.frame}>
      <LateScreen onBack={back}>{children}</LateScreen>
    </Inert>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
