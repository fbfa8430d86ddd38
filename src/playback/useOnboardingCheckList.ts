/*
 * Runs the onboarding actions and ticks them on the server, then leaves a note in storage and
 * reports to analytics. The navigating functions close the sheet and open a target; those that
 * start a player tick their item only after it has opened. All ticks go through
 * `updateChecklistItem`, which refreshes the profile to learn whether the checklist is now
 * complete. The stored note is read later by the handler that opens the drawer for the completed
 * step.
 */
import { use } from 'react';

import { getCollectionsByIds } from '@/api/contentGroup';
import { getLessonById } from '@/api/lessons';
import { completeChecklistItem } from '@/api/profile';
import type { OnboardingChecklist } from '@/api/profile/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { EXPERT_COLLECTION_ID, STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { useWhileHere } from '@/hooks/useWhileHere';
import { navigationRef } from '@/navigation/navigationRef';
import { stay } from '@/navigation/whereabouts';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { clock } from '@/utils/clock';
import { isProjectError } from '@/utils/errors';
import { usePlayerNavigation } from './usePlayerNavigation';

export type ChecklistItem = keyof OnboardingChecklist;

/** Setting a goal is no action of its own. */
const ACTIONS: Partial<Record<ChecklistItem, string>> = {
  dailySessionViewed: 'daily_session',
  expertVideoViewed: 'expert_video',
  jurnalEntry: 'journal',
};

/**
 * An empty checklist counts as done as well, since `every` is true for an empty list.
 */
const isDone = (checklist: OnboardingChecklist) => Object.values(checklist).every(Boolean);

const NOTE = STORAGE_KEYS.onboardingChecklistCompletedStep;
/**
 * Storing undefined is how the note is removed; the getter's type allows for that.
 */
const clearOnboardingChecklistCompletedStep = () => ProjectStorage.setItem(NOTE, undefined);
const getOnboardingChecklistCompletedStep = () =>
  ProjectStorage.getItem(NOTE) as Promise<ChecklistItem | undefined>;

/**
 * The first actions of members who came by the first onboarding flow; all others have no checklist, and nothing
 * here does anything for them. The actions run from a sheet, which they close.
 */
