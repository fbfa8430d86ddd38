/*
 * Submits the answers from the route as soon as the page is mounted, while the greeting stands
 * above a button that spins until the outcome is known. After a taken submission the member
 * presses Continue; after a refused one they are sent back, if they are still here and there is a
 * page to return to.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import type { OnboardingAnswers } from '@/contexts/OnboardingContext';
import { ToastContext } from '@/contexts/ToastContext';
import { useNoWayBack } from '@/device/back';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { stay } from '@/navigation/whereabouts';
import { SCREEN_WIDTH, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { CompletionTextArtNarrow, CompletionTextArtWide } from './CompletionTextArt';
import { OnboardingStepFooter } from './OnboardingStepFooter';
import { useSubmission } from './useSubmission';

/**
 * At 414, the margins of 24 leave 366 for the wide art's 319. Narrower screens get the one of 293.
 */
const TextArt = SCREEN_WIDTH >= 414 ? CompletionTextArtWide : CompletionTextArtNarrow;

/** Hands the answers in while it greets the member. */
export default function OnboardingCompleted({
  navigation,
  route,
}: OnboardingScreenProps<'OnboardingCompleted'>) {
  const { showToast } = use(ToastContext);
  const submit = useSubmission();
  const [isLoading, setLoading] = useState(true);
  useNoWayBack();

  // The params may be absent, so anything but an object is answered with a toast and false, which
  // the effect treats like a refused submission.
  const hand = useEffectEvent(async () => {
    const answers = route.params?.onboardingData;
    if (answers && typeof answers === 'object') return submit(answers as OnboardingAnswers);
    showToast('Something went wrong. Please try again.');
    return false;
  });
  const goBack = useEffectEvent(() => navigation.canGoBack() && navigation.goBack());
  useEffect(() => {
    // Taken before the wait and asked after it, so that a member who has moved on is not pulled
    // back.
    const isHere = stay();
    void hand().then((isTaken) => {
      setLoading(false);
      if (!isTaken && isHere()) goBack();
    });
  }, []);

  return (
    <ProjectScreenContainer type="justFlex">
      <View style={styles.content}>
        <TextArt />
      </View>
      <OnboardingStepFooter
        buttonTitle="Continue"
        isLoading={isLoading}
        onPress={() => navigation.navigate('OnboardingNotifications')}
      />
    </ProjectScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE,
    marginHorizontal: 24,
  },
});
