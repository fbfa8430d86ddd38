/*
 * Shows the pitch for push notifications during onboarding and sends the member onwards. Opening
 * it reports one analytics step. The main button first waits for the permission request, while the
 * other one skips it; both end in `goOn`, which picks what follows from the route's params and the
 * profile. The answer to the request plays no part in that choice.
 */
import { type PropsWithChildren, use, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useNoWayBack } from '@/device/back';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { BoldedText } from '@/onboarding/kit/BoldedText';
import { finishOnboarding } from '@/onboarding/kit/finishOnboarding';
import { OnboardingButtonsDrawer } from '@/onboarding/kit/OnboardingButtonsDrawer';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { SCREEN_HEIGHT, STATUS_BAR_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import { BellDrawing } from './BellDrawing';

/**
 * The marked word goes to `TitleHighlight` and the rest to `TitleText`, so the opening and closing
 * marks must stay a pair.
 */
const TITLE = 'You’ll want these <bold>on</bold> when things get tough';

/**
 * `text` doubles as the React key, so two entries can't share one. The `icon` paths are stroked in
 * a 24 by 24 view box; a path made for another scale would be cut off or come out too small.
 */
const FEATURES = [
  {
    text: 'Instant updates on new expert content',
    icon: 'M13 2.5L5.5 13h5l-1.5 8.5L17.5 10.5h-5.5z',
  },
  { text: 'Insights on your growth plan', icon: 'M3.5 18.5l5.5-6 4 3.5 7-9M15 7h5v5' },
  {
    text: 'Exclusive offers and limited-time deals',
    icon: 'M12.5 3.5h7v7L11 19a2.1 2.1 0 0 1-3 0l-4-4a2.1 2.1 0 0 1 0-3zM16 7h.01',
  },
];

/**
 * Strictly less, so a height of 740 still gets the large layout. At 700 the bell is 150 instead of
 * 210, and the title 28 on 35 instead of 32 on 40: in both cases the line height is 1.25 times the
 * font size.
 */
const isSmall = SCREEN_HEIGHT < 740;

/**
 * Both title components stand outside the screen so that they stay the same between renders. Made
 * inside it, they would be new types each time, and React would mount their texts afresh.
 */
const TitleText = ({ children }: PropsWithChildren) => <Text style={styles.title}>{children}</Text>;
const TitleHighlight = ({ children }: PropsWithChildren) => (
  <Text style={[styles.title, styles.highlight]}>{children}</Text>
);

/** Asks new members whether pushes may come. Then the flow goes on, or is over. */
export default function OnboardingNotifications({
  navigation,
  route,
}: OnboardingScreenProps<'OnboardingNotifications'>) {
  const { currentProfile } = use(ProfileContext);
  const { askForNotificationsPermissions } = use(NotificationsContext);
  const { sendEvent } = use(AnalyticsContext);
  // A ref and not state, because it changes at once: a second tap is stopped even if no render has
  // come in between.
  const isGoing = useRef(false);
  // The analysis beneath is over, and nothing in it would lead here again.
  useNoWayBack();

  // An effect event reads the profile of the latest render without being a dependency. So the
  // effect below can keep its empty list, and a profile that changes later doesn't report the step
  // again.
  const opened = useEffectEvent(() => {
    const signUpCampaign = currentProfile?.targetCampaign;
    void sendEvent(EVENTS.onboarding_step({ screenName: 'notifications', signUpCampaign, completed: true }));
  });
  useEffect(() => opened(), []);

  function goOn() {
    // The step before says what follows. The profile's `currentStep` tells it, too, but the profile may not have been
    // read again since.
    const isInFlow40 = currentProfile?.onboarding?.currentStep?.startsWith('NewOnboardingV40');
    // With a `currentStep` of "NewOnboardingV40Step9", or with `hasFirstLesson` set, this opens
    // `NewOnboardingV40Step10`. With "NewOnboardingV35Analysis" and no such param it finishes
    // onboarding. A missing profile or step gives undefined, which counts as not being in that
    // flow.
    if (route.params?.hasFirstLesson || isInFlow40) navigation.navigate('NewOnboardingV40Step10');
    else void finishOnboarding(currentProfile?.id, 'true');
  }

  async function allow() {
    if (isGoing.current) return;
    isGoing.current = true;
    // A rejected request becomes undefined here, so `goOn` still runs and a failure can't strand
    // the member on this screen.
    await askForNotificationsPermissions().catch(() => undefined);
    goOn();
  }

  return (
    <ProjectScreenContainer type="justFlex">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <BellDrawing size={isSmall ? 150 : 210} />
        <BoldedText
          text={TITLE}
          textAlign="center"
          NormalTextComponent={TitleText}
          BoldTextComponent={TitleHighlight}
        />
        <View style={styles.features}>
          {FEATURES.map(({ text, icon }) => (
            <View key={text} style={styles.feature}>
              <View style={styles.icon}>
                <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
                  <Path
                    d={icon}
                    stroke={COLORS.golds.light}
                    strokeWidth={1.8}
                    strokeLinecap="round"
                    strokeLinejoin="round"
                  />
                </Svg>
              </View>
              <Text style={styles.featureText}>{text}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
      <View style={styles.foot}>
        <OnboardingButtonsDrawer
          useTransparentContainer
          secondaryWithoutBorder
          primaryTitle="Allow notifications"
          onPrimaryPress={allow}
          secondaryTitle="I’m not interested"
          onSecondaryPress={goOn}
        />
      </View>
    </ProjectScreenContainer>
  );
}

/**
 * Shared by the scrolled content and the foot, so their edges line up: on a screen 800 wide both
 * are 528 wide, with 136 on either side. `as const` keeps "center" a literal, as the style types
 * demand.
 */
const column = { width: '100%', maxWidth: 528, alignSelf: 'center' } as const;

/**
 * `flexGrow` lets short content fill the scroll view and stand in its middle, while taller content
 * still scrolls. The foot lies outside the scroll view, so its buttons stay in place meanwhile.
 */
const styles = StyleSheet.create({
  content: {
    ...column,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: STATUS_BAR_HEIGHT + 24,
    paddingHorizontal: 24,
    paddingBottom: 16,
  },
  title: {
    ...font.h1Bold,
    fontSize: isSmall ? 28 : 32,
    lineHeight: isSmall ? 35 : 40,
    letterSpacing: -0.4,
    color: COLORS.white,
  },
  highlight: { color: COLORS.golds.dark },
  features: { width: '100%', marginTop: isSmall ? 24 : 36, gap: 16 },
  feature: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: COLORS.blueGrey4,
  },
  featureText: { ...font.h4, flex: 1, lineHeight: 22, color: COLORS.greys.light },
  foot: column,
});
