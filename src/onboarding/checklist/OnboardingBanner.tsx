/*
 * Shows a card with the number of finished first steps and opens the checklist when it is pressed.
 * It also opens the checklist by itself once: focus starts a timer, the timer checks a stored
 * flag, and the flag is set just before navigating. The card and the automatic opening both depend
 * on a step being left to do.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { useIsFocused, useNavigation } from '@react-navigation/native';

import { STORAGE_KEYS } from '@/defines';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { ProjectStorage } from '@/device/storage';
import { stay } from '@/navigation/whereabouts';
import { useOnboardingCheckList } from '@/playback/useOnboardingCheckList';
import { COLORS } from '@/theme/colors';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { checklistProgress } from './completedTexts';

/**
 * The screen must keep the focus this long before the checklist opens by itself; leaving earlier
 * cancels the timer.
 */
const OPENS_AFTER_MS = 1500;
const FLAG = STORAGE_KEYS.firstHomeVisitAfterOnboardingActiveSubscription;

/** How many first steps are done. On the first visit after the onboarding the checklist opens by itself. */
export function OnboardingBanner({ title = 'Take Your First Steps' }: { title?: string }) {
  const { onboardingChecklist } = useOnboardingCheckList();
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const progress = onboardingChecklist && checklistProgress(onboardingChecklist);
  // False while the checklist is absent as well as when every step is done, because `next` is
  // missing in both cases.
  const isOpen = !!progress?.next;

  // An effect event sees the values of the latest render. The timer therefore judges the checklist
  // as it is when the time is up, without the effect having to restart whenever the checklist
  // changes.
  const openOnce = useEffectEvent(async () => {
    // Must come before the first `await`: it records where the member is, and `isHere()` compares
    // that with where they are once storage has answered.
    const isHere = stay();
    if (!isOpen || (await ProjectStorage.getItem(FLAG)) === 'true' || !isHere()) return;
    // Set only when the drawer is about to open. If the member left while the flag was being read,
    // it stays unset and a later visit tries again.
    void ProjectStorage.setItem(FLAG, 'true');
    navigate('OnboardingDrawer');
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setTimeout(() => void openOnce(), OPENS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);

  // Stands below the hooks, because React needs them to run in the same order on every render.
  if (!progress || !isOpen) return null;
  // With one of four steps done the ring is filled to 0.25 and the check mark appears inside it;
  // with none done the ring stays empty.
  const { done, total } = progress;
  return (
    <Pressable
      role="button"
      aria-label={`${title}, ${done} of ${total} done`}
      onPress={() => navigate('OnboardingDrawer')}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Text style={styles.title}>{title}</Text>
      <ProgressRing
        size={32}
        strokeWidth={4}
        progress={done / total}
        color={COLORS.blues.primary2}
        trackColor={COLORS.greys.prettyDark}
      >
        {done > 0 && <CheckIcon size={14} color={COLORS.blues.primary2} />}
      </ProgressRing>
      <Text style={styles.done}>
        {done}
        <Text style={styles.total}>{`/${total}`}</Text>
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: RADIUS.big,
    backgroundColor: COLORS.greys.veryDark,
  },
  pressed: { opacity: 0.8 },
  title: { ...font.h4Bold, flex: 1, color: COLORS.white },
  done: { ...font.h3Bold, color: COLORS.white },
  total: { ...font.paragraph, color: COLORS.greys.medium },
});
