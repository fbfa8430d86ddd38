/*
 * Asks one question, stores the answer and then reads the profile anew. The chosen code lives here
 * until Continue sends it; while it is being sent the options are inert and the button is off.
 * Nothing is reported to the parent: useLearningPathCarousel derives its version from the profile
 * in the context, so it is a refreshed profile holding the stage that lets the paths take this
 * card's place.
 */
import { use, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ToastContext } from '@/contexts/ToastContext';
import { Inert } from '@/device/inert/Inert';
import { BalancedText } from '@/device/text/BalancedText';
import { OnboardingOptionButton } from '@/onboarding/kit/OnboardingOptionButton';
import { storeAnswer } from '@/onboarding/kit/storeAnswer';
import { WEALTH_STAGES } from '@/onboarding/v40/texts';
import { TRAITS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';
import { font } from '@/theme/text';
import { getProjectErrorForCode } from '@/utils/errors';

/** Asks for the member's stage of wealth, which decides the paths, when the profile doesn't hold it. */
export function WealthStagePrompt() {
  const { currentProfile, refreshProfile } = use(ProfileContext);
  const { setUserProperty } = use(AnalyticsContext);
  const { showToast } = use(ToastContext);
  // The `value` of the chosen option, undefined until the first press; the choice can be changed
  // but not cleared.
  const [code, setCode] = useState<string>();
  const [isSaving, setSaving] = useState(false);
  const isDisabled = !code || isSaving;

  async function handleContinue() {
    // Narrows both to defined values for the calls below; without a profile or a code nothing is
    // sent.
    if (!currentProfile || !code) return;
    setSaving(true);
    // A falsy result is treated as not stored: only the toast appears, and the choice stays
    // selected for another press.
    if (!(await storeAnswer(currentProfile.id, 'wealth_stage', code)))
      showToast(getProjectErrorForCode('genericTryAgain').getUserMessage());
    else {
      // Set only once the answer is stored, so that analytics doesn't get a stage that failed to
      // be saved.
      setUserProperty(TRAITS.wealth_stage(code));
      // The answer is stored by now, so a failed refresh mustn't look like a failed save. A
      // rejection becomes undefined, which leads to the milder toast and lets the code go on to
      // `setSaving(false)`.
      const profile = await refreshProfile('wealthStagePrompt').catch(() => undefined);
      if (!profile) showToast('Saved! Pull to refresh to see your path.');
    }
    setSaving(false);
  }

  return (
    <View style={styles.card}>
      <BalancedText style={styles.title}>Unlock your personalized path</BalancedText>
      <Text style={styles.text}>
        Answer one quick question and we&apos;ll build a learning path just for you.
      </Text>
      <BalancedText style={styles.question}>
        Where are you in your <Text style={styles.accent}>wealth journey?</Text>
      </BalancedText>
      <Inert
        when={isSaving}
        role="radiogroup"
        aria-label="Where are you in your wealth journey?"
        style={styles.options}
      >
        {WEALTH_STAGES.map(({ value, label }) => (
          <OnboardingOptionButton
            key={value}
            label={label}
            isSelected={value === code}
            onPress={() => setCode(value)}
          />
        ))}
      </Inert>
      <Pressable
        role="button"
        disabled={isDisabled}
        onPress={() => void handleContinue()}
        style={({ pressed }) => [styles.button, isDisabled && styles.disabled, pressed && styles.pressed]}
      >
        <Text style={styles.label}>{isSaving ? 'Saving...' : 'Continue'}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16, padding: 20, borderRadius: 20, backgroundColor: COLORS.blueGrey4 },
  title: { ...font.h3Bold, color: COLORS.white },
  text: { ...font.paragraph, color: COLORS.greys.medium },
  question: { ...font.h4Bold, marginTop: 8, color: COLORS.white },
  accent: { color: COLORS.pink },
  options: { gap: 10 },
  button: { ...AppStylesCSS.button.default, height: 52, marginTop: 8, backgroundColor: COLORS.blue },
  disabled: { opacity: 0.5 },
  pressed: { opacity: 0.8 },
  label: { ...font.button.default, color: COLORS.white },
});
