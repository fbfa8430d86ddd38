/*
 * Closes the onboarding with an animated emblem and a button to the homepage. The press runs
 * through goOn, which reports the step and then calls finishOnboarding; this screen doesn't
 * navigate by itself. While that runs, isBusy switches the button to its busy text.
 */
import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import { ProfileContext } from '@/contexts/ProfileContext';
import { BalancedText } from '@/device/text/BalancedText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { finishOnboarding } from '@/onboarding/kit/finishOnboarding';
import { OnboardingKit as Kit, LINE_BREAK } from '@/onboarding/kit/OnboardingKit';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { CrownLogo } from '@/theme/CrownLogo';
import { font } from '@/theme/text';
import { Rays } from './Rays';

const step = { route: 'NewOnboardingStep5', screenName: 'onboarding_success', tag: '[STEP5]' } as const;

/**
 * The lines are broken by hand, so a change of wording means dividing the text anew.
 */
const TEXT = [
  "You'll start seeing trending topics in",
  'your Network, get a daily coaching',
  'session and on-demand expert',
  'tactics.',
].join(LINE_BREAK);

export default function Step5Success(_: OnboardingScreenProps<'NewOnboardingStep5'>) {
  const { currentProfile } = use(ProfileContext);
  const { isBusy, goOn, report } = useOnboardingStep(step);
  const handleGoToHomepage = () =>
    goOn(async () => {
      // Sent first, so the report doesn't depend on whether finishing succeeds.
      report({ completed: true });
      // The id is undefined if no profile is loaded; the call is made all the same.
      await finishOnboarding(currentProfile?.id, 'true');
    });
  // Rays comes before the crown and so lies behind it. The rays begin 54 from the centre, just
  // outside the 100 wide crown.
  return (
    <Kit.Container>
      <Kit.SafeArea>
        <Kit.ContentWrapper>
          <View style={styles.middle}>
            <View style={styles.emblem}>
              <Rays />
              <Animated.View entering={ZoomIn.springify().damping(11)}>
                <CrownLogo size={100} color={COLORS.gold} strokeWidth={56} />
              </Animated.View>
            </View>
            <Text role="heading" aria-level={1} style={styles.title}>
              You&apos;re in!
            </Text>
            <BalancedText style={styles.text}>{TEXT}</BalancedText>
          </View>
          <ContinueFoot
            text="Go to my homepage"
            busyText="Loading..."
            isBusy={isBusy}
            onPress={handleGoToHomepage}
          />
        </Kit.ContentWrapper>
      </Kit.SafeArea>
    </Kit.Container>
  );
}

/**
 * The emblem has the same 180 by 180 as the canvas in Rays, which keeps the crown in the middle of
 * the rays.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  emblem: { width: 180, height: 180, alignItems: 'center', justifyContent: 'center' },
  title: { ...font.h1Bold, textAlign: 'center', color: COLORS.white },
  text: { ...font.h4Bold, lineHeight: 24, textAlign: 'center', color: COLORS.greys.light },
});