export function useOnboardingCheckList() {
  const { currentProfile, currentProfileRef, refreshProfile } = use(ProfileContext);
  const { sendEvent } = use(AnalyticsContext);
  const { showToast } = use(ToastContext);
  const { tabsData } = use(TabsDataContext);
  const { homeJournalData } = use(JournalingContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { initializePlayer } = usePlayerNavigation();
  const whileHere = useWhileHere();
  const onboardingChecklist = currentProfile?.onboardingChecklist;

  async function updateChecklistItem(item: ChecklistItem) {
    // The ref gives the profile as it is now, which matters because this can run long after the
    // render, for example once a player has opened. A finished checklist stops here, so nothing is
    // sent or reported for it again.
    const profile = currentProfileRef.current;
    if (!profile?.onboardingChecklist || isDone(profile.onboardingChecklist)) return;
    // A result here is an error. The function then ends before the note and the events, so a
    // failed tick leaves no trace and can be tried again.
    if (await completeChecklistItem(profile.id, item)) return;
    // The older home shows what comes next when it is seen again.
    await ProjectStorage.setItem(NOTE, item);
    // `goalSet` has no entry in `ACTIONS`, so it is ticked and noted without an action event.
    const actionType = ACTIONS[item];
    if (actionType) void sendEvent(EVENTS.onboarding_action_completed({ actionType }));
    // Completion is judged by the refreshed profile, not by the item just sent. If three of four
    // items were true and the refresh shows the fourth as true too, the completion event follows;
    // if the refresh gives no profile, it does not.
    const refreshed = await refreshProfile('updateChecklistItem');
    if (refreshed?.onboardingChecklist && isDone(refreshed.onboardingChecklist))
      void sendEvent(EVENTS.onboarding_checklist_completed());
  }

  async function handleOnboardingChecklistCompletedStep() {
    if (!onboardingChecklist) return;
    // Taken before storage is read, so the drawer does not open over a screen the member has gone
    // to meanwhile.
    const isHere = stay();
    const completedStep = await getOnboardingChecklistCompletedStep();
    // `in` asks whether the checklist has such a key, not whether its value is true, so a note
    // that fits no item is ignored.
    if (completedStep && completedStep in onboardingChecklist && isHere())
      navigationRef.navigate('OnboardingChecklistStepDrawer', { completedStep });
  }

  const reportClick = (actionType: string) =>
    void sendEvent(EVENTS.onboarding_action_clicked({ actionType }));

  async function navigateToJournalForm() {
    const initialQuestionKey = homeJournalData?.journalQuestions[0]?.key;
    // Without a question there is no form to open, so the sheet stays and no click is reported.
    if (!initialQuestionKey) return;
    // The sheet is closed first; in the other order `goBack` would close the form instead.
    navigationRef.goBack();
    navigationRef.navigate('JournalForm', {
      date: clock.date(),
      initialQuestionKey,
      comingFrom: 'onboarding',
    });
    reportClick('journal');
  }

  async function navigateToDailySession() {
    reportClick('daily_session');
    // Without today's picks the daily screen opens instead. Nothing is ticked on this way, as no
    // player was started.
    if (!tabsData.todaysPicks) return navigationRef.navigate('DailyKelo');
    const group = tabsData.todaysPicks.list?.[0];
    const lesson = group?.data[0];
    if (!lesson) return undefined;
    navigationRef.goBack();
    // `initializePlayer` gives false when no player opened, and the item then stays open. The tick
    // runs on by itself, so the returned promise does not wait for it.
    if (await initializePlayer(lesson, 'onboarding-checklist', group))
      void updateChecklistItem('dailySessionViewed');
    return undefined;
  }

  async function findExpertLesson() {
    // `orError` makes a failure a return value, which is passed on so that the caller can tell it
    // from a collection that does not exist.
    const groups = await getCollectionsByIds.orError([EXPERT_COLLECTION_ID]);
    if (isProjectError(groups)) return groups;
    const [collection] = groups;
    // A free item goes first. With free ids ['b'] and item ids ['a', 'b'] the choice is 'b'; with
    // an empty free list it is 'a'. An empty collection gives no lesson.
    const lessonId = collection?.freeItemIds?.[0] ?? collection?.itemIds[0];
    const lesson = lessonId ? await getLessonById(lessonId, fetchAndUpdateSignedUrls) : undefined;
    return { collection, lesson };
  }

  async function openExpertLesson(found: Awaited<ReturnType<typeof findExpertLesson>>) {
    // The sheet closes in every outcome, before the result is looked at, so toasts and screens
    // appear over what lies beneath it.
    navigationRef.goBack();
    if (isProjectError(found)) return showToast('Error loading expert content');
    const { collection, lesson } = found;
    if (!collection) {
      showToast('Could not find the expert collection video');
      // The item is ticked although nothing was played, because without the collection there is no
      // video here that could tick it.
      return void updateChecklistItem('expertVideoViewed');
    }
    // A collection whose lesson could not be had is shown itself. The item is not ticked here, but
    // the flag tells the screen where the member came from.
    if (!lesson)
      return navigationRef.navigate('CollectionDetails', { collection, fromOnboardingChecklist: true });
    if (await initializePlayer(lesson, 'onboarding-checklist', collection))
      void updateChecklistItem('expertVideoViewed');
    return undefined;
  }

  function navigateToExpertCollection() {
    reportClick('expert_video');
    // The search starts at once, while its result is acted on only if the member is still on the
    // same screen. The click is reported either way.
    return whileHere(findExpertLesson(), openExpertLesson);
  }

  function navigateToGrowthPath() {
    // Missing learning path data gives two undefined values, which ends in the general message
    // below.
    const { survey, currentLearningPath } = tabsData.learningPath?.data ?? {};
    navigationRef.goBack();
    // The survey is checked first, so a member with a current path but no usable survey gets the
    // general message, not the one about a completed step.
    if (!survey || survey.hasInvalidStructure) showToast('Something went wrong');
    else if (currentLearningPath) showToast('You have already completed this step.');
    else navigationRef.navigate('LearningPath', { screen: 'SurveyForm', params: { survey } });
  }

  return {
    onboardingChecklist,
    firstName: currentProfile?.firstName || 'Duzeru',
    updateChecklistItem,
    clearOnboardingChecklistCompletedStep,
    getOnboardingChecklistCompletedStep,
    handleOnboardingChecklistCompletedStep,
    navigateToJournalForm,
    navigateToDailySession,
    navigateToExpertCollection,
    navigateToGrowthPath,
    fallbackSetGoal: () => updateChecklistItem('goalSet'),
  };
}
