import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { useSlice } from '../store/createSlice';
import { store } from '../store/store';
import { FONTS } from '../theme/fonts';
import { KitIcon } from './KitIcon';

const SHOWN_MS = 3000;
/** Whoever shows progress takes it away; this is for one who didn't. */
const SHOWN_LOADING_MS = 7000;

/** The network's messages: `store.ui.showToastMessage({ toastMessage, isSuccessToast: true })`. Stands once. */
export function Toast() {
  const ui = useSlice(store.ui, (state) => state);
  const isShown = !!ui.showToastMessage;
  const isLoading = !!ui.isLoadingToast;

  // A message of the same kind takes the place of the one shown, for what is left of its time.
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(store.ui.hideToastMessage, isLoading ? SHOWN_LOADING_MS : SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown, isLoading]);

  if (!isShown) return null;
  return (
    <View role="status" aria-live="polite" style={styles.bar}>
      {isLoading ? (
        <ActivityIndicator size="small" color="lightblue" style={styles.spinner} />
      ) : (
        <KitIcon name={ui.isSuccessToast ? 'toastSuccess' : 'toastIcon'} width={24} height={24} />
      )}
      <Text style={styles.text}>{ui.toastMessage}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    // Above what the application keeps at the foot of the screen, and above a page's own box for writing.
    bottom: 72,
    alignSelf: 'center',
    width: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderRadius: 16,
    backgroundColor: '#292b32',
    pointerEvents: 'none',
  },
  spinner: { marginRight: 5 },
  text: { flex: 1, marginLeft: 4, fontFamily: FONTS.regular, fontSize: 15, lineHeight: 24, color: '#ffffff' },
});
