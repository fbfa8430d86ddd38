import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { COLORS } from '@/theme/colors';
import type { HeaderProps } from './headerSlots';
import { NavigationHeader } from './NavigationHeader';
import { UIView } from './UIView';

type Props = PropsWithChildren<
  HeaderProps & {
    /** Anything but "navigation" draws no header. */
    type?: 'navigation' | 'justFlex';
    /** In place of the classic one: `NavigationStickyHeader` or `NavigationHeaderNewUI`, which follow the scrolling. */
    header?: ReactNode;
    backgroundColor?: string;
    justifyContent?: ViewStyle['justifyContent'];
    alignItems?: ViewStyle['alignItems'];
  }
>;

/** The frame of every screen of the older interface. */
export function ProjectScreenContainer({
  type = 'navigation',
  backgroundColor = COLORS.blues.veryDark,
  justifyContent,
  alignItems,
  children,
  header,
  ...classic
}: Props) {
  return (
    <View style={styles.frame}>
      {header ?? (type === 'navigation' && <NavigationHeader {...classic} />)}
      <UIView
        flex={1}
        backgroundColor={backgroundColor}
        justifyContent={justifyContent}
        alignItems={alignItems}
      >
        {children}
      </UIView>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
