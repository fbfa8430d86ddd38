/*
 * Draws one button that is ready, disabled or loading. While it loads it cannot be pressed and a
 * spinner replaces the title, so aria-label keeps naming the button and aria-busy tells screen
 * readers of the wait.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { Foot } from '@/providers/ToastProvider/Foot';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

/**
 * The two flags are independent and false by default; either one is enough to block the press and
 * grey the background.
 */
type Props = { onPress: () => void; buttonTitle: string; isDisabled?: boolean; isLoading?: boolean };

/** The button at the foot of a page. */
export const OnboardingStepFooter = ({
  onPress,
  buttonTitle,
  isDisabled = false,
  isLoading = false,
}: Props) => (
  <Foot style={styles.foot}>
    <Pressable
      role="button"
      aria-label={buttonTitle}
      aria-busy={isLoading}
      disabled={isDisabled || isLoading}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        (isDisabled || isLoading) && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      {isLoading ? (
        <ActivityIndicator size="small" color={COLORS.white} />
      ) : (
        <Text style={[styles.title, isDisabled && styles.disabledTitle]}>{buttonTitle}</Text>
      )}
    </Pressable>
  </Foot>
);

/**
 * An absent chin height counts as 0, which leaves 24 below the button; a chin of 20 would make it
 * 44.
 */
const styles = StyleSheet.create({
  foot: { width: '100%', paddingHorizontal: 24, paddingBottom: (CHIN_HEIGHT_TRIMMED ?? 0) + 24 },
  button: { ...AppStylesCSS.button.big, backgroundColor: COLORS.blue },
  pressed: { opacity: 0.8 },
  title: { ...AppStylesCSS.font.button.big, color: COLORS.white },
  disabled: { backgroundColor: COLORS.blues.primaryDisabled },
  disabledTitle: { color: COLORS.greys.whiteDisabled },
});
