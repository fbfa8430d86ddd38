/*
 * Lays a cover with a spinner and an optional text over its parent for as long as `isLoading` is
 * true. It takes no press and has no way to close itself; the caller ends it by clearing the flag.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { asLoading } from '@/utils/asLoading';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

type Props = { isLoading: boolean; loadingText?: string };

/** Covers what stands around it while something is being saved. */
export function LoadingOverlay({ isLoading, loadingText }: Props) {
  const styles = useStyles();
  // Has to stay below `useStyles`, because hooks must run in the same order on every render.
  if (!isLoading) return null;
  return (
    <View {...asLoading(loadingText || undefined)} style={styles.cover}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color="#FFFFFF" />
        {!!loadingText && <Text style={styles.text}>{loadingText}</Text>}
      </View>
    </View>
  );
}

const useStyles = themed((colors) => ({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
  box: { alignItems: 'center', gap: 12, padding: 24, borderRadius: 8, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  text: { fontFamily: FONTS.semibold, fontSize: 16, color: '#FFFFFF' },
}));
