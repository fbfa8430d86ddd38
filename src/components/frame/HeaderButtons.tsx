/*
 * Places up to one button in each upper corner, below the status bar. `leftButton` and
 * `rightButton` choose the type of each from the header's props, and `pressOf` turns that type
 * into its press handler, with `goBack` at hand. A side without a type renders nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { STATUS_BAR_HEIGHT } from '@/theme/layout';
import { leftButton, pressOf, rightButton, type HeaderProps } from './headerSlots';
import { NavigationButton } from './NavigationButton';

/** A header's buttons, floating over the top of the screen. */
export function HeaderButtons(header: HeaderProps) {
  const navigation = useNavigation();
  const goBack = () => {
    // Where there is no screen to return to, the press does nothing.
    if (navigation.canGoBack()) navigation.goBack();
  };
  const left = leftButton(header);
  const right = rightButton(header);
  return (
    <>
      {left && (
        <View style={[styles.floating, styles.atLeft]}>
          <NavigationButton type={left} onPress={pressOf(left, header, goBack)} />
        </View>
      )}
      {right && (
        <View style={[styles.floating, styles.atRight]}>
          <NavigationButton
            type={right}
            CustomIcon={header.CustomIcon}
            label={header.customLabel}
            onPress={pressOf(right, header, goBack)}
          />
        </View>
      )}
    </>
  );
}

/**
 * Each button is positioned by itself, not in a bar across the screen, so the content between them
 * can still be touched.
 */
const styles = StyleSheet.create({
  floating: { position: 'absolute', top: STATUS_BAR_HEIGHT, zIndex: 2 },
  atLeft: { left: 0 },
  atRight: { right: 0 },
});
