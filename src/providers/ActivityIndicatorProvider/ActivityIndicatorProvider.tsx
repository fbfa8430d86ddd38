/*
 * Offers the screens below it two ways to show that something is loading. `isLoading` is one
 * shared switch that covers the content, makes it inert and closes the way back. `showWaiting` is
 * lighter: it leaves the content usable and counts its callers, so the sign stays until the last
 * has finished. The cover wins when both are on.
 */
import { useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { useNoWayBack } from '@/device/back';
import { Inert } from '@/device/inert/Inert';
import { COLORS } from '@/theme/colors';
import { WaitingSign } from './WaitingSign';

export function ActivityIndicatorProvider({ children }: PropsWithChildren) {
  const [isLoading, setIsLoading] = useState(false);
  const [waits, setWaits] = useState<object[]>([]);
  useNoWayBack(isLoading);

  function showWaiting() {
    // An empty object serves as a ticket, told apart by identity. With two waits open, ending one
    // leaves the other, and ending the same one twice removes nothing more.
    const wait = {};
    // Built on the previous list, so that several calls before the next render do not overwrite
    // each other.
    setWaits((all) => [...all, wait]);
    return () => setWaits((all) => all.filter((each) => each !== wait));
  }

  return (
    <ActivityIndicatorContext value={{ isLoading, setIsLoading, showWaiting }}>
      <Inert when={isLoading} style={styles.content}>
        {children}
      </Inert>
      {waits.length > 0 && !isLoading && <WaitingSign />}
      {isLoading && <ActivityIndicatorView />}
    </ActivityIndicatorContext>
  );
}

/**
 * Announced as an alert and marked as modal, so a screen reader stays on it while the content
 * beneath is inert.
 */
function ActivityIndicatorView() {
  return (
    <View
      accessible
      accessibilityViewIsModal
      role="alert"
      aria-label="Loading"
      style={[StyleSheet.absoluteFill, styles.cover]}
    >
      <View style={styles.box}>
        <ActivityIndicator size="large" color={COLORS.utility.whiteBackgroundActivityIndicatorColor} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  cover: {
    zIndex: 99999,
    elevation: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.utility.darkBlueTransparentBackground,
  },
  box: {
    padding: 8,
    borderRadius: 16,
    backgroundColor: COLORS.white,
    boxShadow: '0px 6px 4px rgba(0, 0, 0, 0.15)',
  },
});
