/*
 * Draws a button from an optional logo, text and badge, each shown independently of the others.
 * The variant selects nothing but the container's style, so a caller of the tiny one has to leave
 * out the text itself.
 */
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { BUTTON_SIZES, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { loginStyles } from './LoginComponents';

type Props = {
  Logo?: ComponentType;
  /**
   * An empty string counts as no text. The `!!` below turns it into false, because React Native
   * does not accept a bare string outside `Text`.
   */
  text?: string;
  onPress: () => void;
  /** Only the logo, on a small white button. */
  tinyVariant?: boolean;
  /**
   * Blocks the press but does not change the look: the style depends on the variant and on
   * `pressed` alone.
   */
  disabled?: boolean;
  /**
   * Stands after the text in the wide row. Empty or undefined, it draws nothing.
   */
  badge?: string;
  /** For screen readers, where the button has no text. */
  label?: string;
};

export function SocialLoginButton({ Logo, text, onPress, tinyVariant, disabled, badge, label }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [tinyVariant ? styles.tiny : styles.wide, pressed && loginStyles.pressed]}
    >
      {Logo && <Logo />}
      {!!text && <Text style={styles.text}>{text}</Text>}
      {!!badge && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{badge}</Text>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  wide: {
    width: '100%',
    height: BUTTON_SIZES.big,
    marginBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: RADIUS.forHeight(BUTTON_SIZES.big),
    backgroundColor: COLORS.greys.veryDark,
  },
  tiny: {
    width: BUTTON_SIZES.big,
    height: 48,
    marginHorizontal: 8,
    marginBottom: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.white,
  },
  text: { ...font.button.big, color: COLORS.greys.light },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: COLORS.blues.primary2,
  },
  badgeText: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.white },
});
