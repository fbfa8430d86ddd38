import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { asLoading } from '@/utils/asLoading';

/** An answer that is there sooner shows no sign. */
const AFTER_MS = 150;

/** Something is on its way. It lies over the screen and takes no touches. */
export function WaitingSign() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    isLate && (
      <View style={styles.over}>
        <View {...asLoading()} style={styles.sign}>
          <ActivityIndicator size="large" color={COLORS.white} />
        </View>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  over: {
    ...StyleSheet.absoluteFill,
    zIndex: 99999,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  sign: { padding: 16, borderRadius: 34, backgroundColor: 'rgba(1, 14, 22, 0.9)' },
});
