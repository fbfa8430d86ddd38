import { StyleSheet, Text, View } from 'react-native';

import type { Toasts } from './createToasts';
import { AppStyles } from '@/theme/styles';
import { useStore } from '@/utils/createStore';

export function ToastHost({ toasts }: { toasts: Toasts }) {
  const list = useStore(toasts.toasts, (state) => state.list);
  return (
    // The area is always there: screen readers only read what appears in an area that they know.
    <View role="status" aria-live="polite" style={[StyleSheet.absoluteFill, styles.area]}>
      {list.map(({ id, message }) => (
        <View key={id} style={styles.place}>
          <View style={AppStyles.toastContainerStyle}>
            <Text style={AppStyles.toastTextStyle}>{message}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { pointerEvents: 'none', zIndex: 100000 },
  place: { position: 'absolute', bottom: 64, left: 0, right: 0, alignItems: 'center' },
});
