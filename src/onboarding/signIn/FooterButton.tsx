/*
 * Draws the wide button of the sign-in screens, dimmed while it is pressed or disabled.
 */
import { Pressable, Text, type StyleProp, type ViewStyle } from 'react-native';

import { loginStyles } from './LoginComponents';

type Props = { text: string; onPress: () => void; disabled?: boolean; style?: StyleProp<ViewStyle> };

/** A sign-in screen's main action. */
export function FooterButton({ text, onPress, disabled, style }: Props) {
  // Later styles win, so the caller's come last: in `Login` a bottom margin of 24 replaces the
  // shared 16.
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        loginStyles.footerButton,
        disabled && loginStyles.disabled,
        pressed && loginStyles.pressed,
        style,
      ]}
    >
      <Text style={loginStyles.footerButtonText}>{text}</Text>
    </Pressable>
  );
}
