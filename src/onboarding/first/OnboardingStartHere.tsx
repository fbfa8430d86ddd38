/*
 * Offers two ways on: makePlan opens the survey, and tryLesson starts the onboarding lesson or,
 * failing that, enters the shell. The lesson's collection is fetched on arrival, so the second
 * button may be pressed before it is there; the press is then remembered in isWaiting and carried
 * out by loaded. The survey is looked for only when the first button is pressed, and is taken from
 * the tabs' data if it is already there.
 */
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { getOnboardingCollection } from '@/api/contentGroup';
import { getOnboardingSurvey } from '@/api/surveys';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { BalancedText } from '@/device/text/BalancedText';
import { useOpenSurvey } from '@/hooks/useOpenSurvey';
import { enterShell } from '@/navigation/navigationRef';
import { OnboardingButtonsDrawer } from '@/onboarding/kit/OnboardingButtonsDrawer';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { WaysPictures } from './WaysPictures';

/** Two ways to begin: with a growth plan, or with one lesson. */
export default function OnboardingStartHere() {
  const { tabsData } = use(TabsDataContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { sendEvent } = use(AnalyticsContext);
  const { currentProfile } = use(ProfileContext);
  const { setIsLoading } = use(ActivityIndicatorContext);
  const { showToast } = use(ToastContext);
  const { initializePlayer } = usePlayerNavigation();
  const openSurvey = useOpenSurvey('OnboardingStartHere');
  const [isFetching, setFetching] = useState(true);
  const [foundationWeek, setFoundationWeek] = useState<Awaited<ReturnType<typeof getOnboardingCollection>>>();
  const [isWaiting, setWaiting] = useState(false);
  // A ref rather than state, because it changes at once: a second press sees it even before the
  // next render.
  const isLeaving = useRef(false);

  // Plays only when the collection holds exactly one lesson. With none, with two or more, or
  // without a collection, the member enters the shell instead.
  function tryLesson(collection = foundationWeek) {
    const [lesson, ...others] = collection?.data ?? [];
    if (lesson && !others.length) void initializePlayer(lesson, 'onboarding', collection, undefined, true);
    else enterShell();
  }

  const opened = useEffectEvent(() => {
    const signUpCampaign = currentProfile?.targetCampaign;
    void sendEvent(EVENTS.onboarding_step({ screenName: 'start-here', signUpCampaign, completed: true }));
    return getOnboardingCollection(saveSignedUrls);
  });
  // As an effect event it sees the isWaiting of the latest render, although the effect that calls
  // it runs only on mount.
  const loaded = useEffectEvent((collection: typeof foundationWeek) => {
    setFoundationWeek(collection);
    setFetching(false);
    // The state set above does not show in foundationWeek until the next render, so the collection
    // is handed over directly.
    if (isWaiting) tryLesson(collection);
  });
  useEffect(() => {
    // Cleared on unmount, so a collection that arrives late starts neither the player nor the
    // shell.
    let isShown = true;
    void opened().then((collection) => isShown && loaded(collection));
    return () => {
      isShown = false;
    };
  }, []);

  async function makePlan() {
    if (isLeaving.current) return;
    isLeaving.current = true;
    setIsLoading(true);
    const { survey: known, currentLearningPath } = tabsData.learningPath?.data ?? {};
    // Fetched only when the tabs' data holds no survey, which is why the indicator is on.
    const survey = known ?? (await getOnboardingSurvey());
    setIsLoading(false);
    // Released here, so that the button works again for a member who comes back to this page.
    isLeaving.current = false;
    // Three things must hold to end here: the survey is not marked as invalid, there is no current
    // learning path, and openSurvey returns something truthy. openSurvey comes last because it
    // acts, and must not run when one of the checks has failed. In the other cases the member gets
    // the toast and the shell.
    if (!survey?.hasInvalidStructure && !currentLearningPath && openSurvey(survey)) return;
    showToast('Something went wrong.');
    enterShell();
  }

  return (
    <ProjectScreenContainer type="justFlex">
      <ScrollView contentContainerStyle={styles.content}>
        <BalancedText role="heading" aria-level={1} style={styles.title}>
          Create your custom growth plan
        </BalancedText>
        <Text style={styles.text}>Which one represents you?</Text>
        <WaysPictures />
        <BalancedText style={styles.text}>
          Use our free evaluation to get custom recommendations on how to succeed.
        </BalancedText>
        <View style={styles.note}>
          <Svg width={16} height={16} viewBox="0 0 16 16" fill="none">
            <Path
              d="M14.5 8a6.5 6.5 0 1 1-13 0 6.5 6.5 0 0 1 13 0ZM8 4.5V8l2.5 1.5"
              stroke={COLORS.golds.dark}
              strokeWidth={1.6}
              strokeLinecap="round"
            />
          </Svg>
          <Text style={styles.noteText}>15 min to set you up for success</Text>
        </View>
      </ScrollView>
      <OnboardingButtonsDrawer
        useTransparentContainer
        primaryTitle="Customize my growth plan"
        onPrimaryPress={makePlan}
        secondaryTitle={isFetching || foundationWeek ? 'Skip and try a lesson' : 'Skip'}
        secondaryIsLoading={isFetching && isWaiting}
        onSecondaryPress={() => {
          if (isFetching) setWaiting(true);
          else tryLesson();
        }}
      />
    </ProjectScreenContainer>
  );
}

const { font } = AppStylesCSS;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    gap: 24,
    justifyContent: 'space-evenly',
    paddingTop: STATUS_BAR_HEIGHT + 24,
    paddingHorizontal: 24,
  },
  title: { ...font.h1Alternative, textAlign: 'center', color: COLORS.white },
  text: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.light },
  note: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  noteText: { ...font.paragraph, color: COLORS.golds.dark },
});
