/*
 * Runs the onboarding questions outside React. Answers are kept as strings on the device, while a
 * store holds the choice lists and the selection that screens watch. Continuing from a step
 * reports it, and at the last step first checks the whole set and returns it in survey form. That
 * result goes to onSubmitOnboardingData, which clears the stored answers once the profile is
 * written. Built-in lists serve until loadChoices brings others, and a member change wipes answers
 * and selection.
 */
import { updateUserProfileWithOnboardingData } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { getOnboardingSurveyData, submitOnboardingPrefilledSurveyResults } from '@/api/surveys';
import { ONBOARDING_SURVEY_DATA_KEYS } from '@/api/surveys/onboardingKeys';
import type { OnboardingChoiceGroup, OnboardingSurveyData, QuestionAnswers } from '@/api/surveys/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { OnboardingAnswers, OnboardingContextValue } from '@/contexts/OnboardingContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import type { FastStore } from '@/device/storage/types';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { onMemberChange } from '@/services/auth';
import { createStore } from '@/utils/createStore';
import { log } from '@/utils/log';
import {
  DEFAULT_BG_GOALS,
  DEFAULT_BG_PILLARS,
  DEFAULT_FAMOUS_PEOPLE,
  ONBOARDING_MOTIVATED_STEP_TYPE,
  ONBOARDING_STEPS_DATA,
} from './defines';

export type OnboardingHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<TabsDataContextValue, 'refreshData'> & {
    /** The answers, while the flow runs. */
    answers: FastStore;
    /**
     * A function, since the model outlives a single profile and has to ask for the present one
     * each time.
     */
    profile: () => Profile | undefined;
    showToast: (message: string) => void;
  };

/**
 * Both extra fields start from the stored answers. Later pillar follows each saved 'bg-pillar',
 * while setSelectedGoal changes selectedGoal here without touching the stored 'bg-goal'.
 */
type State = OnboardingSurveyData & { pillar?: string; selectedGoal?: string };

const builtIn: OnboardingSurveyData = {
  famousPeople: DEFAULT_FAMOUS_PEOPLE,
  pillars: DEFAULT_BG_PILLARS,
  goals: DEFAULT_BG_GOALS,
};

const LATER = 'Something went wrong. Please try again later.';
const AGAIN = 'Something went wrong. Please try again.';

/** A chosen value under the keys of its list; nothing for a list that has none. */
function surveyAnswer(group: OnboardingChoiceGroup | undefined, data: string): QuestionAnswers | undefined {
  const { questionKey, responseKey, responses = [] } = group ?? {};
  if (!questionKey || !responseKey) return undefined;
  // A value that is not in the list is still an answer, only with null for its display. With the
  // built-in lists 'eat-better' gets the display 'Eat Better'.
  const display = responses.find(({ value }) => value === data)?.label ?? null;
  return { [questionKey]: { [responseKey]: { data, display, measurementUnit: null } } };
}

/** Fills what the backend left empty with the built-in lists, so that every pillar on offer has its goals. */
function completed(loaded?: OnboardingSurveyData): OnboardingSurveyData {
  // Goals are keyed by pillar, so without loaded pillars the loaded goals are dropped too and both
  // come from the built-in lists. Loaded people do not depend on them and are kept if there are
  // some.
  if (!loaded?.pillars.responses.length)
    return {
      ...builtIn,
      ...(loaded?.famousPeople.responses.length && { famousPeople: loaded.famousPeople }),
    };
  // A pillar with an empty group takes the built-in goals of the same key. If there are none
  // either, the empty group stays.
  const goals = Object.fromEntries(
    Object.entries(loaded.goals).map(([pillar, group]) => [
      pillar,
      group.responses.length ? group : (DEFAULT_BG_GOALS[pillar] ?? group),
    ]),
  );
  const famousPeople = loaded.famousPeople.responses.length ? loaded.famousPeople : DEFAULT_FAMOUS_PEOPLE;
  return { pillars: loaded.pillars, goals, famousPeople };
}

