import { Platform, StyleSheet, View } from 'react-native';
import { BlurView } from 'expo-blur';

import type { BlurredComponent } from './types';

const INTENSITY = 18;

// On Android a blur is drawn anew at each step of a scrolling list, which is too slow: the text is only dimmed there.
const hasBlur = Platform.OS === 'ios';

export const Blurred: BlurredComponent = ({ tint, children }) => (
  <View>
    {children}
    {hasBlur && <BlurView intensity={INTENSITY} tint={tint} style={styles.over} />}
  </View>
);

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
