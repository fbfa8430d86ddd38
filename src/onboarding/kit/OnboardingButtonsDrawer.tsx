/*
 * Stacks two full-width buttons in the screen's foot, the first filled and the second outlined
 * unless told otherwise. Each button has its own loading flag, which swaps its content for a
 * spinner and stops its presses. The parent owns both flags, and nothing here sets them when a
 * button is pressed.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { Foot } from '@/providers/ToastProvider/Foot';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED_STRICT } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

type Props = {
  primaryTitle: string;
  onPrimaryPress: () => void;
  /**
   * Blocks the primary button only. If the other action must wait too, secondaryIsLoading has to
   * be set as well.
   */
  primaryIsLoading?: boolean;
  /**
   * Stands before the primary title and gives way to the spinner together with it.
   */
  Icon?: ReactNode;
  secondaryTitle: string;
  onSecondaryPress: () => void;
  secondaryIsLoading?: boolean;
  /** Without a panel of its own. */
  useTransparentContainer?: boolean;
  /**
   * Leaves the second button as bare text on whatever lies behind it, since it has no fill in
   * either case.
   */
  secondaryWithoutBorder?: boolean;
};

/** Two ways on, at the foot of a screen. */
export function OnboardingButtonsDrawer({
  primaryTitle,
  onPrimaryPress,
  primaryIsLoading = false,
  Icon,
  secondaryTitle,
  onSecondaryPress,
  secondaryIsLoading = false,
  useTransparentContainer = false,
  secondaryWithoutBorder = false,
}: Props) {
  // The labels are set explicitly because a loading button contains no text: without them it would
  // lose its name while the spinner turns.
  return (
    <Foot style={[styles.block, !useTransparentContainer && styles.panel]}>
      <Pressable
        role="button"
        aria-label={primaryTitle}
        aria-busy={primaryIsLoading}
        disabled={primaryIsLoading}
        onPress={onPrimaryPress}
        style={({ pressed }) => [styles.button, styles.primary, pressed && styles.pressed]}
      >
        {primaryIsLoading ? (
          <ActivityIndicator size="small" color={COLORS.white} />
        ) : (
          <>
            {Icon}
            <Text style={styles.title}>{primaryTitle}</Text>
          </>
        )}
      </Pressable>
      <Pressable
        role="button"
        aria-label={secondaryTitle}
        aria-busy={secondaryIsLoading}
        disabled={secondaryIsLoading}
        onPress={onSecondaryPress}
        style={({ pressed }) => [
          styles.button,
          !secondaryWithoutBorder && styles.bordered,
          pressed && styles.pressed,
        ]}
      >
        {secondaryIsLoading ? (
          <ActivityIndicator size="small" color={COLORS.white} />
        ) : (
          <Text style={styles.title}>{secondaryTitle}</Text>
        )}
      </Pressable>
    </Foot>
  );
}

/**
 * The panel style comes after block in the list, so its top padding of 24 replaces the 16 there.
 * The bottom padding adds 16 to the chin's height: a chin of 34 gives 50, and a missing one gives
 * 16.
 */
const styles = StyleSheet.create({
  block: {
    width: '100%',
    gap: 8,
    paddingTop: 16,
    paddingHorizontal: 24,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 16,
  },
  panel: { ...AppStylesCSS.radius.topVeryBig, paddingTop: 24, backgroundColor: COLORS.blues.steel },
  button: { ...AppStylesCSS.button.big, width: '100%', flexDirection: 'row', gap: 10 },
  primary: { backgroundColor: COLORS.blue },
  bordered: { borderWidth: 1, borderColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.8 },
  title: { ...AppStylesCSS.font.button.big, color: COLORS.white },
});