/** The first onboarding flow: its choices, its answers on the device, and their submission. */
export function createOnboarding(helpers: OnboardingHelpers) {
  const { answers, showToast } = helpers;
  // Answers left on the device by an unfinished flow give the store its first pillar and goal.
  const store = createStore<State>({
    ...builtIn,
    pillar: answers.getString('bg-pillar'),
    selectedGoal: answers.getString('bg-goal'),
  });

  const getOnboardingData: OnboardingContextValue['getOnboardingData'] = (key) => answers.getString(key);
  // Lists are stored joined by commas, so an id must not contain one. Blanks and empty parts are
  // dropped: 'a, b,' gives a and b. Nothing stored gives undefined, not an empty list.
  const getOnboardingArrayData: OnboardingContextValue['getOnboardingArrayData'] = (key) =>
    answers
      .getString(key)
      ?.split(',')
      .map((value) => value.trim())
      .filter(Boolean);
  // An empty answer is deleted instead of stored, so reading an unanswered question gives
  // undefined.
  const keep = (key: string, data?: string) => (data ? answers.set(key, data) : answers.delete(key));

  // A pillar has to be saved before its goal, because saving it deletes the stored goal even when
  // the pillar is the same as before.
  function saveOnboardingData({ type, data }: Parameters<OnboardingContextValue['saveOnboardingData']>[0]) {
    keep(type, typeof data === 'string' ? data : data?.join(','));
    if (type !== 'bg-pillar') return;
    // Each pillar has goals of its own.
    answers.delete('bg-goal');
    // The pillar is read back from storage, so an emptied choice arrives here as undefined.
    store.set({ pillar: answers.getString(type), selectedGoal: undefined });
  }

  function gathered(): Omit<OnboardingAnswers, 'answers'> {
    const famousPeople = getOnboardingArrayData('people') ?? [];
    // Filtering the list gives the names in list order, not in the order of choosing. An id that
    // the list does not know stays in famousPeople but has no name.
    const chosen = store.get().famousPeople.responses.filter(({ value }) => famousPeople.includes(value));
    return {
      famousPeople,
      famousPeopleNames: chosen.map(({ label }) => label),
      bgPillar: getOnboardingData('bg-pillar') ?? '',
      bgGoal: getOnboardingData('bg-goal') ?? '',
      bgDescription: getOnboardingData('bg-description') ?? '',
      bgDeadline: getOnboardingData('bg-deadline') ?? '',
      motivated: getOnboardingData('motivated') ?? '',
    };
  }

  // Checks the complete set and puts it into survey form. At the first gap it shows one toast and
  // returns undefined.
  function finish(given: Omit<OnboardingAnswers, 'answers'>): OnboardingAnswers | undefined {
    const { pillars, goals } = store.get();
    const pillar = surveyAnswer(pillars, given.bgPillar);
    const goal = surveyAnswer(goals[given.bgPillar], given.bgGoal);
    // The first row with a falsy value decides the message, so the order of rows is the order of
    // complaints. Answers are strings, so a motivation of '0' passes and only '' is missing. The
    // last row catches choices whose list has no survey keys: pillar 'spiritual' with goal 'x'
    // passes the rows above and stops here.
    const missing = [
      [helpers.profile(), LATER],
      [given.famousPeople.length, 'Please choose at least one person'],
      [given.bgPillar, 'Please select a pillar'],
      [given.bgGoal, 'Please select a focus'],
      [given.bgDescription, 'Please add a big goal description'],
      [given.bgDeadline, 'Please add a big goal deadline'],
      [given.motivated, 'Please select how motivated you are'],
      [pillar && goal, AGAIN],
    ].find(([value]) => !value);
    if (missing) {
      showToast(missing[1] as string);
      return undefined;
    }
    // Free text has no choice list to bring its keys along, so they come from a fixed table.
    const { questionKey, responseKey } = ONBOARDING_SURVEY_DATA_KEYS.bgDescription;
    const text = { data: given.bgDescription, display: given.bgDescription, measurementUnit: null };
    return { ...given, answers: { ...pillar, ...goal, [questionKey]: { [responseKey]: text } } };
  }

  function onTapContinue(stepType: string) {
    const isLast = stepType === ONBOARDING_MOTIVATED_STEP_TYPE;
    const given = gathered();
    // Only the last step is checked. Earlier ones yield true, and undefined means that a toast was
    // shown and no event is sent.
    const result = isLast ? finish(given) : true;
    if (!result) return undefined;

    const index = ONBOARDING_STEPS_DATA.findIndex(({ type }) => type === stepType);
    // The event carries the step being entered: leaving the step at index 1 reports the type at
    // index 2. An unknown type has index -1, and without the check for it -1 + 1 would report the
    // first step.
    const screenName = isLast ? 'onboarding-completed' : index >= 0 && ONBOARDING_STEPS_DATA[index + 1]?.type;
    // Only the event is skipped. The result is still returned, so the member can go on.
    if (!screenName) {
      log('[ANALYTICS]', `Skipped the event of "${stepType}": there is no next step type`);
      return result;
    }
    const profile = helpers.profile();
    // Takes the motivation out of what is reported. The other gathered answers go along with the
    // event.
    const { motivated: _, ...reported } = given;
    void helpers.sendEvent(
      EVENTS.onboarding_step({
        screenName,
        signUpCampaign: profile?.targetCampaign,
        completed: isLast || !!profile?.onboarding,
        ...reported,
      }),
    );
    return result;
  }

  // Resolves to false after a toast when there is no profile or the write is refused. The answers
  // then stay on the device for another try.
  async function onSubmitOnboardingData(onboarding: OnboardingAnswers) {
    const profile = helpers.profile();
    if (!profile) {
      showToast(LATER);
      return false;
    }
    const checklist = {
      goalSet: true,
      jurnalEntry: false,
      expertVideoViewed: false,
      dailySessionViewed: false,
    };
    if (!(await updateUserProfileWithOnboardingData(profile.id, onboarding, checklist))) {
      showToast(AGAIN);
      return false;
    }
    // Nobody waits for the survey, so the member can go on once the profile is written. The
    // refresh begins only after the survey's submission has resolved.
    void submitOnboardingPrefilledSurveyResults(onboarding.answers).then(() =>
      helpers.refreshData('onboarding-submit-data', true),
    );
    // The submission above works on the onboarding object in memory, so the stored answers can go
    // before it ends.
    answers.clear();
    return true;
  }

  // Only when a member leaves. At a start there is no profile either, and the answers must stay.
  onMemberChange(() => {
    answers.clear();
    // The store's copy has to go as well, or screens would still show the choices of the member
    // who left. The lists are not touched.
    store.set({ pillar: undefined, selectedGoal: undefined });
  });

  return {
    store,
    /** To be called when a member's profile is there. */
    async loadChoices(profileId: string) {
      const choices = completed(await getOnboardingSurveyData());
      // The member may have changed while the lists were loading. Lists asked for under another id
      // are dropped.
      if (helpers.profile()?.id === profileId) store.set(choices);
    },
    operations: {
      onTapContinue,
      saveOnboardingData,
      getOnboardingData,
      getOnboardingArrayData,
      onSubmitOnboardingData,
      setSelectedGoal: (selectedGoal) => store.set({ selectedGoal }),
    } satisfies Partial<OnboardingContextValue>,
  };
}
