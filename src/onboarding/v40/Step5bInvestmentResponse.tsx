/*
 * Answers the investment level chosen on the screen before. The level comes from the route or else
 * from the profile, and `investmentResponse` turns it into a response that is fixed for the life
 * of the screen. One particular response counts as praise and adds a sentence and a review, while
 * the two figure cards appear in both cases. Nothing is saved here: Continue reports the response
 * and moves on.
 */
import { use, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';

import { ProfileContext } from '@/contexts/ProfileContext';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { investmentResponse } from './investmentResponse';
import { ReviewCard } from './ReviewCard';
import { ScrollFade } from './ScrollFade';
import { TOTAL_STEPS, V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step5b',
  screenName: V40_SCREEN_NAMES.investmentResponse,
  tag: '[V40 STEP5B]',
} as const;

/**
 * Shown whatever the response is. `figure` doubles as the React key, so two cards must not have
 * the same one.
 */
const CARDS = [
  {
    heading: 'Successful members\nwith your goals invest,\non average,',
    figure: '$14,500 per year',
    suffix: 'in personal development.',
  },
  { heading: 'They report a', figure: '6–8x return on', suffix: 'investment in the first 24 months.' },
];

/**
 * Appears below the cards for the praise response only.
 */
const REVIEW =
  'My membership paid for itself in the first quarter. Days after I had finished the onboarding I knew what to work on, and what to leave. And the advice fits my situation, not somebody else’s.';

/** Answers what the member spends on themselves: with the gap to others, or with praise. */
export default function Step5bInvestmentResponse({
  navigation,
  route,
}: OnboardingScreenProps<'NewOnboardingV40Step5b'>) {
  const { currentProfile } = use(ProfileContext);
  const { report } = useOnboardingStep(step);
  // The initializer runs on mount only, so a profile refresh while the screen is open can't switch
  // the text between "Great!" and "Oh!". The route parameter wins, and the profile is consulted
  // when that is null or undefined.
  const [response] = useState(() =>
    // Whoever comes back after a restart brings no answer along, but their profile holds it.
    investmentResponse(route.params?.investmentValue ?? currentProfile?.onboarding?.development_investment),
  );
  // Decides the exclamation, the praise sentence and the review together. Any other response gives
  // "Oh!" and the cards alone.
  const isPraise = response === 'investment_reinforcement';

  // `selectedValue` carries the derived response, not the investment level the member picked. No
  // `goOn` is needed, as there is nothing to wait for.
  function onContinue() {
    report({ completed: true, selectedValue: response });
    navigation.navigate('NewOnboardingV40Step6');
  }

  // The cards come in one after the other: the first starts after 120 ms, the second after 120 +
  // 140 = 260 ms. At 420 ms each, the last has settled after 680 ms.
  return (
    <StepFrame number={5} total={TOTAL_STEPS}>
      <Kit.ContentWrapper>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
          <Text role="heading" aria-level={1} style={styles.exclamation}>
            {isPraise ? 'Great!' : 'Oh!'}
          </Text>
          {isPraise && (
            <Text style={styles.praise}>
              You already know how important <Kit.TitleHighlight>investing in yourself</Kit.TitleHighlight>{' '}
              is.
            </Text>
          )}
          {CARDS.map(({ heading, figure, suffix }, index) => (
            <Animated.View
              key={figure}
              entering={FadeInDown.delay(120 + index * 140).duration(420)}
              style={styles.card}
            >
              <Text style={styles.words}>{heading}</Text>
              <Text style={styles.figure}>{figure}</Text>
              <Text style={styles.words}>{suffix}</Text>
            </Animated.View>
          ))}
          {isPraise && <ReviewCard body={REVIEW} />}
        </ScrollView>
        <ScrollFade />
        <ContinueFoot onPress={onContinue} />
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

/**
 * The bottom padding of 40 exceeds the 36 that `ScrollFade` covers at the end of the scroll area,
 * so the last card clears the fade when scrolled all the way down.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 1, gap: 16, paddingTop: IS_SHORT_SCREEN ? 16 : 28, paddingBottom: 40 },
  exclamation: {
    ...font.h0,
    fontSize: IS_SHORT_SCREEN ? 52 : 64,
    lineHeight: IS_SHORT_SCREEN ? 60 : 74,
    letterSpacing: -1.5,
    color: COLORS.pink,
  },
  praise: { ...font.h2Bold, fontSize: 24, lineHeight: 32, marginBottom: 4, color: COLORS.white },
  card: { padding: 20, borderRadius: RADIUS.veryBig, backgroundColor: COLORS.blueGrey4 },
  words: { ...font.h4Bold, fontSize: 17, lineHeight: 25, color: COLORS.white },
  figure: {
    ...font.h1Bold,
    fontSize: 30,
    lineHeight: 40,
    letterSpacing: -0.5,
    marginVertical: 4,
    color: COLORS.blues.primary2,
  },
});
