/*
 * Lists the four first steps as buttons in the shared sheet. The checklist hook supplies both the
 * finished marks and the actions, so this drawer keeps no state of its own. Finished steps stay
 * visible but cannot be pressed.
 */
import type { RootScreenProps } from '@/navigation/routes';
import { useOnboardingCheckList } from '@/playback/useOnboardingCheckList';
import { ChecklistSheet } from './ChecklistSheet';
import { OnboardingButton } from './OnboardingButton';
import { useLeaveWithout } from './useLeaveWithout';

/** The first actions of a new member, and which of them are done. */
export default function OnboardingDrawer({ navigation }: RootScreenProps<'OnboardingDrawer'>) {
  const checklist = useOnboardingCheckList();
  const { onboardingChecklist: done, firstName } = checklist;
  useLeaveWithout(done);
  // Without a checklist there is nothing to tick off, so nothing is drawn. The hooks come first,
  // because React needs them on every render.
  if (!done) return null;
  // The rows stand in the same order as `ITEMS` in `completedTexts.ts`, so the first unticked row
  // is also the step that `checklistProgress` returns as `next`. Change both together.
  return (
    <ChecklistSheet
      goBack={navigation.goBack}
      title={`Let's Achieve Your \n Goals, ${firstName}`}
      description={'Complete this quick actions to \n jumpstart your journey.'}
    >
      <OnboardingButton
        text="Select your goal"
        completed={done.goalSet}
        onPress={checklist.fallbackSetGoal}
      />
      <OnboardingButton
        text="Complete a daily session"
        completed={done.dailySessionViewed}
        onPress={checklist.navigateToDailySession}
      />
      <OnboardingButton
        text="Watch an expert video"
        completed={done.expertVideoViewed}
        onPress={checklist.navigateToExpertCollection}
      />
      <OnboardingButton
        text="Submit your first journal entry"
        completed={done.jurnalEntry}
        onPress={checklist.navigateToJournalForm}
      />
    </ChecklistSheet>
  );
}
