/*
 * Shows the week's progress after a session and offers a lesson that starts by itself when a
 * countdown ends. `progressState` decides the texts, which of two lookups fills the card and
 * whether the countdown runs. Once the general lookup settles, a view event is sent. Playing and
 * leaving both stop the countdown first, so it can't act after the member has chosen.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { useSystemBack } from '@/device/back';
import { BalancedText } from '@/device/text/BalancedText';
import { useCountdown } from '@/hooks/useCountdown';
import { useLoad } from '@/hooks/useLoad';
import type { RootScreenProps } from '@/navigation/routes';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';
import { AppStylesCSS } from '@/theme/styles';
import { RecommendationCard } from './RecommendationCard';
import { recommendLesson, resolvePathOrCollectionNext, type LessonRecommendation } from './recommendLesson';

const COUNTDOWN_S = 5;

/**
 * Keyed by `progressState`. A new state needs an entry here, because the render reads the texts
 * without a check.
 */
const TEXTS = {
  '1_of_3': {
    topLine: "You're in motion!",
    badge: '1/3',
    subtitle: '2 more to build the habit.',
    recommendationTitle: 'Keep your momentum going',
  },
  '2_of_3': {
    topLine: 'Momentum is real now!',
    badge: '2/3',
    subtitle: '1 more to lock it in.',
    recommendationTitle: 'Keep your momentum going',
  },
  '3_of_3': {
    topLine: 'You won the week!',
    badge: '3/3',
    subtitle: "That's how top performers operate.",
    recommendationTitle: 'Keep the momentum going',
  },
} as const;

