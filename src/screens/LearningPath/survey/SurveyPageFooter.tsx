/*
 * Draws the one button at the foot of a page, labelled and coloured by the page's
 * `callToActionButton`. It keeps no state: the page decides when it is disabled, and a press goes
 * straight to `onPress`.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import type { SurveyPage } from '@/api/surveys/types';
import { COLORS } from '@/theme/colors';
import { BUTTON_SIZES } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

type Props = {
  button?: SurveyPage['data']['callToActionButton'];
  onPress: () => void;
  isDisabled?: boolean;
  /** Lies a little over the end of what scrolls above it. */
  hasMarginTop?: boolean;
};

/** The way on from a page. */
export function SurveyPageFooter({ button, onPress, isDisabled, hasMarginTop }: Props) {
  // Any other colour, or no `button` at all, gives the white look with a black label. In the style
  // list below a later entry wins, so the disabled background has to come after the normal one.
  const isBlue = button?.color === 'blue';
  return (
    <Pressable
      role="button"
      disabled={isDisabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        isBlue ? styles.blue : styles.white,
        isDisabled && (isBlue ? styles.blueDisabled : styles.whiteDisabled),
        hasMarginTop && styles.raised,
        pressed && styles.pressed,
      ]}
    >
      <Text style={[styles.label, isBlue && styles.labelOnBlue]}>{button?.text || 'Continue'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { ...AppStylesCSS.button.default, width: '100%' },
  white: { backgroundColor: COLORS.white },
  whiteDisabled: { backgroundColor: COLORS.whiteDisabled },
  blue: { backgroundColor: COLORS.blues.primary2 },
  blueDisabled: { backgroundColor: COLORS.blues.primary2Disabled },
  raised: { marginTop: -BUTTON_SIZES.small / 2 },
  pressed: { opacity: 0.8 },
  label: { ...AppStylesCSS.font.h4Bold, lineHeight: 20, color: COLORS.black },
  labelOnBlue: { color: COLORS.white },
});
