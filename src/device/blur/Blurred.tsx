import { Platform, StyleSheet, View } from 'react-native';
import { BlurView } from 'expo-blur';

import type { BlurredComponent } from './types';

const INTENSITY = 18;

// Android draws each blur anew with every step of a list: there the dimmed text has to do.
const hasBlur = Platform.OS === 'ios';

export const Blurred: BlurredComponent = ({ tint, children }) => (
  <View>
    {children}
    {hasBlur && <BlurView intensity={INTENSITY} tint={tint} style={styles.over} />}
  </View>
);

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
