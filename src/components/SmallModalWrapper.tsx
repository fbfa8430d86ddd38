import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';

type Props = PropsWithChildren<{
  /** The screen's navigation. A tap beside the sheet closes it only when this is given. */
  navigation?: { goBack: () => void };
  onGoBack?: () => void;
  style?: 'default' | 'black';
}>;

/** A sheet at the bottom of the screen, over a darkened background. */
export function SmallModalWrapper({ navigation, onGoBack, style = 'default', children }: Props) {
  const close = () => (onGoBack ? onGoBack() : navigation?.goBack());
  return (
    <View style={[styles.backdrop, style === 'black' && styles.black]}>
      <Pressable
        role="button"
        aria-label="Close"
        style={styles.beside}
        onPress={navigation ? close : undefined}
      />
      <View style={styles.sheet}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: COLORS.utility.darkBlueTransparentBackground },
  black: { backgroundColor: COLORS.utility.blackTransparentBackground },
  beside: { flex: 1, cursor: 'auto' },
  sheet: { overflow: 'hidden', borderTopLeftRadius: 28, borderTopRightRadius: 28 },
});
