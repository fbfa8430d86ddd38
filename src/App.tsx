import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { GestureRoot } from '@/device/gestures/GestureRoot';
import { keepPage } from '@/device/keptPage';
import { NavigationComponent } from '@/NavigationComponent';
import { prepare, type StartUp } from '@/startUp';

SplashScreen.preventAutoHideAsync().catch(() => {});

export function App() {
  const [startUp, setStartUp] = useState<StartUp>();

  useEffect(() => {
    prepare().then(setStartUp);
    keepPage();
  }, []);

  if (!startUp) return null;
  return (
    <SafeAreaProvider>
      <GestureRoot>
        <View style={styles.frame} onLayout={() => SplashScreen.hide()}>
          <StatusBar style="light" />
          <NavigationComponent {...startUp} />
        </View>
      </GestureRoot>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
