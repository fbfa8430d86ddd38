import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { FilledText } from '@/device/text/FilledText';
import { AppStyles } from '@/theme/styles';
import { useStore } from '@/utils/createStore';
import type { Toasts } from './createToasts';

/** Where a message stands when nothing else is at the lower edge. */
const LOWEST = 64;
const GAP = 12;

/** Draws every message, over whatever screen is open. */
export function ToastHost({ toasts }: { toasts: Toasts }) {
  const { list, look, foot } = useStore(toasts.toasts, (state) => state);
  const { keepFree } = toasts.value;

  useEffect(() => {
    let release = () => {};
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
        release();
        release = keepFree(endCoordinates.height);
      }),
      Keyboard.addListener('keyboardDidHide', () => release()),
    ];
    return () => {
      release();
      subscriptions.forEach((subscription) => subscription.remove());
    };
  }, [keepFree]);

  return (
    // This view is always there, also without a message: screen readers only read out what appears in an area that they
    // know.
    <View role="status" aria-live="polite" style={[StyleSheet.absoluteFill, styles.area]}>
      {list.map(({ id, message }) => (
        <View key={id} style={[styles.place, { bottom: Math.max(LOWEST, foot + GAP) }]}>
          {look ? (
            <look.Message text={message} />
          ) : (
            <View style={AppStyles.toastContainerStyle}>
              <FilledText style={AppStyles.toastTextStyle}>{message}</FilledText>
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { pointerEvents: 'none', zIndex: 100000 },
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
