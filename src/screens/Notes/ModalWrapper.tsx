import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { BlurView } from '@/device/blur/BlurView';
import { STATUS_BAR_HEIGHT } from '@/theme/layout';

/** A sheet over the blurred screen beneath it. A tap beside it closes. */
export const ModalWrapper = ({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) => (
  <View style={styles.frame}>
    <Pressable
      role="button"
      aria-label="Close"
      tabIndex={-1}
      onPress={onClose}
      style={StyleSheet.absoluteFill}
    />
    <View style={styles.sheet}>
      <BlurView tint="dark" intensity={60} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { flex: 1, paddingTop: STATUS_BAR_HEIGHT + 12, paddingHorizontal: 16 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    // Where the device can't blur what lies beneath, this ground keeps the sheet readable.
    backgroundColor: 'rgba(1, 14, 22, 0.82)',
  },
});
