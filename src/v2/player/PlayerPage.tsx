/*
 * Gives one page of the column an outer view, which carries the props from `pages.pageProps`, and
 * an inner one for width, gaps and padding.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { playerStyles } from './playerStyles';
import type { PlayerPages } from './usePlayerPages';

type Props = PropsWithChildren<
  ReturnType<PlayerPages['pageProps']> & {
    isLast?: boolean;
  }
>;

/** A place below the player's controls at which the column comes to rest. */
export function PlayerPage({ isLast, children, ...page }: Props) {
  const { bottom } = useSafeAreaInsets();
  // Only the last page has to clear the bottom inset. An inset of 34 gives 62, which replaces the
  // 12 from `paddingVertical` at that side.
  const end: ViewStyle | false = !!isLast && { paddingBottom: bottom + 28 };
  return (
    <View {...page}>
      <View style={[playerStyles.narrow, styles.page, end]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 12, paddingVertical: 12, paddingHorizontal: 20 } });
