/*
 * Draws a checklist action as a wide button and runs it when pressed. While the action is running,
 * and once it counts as completed, the button takes no presses. A failure is logged and the button
 * becomes usable again.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CheckCircleIcon } from '@/components/icons';
import { COLORS } from '@/theme/colors';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { AppStylesCSS } from '@/theme/styles';
import { font } from '@/theme/text';
import { log } from '@/utils/log';

/**
 * `onPress` may return anything: a promise keeps the button busy until it settles, while a plain
 * function frees it right away.
 */
type Props = { text: string; onPress: () => unknown; completed?: boolean; secondary?: boolean };

/** One action of the checklist. */
export function OnboardingButton({ text, onPress, completed = false, secondary = false }: Props) {
  const [isBusy, setBusy] = useState(false);
  const isDisabled = completed || isBusy;

  // The `catch` ends the error here, so the last line is reached after a failure too. Without it a
  // rejected action would leave the button disabled for as long as it is mounted.
  async function press() {
    setBusy(true);
    try {
      await onPress();
    } catch (error) {
      log('[ONBOARDING]', 'The action failed', error);
    }
    setBusy(false);
  }

  // The slots on both sides keep their width of 16 even when empty, so the label stays centred
  // with or without an icon. A secondary button keeps its transparent background while it is busy,
  // because the disabled fill is left out for it.
  return (
    <Pressable
      role="button"
      aria-label={completed ? `${text}, done` : text}
      disabled={isDisabled}
      onPress={() => void press()}
      style={({ pressed }) => [
        styles.button,
        secondary && styles.secondary,
        isDisabled && !secondary && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.slot}>{completed && <CheckCircleIcon />}</View>
      <Text style={[styles.label, completed && styles.doneLabel]}>{text}</Text>
      <View style={styles.slot}>
        {!completed && !secondary && <NavChevronIcon dir={1} color={COLORS.white} />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...AppStylesCSS.button.big,
    width: '100%',
    flexDirection: 'row',
    paddingHorizontal: 20,
    backgroundColor: COLORS.blues.primary2,
  },
  secondary: { borderWidth: 1, borderColor: COLORS.blues.primary2, backgroundColor: 'transparent' },
  disabled: { backgroundColor: COLORS.blues.primary2Disabled },
  pressed: { opacity: 0.8 },
  slot: { width: 16, alignItems: 'center' },
  label: { ...font.button.default, flex: 1, textAlign: 'center', color: COLORS.white },
  doneLabel: { color: COLORS.greys.dark },
});
