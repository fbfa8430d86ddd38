import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { announce } from '@/device/announce';
import { FilledText } from '@/device/text/FilledText';
import { useStore } from '@/utils/createStore';
import { useSlice } from '../store/createSlice';
import { store } from '../store/store';
import { FONTS } from '../theme/fonts';
import { foot } from './foot';
import { KitIcon } from './KitIcon';

const SHOWN_MS = 3000;
/** Progress is hidden by whoever showed it. If that never happens, it goes after this time. */
const SHOWN_LOADING_MS = 7000;

/** Messages lie above the bars that the application has at the foot of the screen. */
const BOTTOM = 72;
const GAP = 12;

/** The network's messages: `store.ui.showToastMessage({ toastMessage, isSuccessToast: true })`. Stands once. */
export function Toast() {
  const ui = useSlice(store.ui, (state) => state);
  const isLoading = !!ui.isLoadingToast;
  const bottom = Math.max(useStore(foot, ({ height }) => height) + GAP, BOTTOM);

  // Each message has its full time, also one with the same words as the message before it.
  useEffect(() => {
    if (!ui.showToastMessage) return undefined;
    announce(ui.toastMessage ?? '');
    const timer = setTimeout(store.ui.hideToastMessage, ui.isLoadingToast ? SHOWN_LOADING_MS : SHOWN_MS);
    return () => clearTimeout(timer);
  }, [ui]);

  // A message that was shown here must not appear again when the network is opened the next time.
  useEffect(
    () => () => {
      if (!store.ui.get().isLoadingToast) store.ui.hideToastMessage();
    },
    [],
  );

  return (
    // The area is always there: screen readers only read what appears in an area that they know.
    <View role="status" aria-live="polite" style={[styles.area, { bottom }]}>
      {ui.showToastMessage && (
        <View style={styles.bar}>
          {isLoading ? (
            <ActivityIndicator size="small" color="lightblue" style={styles.spinner} />
          ) : (
            <KitIcon name={ui.isSuccessToast ? 'toastSuccess' : 'toastIcon'} width={24} height={24} />
          )}
          <FilledText style={styles.text}>{ui.toastMessage}</FilledText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', alignSelf: 'center', width: '90%', pointerEvents: 'none' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderRadius: 16,
    backgroundColor: '#292b32',
  },
  spinner: { marginRight: 5 },
  text: { flex: 1, marginLeft: 4, fontFamily: FONTS.regular, fontSize: 15, lineHeight: 24, color: '#ffffff' },
});