/** After a session in the older players: how far the week has come, and one lesson to go on with. */
export default function SessionCompletion({ route, navigation }: RootScreenProps<'SessionCompletion'>) {
  const { progressState } = route.params;
  const { currentProfile } = use(ProfileContext);
  const { tabsData, currentLearningPath } = use(TabsDataContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { sendEvent } = use(AnalyticsContext);
  const { initializePlayer } = usePlayerNavigation();
  // `play` is a function declaration further down and therefore hoisted, so it can be passed here
  // already.
  const countdown = useCountdown(COUNTDOWN_S, play);

  const texts = TEXTS[progressState];
  const isWeekWon = progressState === '3_of_3';

  // `recommendLesson` catches its own errors, so having no data after loading means that there is
  // nothing to offer.
  const general = useLoad('recommendation', () =>
    recommendLesson({
      profile: currentProfile,
      todaysPicks: tabsData.todaysPicks,
      learningPath: currentLearningPath,
      receivePaths: fetchAndUpdateSignedUrls,
    }),
  );
  // Used only in a won week, where the card offers the path or collection and neither the daily
  // session nor a scored lesson. Errors aren't caught in this function, so a failed read reaches
  // `useLoad`.
  const next = useLoad(isWeekWon ? 'next' : undefined, () =>
    resolvePathOrCollectionNext(
      currentLearningPath,
      currentProfile?.lessonPlaybackStates ?? [],
      currentProfile?.finishedLessons ?? [],
      fetchAndUpdateSignedUrls,
    ),
  );
  // Card and spinner follow this one lookup, while the view event below follows `general`.
  const shown = isWeekWon ? next : general;
  const offer = shown.data;

  // An effect event reads the current `progressState` and `sendEvent` without making them
  // dependencies, so a change in either doesn't send the view again.
  const sendView = useEffectEvent((recommended?: LessonRecommendation) => {
    void sendEvent(
      EVENTS.session_completion_view({
        progressState,
        recommendationType: recommended?.recommendationType,
        lessonId: recommended?.lesson.id,
      }),
    );
  });
  // Anything but loading counts as settled, so the view is also sent when no lesson was found,
  // then without type and id.
  const isSettled = general.state !== 'loading';
  // Runs when the lookup settles and again only if its data changes. The countdown's renders don't
  // repeat the event.
  useEffect(() => {
    if (isSettled) sendView(general.data);
  }, [isSettled, general.data]);

  // Serves the card's button, the large button and the end of the countdown. Stopping first keeps
  // the countdown from starting the player again after a press. Without an offer nothing is
  // played.
  function play() {
    countdown.stop();
    if (offer) void initializePlayer(offer.lesson, 'session_completion', offer.contentGroup);
  }
  const begin = useEffectEvent(() => countdown.start());
  // A won week never starts by itself: its offer waits for a press. Being a boolean, this stays
  // true if one offer replaces another, so the countdown isn't restarted.
  const isOffered = !isWeekWon && !!offer;
  // Depends on `isOffered` alone. With `countdown` as a dependency, the effect could run again on
  // each tick and start over.
  useEffect(() => {
    if (isOffered) begin();
  }, [isOffered]);

  // Names its target instead of going one step back, so the member doesn't land in the player they
  // came from.
  function leave() {
    countdown.stop();
    navigation.popTo('RedesignPreview');
  }
  // The system's back action takes the same way out as the buttons, which also stops the
  // countdown.
  useSystemBack(leave);

  // The offer and its Play button appear only once a lesson is known, but the way out is there
  // from the start, even while loading or when nothing was found. The countdown line shows only
  // while `left` has a value.
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.column}>
      <BalancedText style={styles.topLine}>{texts.topLine}</BalancedText>
      <View style={styles.badge}>
        <Text style={styles.badgeCount}>{texts.badge}</Text>
        <Text style={styles.badgeText}>Completed</Text>
      </View>
      <BalancedText style={styles.subtitle}>{texts.subtitle}</BalancedText>

      {shown.state === 'loading' && (
        <ActivityIndicator color={COLORS.blues.primary2} accessibilityLabel="Looking for your next session" />
      )}
      {offer && (
        <>
          <RecommendationCard recommendation={offer} title={texts.recommendationTitle} onPlay={play} />
          {countdown.left !== undefined && (
            <View style={styles.countdown}>
              <View style={styles.countdownDot} />
              <Text style={styles.countdownText}>Auto-playing in {countdown.left} seconds</Text>
            </View>
          )}
          <Pressable role="button" onPress={play} style={styles.button}>
            <Text style={styles.buttonText}>Play</Text>
          </Pressable>
        </>
      )}

      {isWeekWon ? (
        <Pressable role="button" onPress={leave} style={styles.button}>
          <Text style={styles.buttonText}>Back to Home</Text>
        </Pressable>
      ) : (
        <Pressable role="button" onPress={leave} style={styles.notNow}>
          <Text style={styles.notNowText}>Not now</Text>
        </Pressable>
      )}
    </ScrollView>
  );
}

const accent = COLORS.blues.primary2;
const { font } = AppStylesCSS;
/**
 * `flexGrow` lets the column fill the screen so that short content is centred, while longer
 * content can still scroll. The badge is a circle because its radius of 60 is half its size.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.blues.veryDark },
  column: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    gap: 16,
    paddingHorizontal: 24,
    paddingVertical: 48,
  },
  topLine: {
    ...font.small,
    letterSpacing: 0.5,
    color: accent,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  badge: {
    width: 120,
    height: 120,
    borderRadius: 60,
    borderWidth: 3,
    borderColor: accent,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badgeCount: { ...font.h2, fontFamily: APP_FONTS.bold, color: COLORS.white },
  badgeText: { ...font.small, letterSpacing: 0.5, color: accent },
  subtitle: { ...font.paragraph, marginBottom: 8, color: COLORS.greys.dark, textAlign: 'center' },
  countdown: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  countdownDot: { width: 8, height: 8, borderRadius: 4, borderWidth: 1.5, borderColor: accent },
  countdownText: { ...font.small, color: COLORS.greys.medium },
  button: {
    width: '100%',
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: accent,
  },
  buttonText: { ...font.paragraph, fontFamily: APP_FONTS.bold, color: COLORS.white },
  notNow: { padding: 12 },
  notNowText: { ...font.paragraph, color: COLORS.greys.medium, textAlign: 'center' },
});
