/*
 * Praises the step named in the route and offers the next one. Progress comes from the checklist
 * and the words from `completedTexts`; the button runs the action of the first unfinished step.
 * When none is left, the same button switches this drawer to its closing view instead of
 * navigating. That view offers the growth path only to a member who has no learning path yet.
 */
import { use, useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import type { RootScreenProps } from '@/navigation/routes';
import { useOnboardingCheckList } from '@/playback/useOnboardingCheckList';
import { COLORS } from '@/theme/colors';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { ChecklistSheet } from './ChecklistSheet';
import { checklistProgress, completedTexts } from './completedTexts';
import { OnboardingButton } from './OnboardingButton';
import { useLeaveWithout } from './useLeaveWithout';

/**
 * Shared by both views, so the ring keeps its size and colours when the drawer switches to the
 * closing view.
 */
const ring = {
  size: 132,
  strokeWidth: 9,
  color: COLORS.blues.primary2,
  trackColor: COLORS.greys.veryDark,
};

/** Praises what was just done, and leads to what comes next. */
export default function OnboardingChecklistStepDrawer({
  navigation,
  route,
}: RootScreenProps<'OnboardingChecklistStepDrawer'>) {
  const checklist = useOnboardingCheckList();
  const { onboardingChecklist, firstName, clearOnboardingChecklistCompletedStep: clearNote } = checklist;
  const { currentLearningPath } = use(TabsDataContext);
  // Set only by the button, so a member who finishes the last step still reads the praise for it
  // before the closing view.
  const [isAllDone, setAllDone] = useState(false);
  const { completedStep } = route.params;

  // Runs after the drawer is drawn, and again if the route brings another step. The texts depend
  // on `route.params`, so clearing the note does not take them away.
  useEffect(() => void clearNote(), [clearNote, completedStep]);
  useLeaveWithout(onboardingChecklist);
  // The hooks above must run on every render, so this return cannot move up.
  if (!onboardingChecklist) return null;

  const { goBack } = navigation;
  const { done, total, next } = checklistProgress(onboardingChecklist);
  if (isAllDone)
    return (
      <ChecklistSheet
        goBack={goBack}
        title={`You’re in, ${firstName}!`}
        description="You have taken your first steps towards real progress. Most never make it this far."
        head={
          <ProgressRing {...ring} progress={1}>
            <CheckIcon size={52} color={COLORS.blues.primary2} />
          </ProgressRing>
        }
      >
        {!currentLearningPath && (
          <>
            <OnboardingButton text="Unlock your custom grow path" onPress={checklist.navigateToGrowthPath} />
            <OnboardingButton secondary text="Not now" onPress={goBack} />
          </>
        )}
      </ChecklistSheet>
    );

  // Keyed by the checklist's own item names, so `next` can be used directly. `goalSet` has no
  // action here: if it is the first unfinished step, the drawer shows the praise without a button.
  const actions = {
    goalSet: undefined,
    jurnalEntry: checklist.navigateToJournalForm,
    expertVideoViewed: checklist.navigateToExpertCollection,
    dailySessionViewed: checklist.navigateToDailySession,
  };
  // If only `jurnalEntry` is open, the button leads to the journal form. With all four done `next`
  // is `undefined`, and the button opens the closing view.
  const action = next ? actions[next] : () => setAllDone(true);
  // `goalSet` has no texts. For that step the title and description become empty strings, which
  // the sheet leaves out, and no button is drawn.
  const texts = completedTexts(firstName)[completedStep];
  return (
    <ChecklistSheet
      goBack={goBack}
      title={texts?.title ?? ''}
      description={texts?.description ?? ''}
      head={
        <ProgressRing {...ring} progress={done / total} label="First steps">
          <Text style={styles.count}>
            {done}
            <Text style={styles.total}>{`/${total}`}</Text>
          </Text>
        </ProgressRing>
      }
    >
      {texts && action && <OnboardingButton text={texts.button} onPress={action} />}
    </ChecklistSheet>
  );
}

const styles = StyleSheet.create({
  count: { ...font.h1Bold, color: COLORS.white },
  total: { ...font.h3, color: COLORS.greys.medium },
});
