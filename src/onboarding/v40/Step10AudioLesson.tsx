/*
 * Fetches one lesson, opens the player on it and ends the onboarding once the member is back from
 * the player. The mount effect runs `play`, which puts the lesson in the `playing` ref before the
 * player opens. The way back arrives through the player's dismiss callback, through this screen's
 * focus event, or through both, and either one ends in `finish`. The `isLeaving` ref lets just the
 * first of them through. If no player opens, the screen offers another attempt or a skip.
 */
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { getLessonById } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useNoWayBack } from '@/device/back';
import { LiveText } from '@/device/text/LiveText';
import { useStable } from '@/hooks/useStable';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { finishOnboarding } from '@/onboarding/kit/finishOnboarding';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { storeAnswer } from '@/onboarding/kit/storeAnswer';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { collectionOf } from '@/playback/lessonCollections';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { log } from '@/utils/log';
import { V40_SCREEN_NAMES } from './texts';

const step = {
  route: 'NewOnboardingV40Step10',
  screenName: V40_SCREEN_NAMES.audioLesson,
  tag: '[V40 STEP10]',
} as const;

/** Plays the first lesson. Whoever leaves the player, however early, is onboarded. */
export default function Step10AudioLesson({ navigation }: OnboardingScreenProps<'NewOnboardingV40Step10'>) {
  const { currentProfile, incrementWeeklyReps } = use(ProfileContext);
  const { getOnboardingV4AudioLessonId } = use(RemoteConfigContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { playerPause } = use(TrackPlayerContext);
  const { initializePlayer } = usePlayerNavigation();
  const { report } = useOnboardingStep(step);
  const [attempt, setAttempt] = useState(0);
  const [isFailed, setFailed] = useState(false);
  // Set while a lesson is handed to the player. It is a ref because the dismiss and focus handlers
  // must read the present value without waiting for a render.
  const playing = useRef<Lesson>(undefined);
  const isLeaving = useRef(false);
  useNoWayBack();

  // Also the handler of Skip, which therefore ends the onboarding without storing a lesson,
  // counting a rep or sending a report. The flag is set before the await, so a second press or a
  // late focus event returns at once.
  async function finish() {
    if (isLeaving.current) return;
    isLeaving.current = true;
    setFailed(false);
    await finishOnboarding(currentProfile?.id, true);
  }

  // Nothing is awaited between the `isLeaving` check and the call of `finish`, which sets that
  // flag. A dismiss followed by a focus event therefore stores, counts and reports the lesson
  // once. The answers and the rep are not waited for, so a slow backend does not hold the member
  // here.
  const onPlayerDismiss = useStable(async () => {
    const lesson = playing.current;
    if (!lesson || isLeaving.current) return;
    const title = lesson.title ?? '';
    if (currentProfile) {
      void storeAnswer(currentProfile.id, 'unlock_audio_lesson_id', lesson.id);
      void storeAnswer(currentProfile.id, 'unlock_audio_lesson_title', title);
    }
    incrementWeeklyReps(lesson.id, 'onboarding').catch((error) => log(step.tag, 'Rep not counted:', error));
    report({ completed: true, lessonId: lesson.id, lessonTitle: title });
    await finish();
  });

  /** False when no player opened. */
  const play = useEffectEvent(async (isCurrent: () => boolean) => {
    const lesson = await getLessonById(getOnboardingV4AudioLessonId(), fetchAndUpdateSignedUrls);
    // The attempt may have been replaced, or the screen unmounted, while the lesson was loading.
    // Opening the player then would start a lesson for an effect that is already cleaned up.
    if (!lesson || !isCurrent()) return false;
    playing.current = lesson;
    const isOpen = await initializePlayer(lesson, 'onboarding', collectionOf(lesson), onPlayerDismiss);
    // Without this, the next focus event would take the unopened lesson for a finished one and end
    // the onboarding.
    if (!isOpen) playing.current = undefined;
    return isOpen;
  });

  // Runs on mount and again for each new `attempt`. The cleanup turns the old run's `isCurrent`
  // false, so its late result can't show the error over a newer attempt.
  useEffect(() => {
    let isCurrent = true;
    void play(() => isCurrent).then((isOpen) => {
      if (isCurrent) setFailed(!isOpen);
    });
    return () => {
      isCurrent = false;
    };
  }, [attempt]);

  useEffect(
    () =>
      // Not every way out of the player calls `onPlayerDismiss`, but all of them lead back to this screen.
      navigation.addListener('focus', () => {
        // A focus event before a lesson is set, such as the one on arrival, must not count as a
        // return from the player.
        if (!playing.current) return;
        playerPause();
        void onPlayerDismiss();
      }),
    [navigation, onPlayerDismiss, playerPause],
  );

  // Raising `attempt` is what starts the effect again: after a first failure it goes from 0 to 1.
  // Clearing the failure brings the spinner back meanwhile.
  function tryAgain() {
    setFailed(false);
    setAttempt(attempt + 1);
  }

  return (
    <Kit.Container>
      <View style={styles.middle}>
        {isFailed ? (
          <>
            <LiveText role="alert" style={styles.text}>
              Unable to load lesson. Please check your connection and try again.
            </LiveText>
            <Kit.ContinueButton onPress={tryAgain}>
              <Kit.ContinueButtonText>Try Again</Kit.ContinueButtonText>
            </Kit.ContinueButton>
            <Pressable
              role="button"
              onPress={finish}
              style={({ pressed }) => [styles.skip, pressed && styles.pressed]}
            >
              <Text style={styles.skipText}>Skip</Text>
            </Pressable>
          </>
        ) : (
          <ActivityIndicator size="large" color={COLORS.blues.primary2} aria-label="Loading" />
        )}
      </View>
    </Kit.Container>
  );
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    width: '100%',
    maxWidth: 464,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
  },
  text: { ...font.h4, lineHeight: 24, marginBottom: 28, textAlign: 'center', color: COLORS.white },
  skip: { marginTop: 8, paddingVertical: 14, paddingHorizontal: 28 },
  pressed: { opacity: 0.6 },
  skipText: { ...font.button.big, color: COLORS.greys.dark },
});
