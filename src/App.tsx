import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { startSendingCalls } from '@/api/unsentCalls';
import { DialogHost } from '@/device/dialogs/DialogHost';
import { GestureRoot } from '@/device/gestures/GestureRoot';
import { keepPage } from '@/device/keptPage';
import { AppErrorBoundary } from '@/providers/SentryProvider/AppErrorBoundary';
import { NavigationComponent } from '@/root/NavigationComponent';
import { prepare, readSession, type StartUp } from '@/root/startUp';
import { startSendingWrites } from '@/services/documents';
import { useV2ColorScheme } from '@/theme/colorScheme';

SplashScreen.preventAutoHideAsync().catch(() => {});

export function App() {
  // Null while the session is being read again.
  const [startUp, setStartUp] = useState<StartUp | null>();
  const scheme = useV2ColorScheme();

  useEffect(() => {
    void prepare().then(setStartUp);
    keepPage();
  }, []);

  const isPrepared = startUp !== undefined;
  useEffect(() => {
    if (!isPrepared) return undefined;
    // Not earlier: a write that an earlier run has left may be refused, and only the providers, which are there by now,
    // give its text back to the member.
    const releases = [startSendingWrites(), startSendingCalls()];
    return () => releases.forEach((release) => release());
  }, [isPrepared]);

  /** After a failure everything is built anew, and by then somebody else may be signed in than at the start. */
  function readSessionAgain() {
    setStartUp(null);
    void readSession().then((session) =>
      setStartUp({ ...session, initialRemoteConfig: startUp?.initialRemoteConfig }),
    );
  }

  if (startUp === undefined) return null;
  return (
    <SafeAreaProvider>
      <GestureRoot>
        <View style={styles.frame} onLayout={() => SplashScreen.hide()}>
          <StatusBar style="light" />
          <AppErrorBoundary area="root" onError={readSessionAgain}>
            {startUp && <NavigationComponent {...startUp} />}
          </AppErrorBoundary>
        </View>
        <DialogHost scheme={scheme} />
      </GestureRoot>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
