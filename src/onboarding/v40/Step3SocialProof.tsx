/*
 * Shows the proof slides in a horizontal pager with one Continue button for all of them. The pager
 * reports its position into `active`, which drives both the dots and what Continue does next.
 * Continue pages forward until the last slide, and from there it reports the step and leaves.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { SnapList } from '@/device/scrolling/SnapList';
import type { SnapRef } from '@/device/scrolling/types';
import { FilledText } from '@/device/text/FilledText';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { ProofCard } from './ProofCard';
import { PROOF_SLIDES } from './proofSlides';
import { ScrollFade } from './ScrollFade';
import { SlideDots } from './SlideDots';
import { TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step3',
  screenName: V40_SCREEN_NAMES.socialProof,
  tag: '[V40 STEP3]',
} as const;

export default function Step3SocialProof({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step3'>) {
  const { isBusy, goOn, report } = useOnboardingStep(step);
  const [active, setActive] = useState(0);
  const { width } = useWindowDimensions();
  // Gives `onContinue` a way to move the list. `active` is not set there: it follows from
  // `onIndexChange`, so swiping and pressing the button share one source for the position.
  const pager = useRef<SnapRef>(null);

  const onContinue = () =>
    goOn(() => {
      // With three slides, `active` 0 scrolls to 1 and `active` 1 scrolls to 2. At 2 the test 2 <
      // 2 fails, so the step is reported and left. The early return keeps `completed` from being
      // reported while slides remain.
      if (active < PROOF_SLIDES.length - 1) {
        pager.current?.scrollToIndex(active + 1);
        return;
      }
      report({ completed: true });
      // Step 5 is the next route after this one, although it shows itself as number 4. Route names
      // and displayed numbers are separate.
      navigation.navigate('NewOnboardingV40Step5');
    });

  return (
    <StepFrame number={3} total={TOTAL_STEPS}>
      <View style={styles.heading}>
        <Kit.Title>{"You're in\ngreat company!"}</Kit.Title>
      </View>
      <View style={styles.fill}>
        <SnapList
          ref={pager}
          label="Who the members are"
          data={PROOF_SLIDES}
          keyOf={({ type }) => type}
          itemSize={width}
          onIndexChange={setActive}
          style={styles.fill}
          render={(slide) => (
            <ScrollView
              bounces={false}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.slide}
            >
              <FilledText style={styles.subtitle}>{slide.subtitle}</FilledText>
              <ProofCard slide={slide} />
              <SlideDots count={PROOF_SLIDES.length} active={active} />
            </ScrollView>
          )}
        />
      </View>
      <ScrollFade />
      <View style={styles.column}>
        <ContinueFoot isBusy={isBusy} busyText="Loading..." onPress={onContinue} />
      </View>
    </StepFrame>
  );
}

/**
 * Kept outside the style sheet so that `heading` and `slide` can spread it and line up with the
 * button. A window 390 wide leaves 390 - 48 = 342 for content, and the 528 limit caps that at 480.
 */
const column = { width: '100%', maxWidth: 528, alignSelf: 'center', paddingHorizontal: 24 } as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column,
  heading: { ...column, marginTop: IS_SHORT_SCREEN ? 16 : 28, marginBottom: 10 },
  slide: { ...column, paddingBottom: 16 },
  subtitle: { ...font.paragraph, marginBottom: IS_SHORT_SCREEN ? 14 : 20, color: COLORS.greys.dark },
});
