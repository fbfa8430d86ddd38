/*
 * Holds the home data in a store and decides when to ask the backend for it. `refreshData` is the
 * gate: it skips data that is still fresh, starts nothing while a request is under way and follows
 * up when a forced call came meanwhile. `fetchData` makes the request and writes its result; after
 * a failure it sets `hasFailed` and the held data stays. The survey lookup calls `fetchData`
 * directly, without that gate.
 */
import { getAppData } from '@/api/appData';
import type { AppConfiguration, LearningPathSection } from '@/api/appData/types';
import type { RawLearningPath } from '@/api/learningPath/types';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import type { Survey } from '@/api/surveys/types';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import { TABS_REFRESH_INTERVAL_MS } from '@/defines';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { checkIsSameDay, getDifferenceInSeconds } from '@/utils/dateFormat';
import { isProjectError } from '@/utils/errors';
import { log } from '@/utils/log';

export type TabsDataHelpers = {
  /** The signed-in account's id. */
  userId: () => string | undefined;
  saveSignedUrls: SignedUrlReceiver;
};

type State = Pick<TabsDataContextValue, 'tabsData' | 'fetchedAt' | 'isFetching' | 'hasFailed'>;

const nothingYet: AppConfiguration = { tabs: {} };
/**
 * Compares JSON text, so the same values in another key order count as different; that only costs
 * a replacement of the object.
 */
const isSame = (one: AppConfiguration, other: AppConfiguration) =>
  JSON.stringify(one) === JSON.stringify(other);

/** Undefined: the section holds no survey. Null: it holds one whose time has not come. */
function availableSurvey(section?: LearningPathSection): Survey | null | undefined {
  const { survey, nextSurveyDate } = section?.data ?? {};
  if (!survey) return undefined;
  if (nextSurveyDate === undefined || nextSurveyDate === null) return survey;
  // A date one hour back gives the survey, one an hour ahead gives null.
  return nextSurveyDate && getDifferenceInSeconds(clock.now(), nextSurveyDate) >= 1 ? survey : null;
}

/** The home data of the older interface, with the member's growth paths and the survey on offer. */
export function createTabsData({ userId, saveSignedUrls }: TabsDataHelpers) {
  const store = createStore<State>({ tabsData: nothingYet, isFetching: true, hasFailed: false });
  const paths = () => store.get().tabsData.learningPath?.data;
  // When the last successful answer arrived; it measures the refresh interval. `fetchedAt` in the
  // store is when that answer was asked for and decides the day.
  let lastFetchAt: number | undefined;
  let isUnderWay = false;
  // Reason for one follow-up fetch; further forced calls replace it, so several of them still lead
  // to a single repeat.
  let askedMeanwhile: string | undefined;

  const hasTabs = () => Object.keys(store.get().tabsData.tabs).length > 0;
  const isDue = () =>
    lastFetchAt === undefined ||
    // An answer belongs to the day on which it was asked for.
    !checkIsSameDay(store.get().fetchedAt, clock.now()) ||
    clock.now() - lastFetchAt >= TABS_REFRESH_INTERVAL_MS;

  async function fetchData(reason: string, forced: boolean) {
    const member = userId();
    if (!member) {
      log('[APP-DATA]', 'Skipped getAppData. User is not logged in');
      return undefined;
    }
    log('[APP-DATA]', `Refresh app data was triggered via context: ${reason} | forced:`, forced);
    isUnderWay = true;
    // Only a refresh that the member asked for, or the first one, shows that it is loading.
    if (forced || !hasTabs()) store.set({ isFetching: true });
    const fetchedAt = clock.now();
    const answer = await getAppData.orError(saveSignedUrls);
    isUnderWay = false;
    // The answer belongs to an account that is no longer the present one, so it is not stored, and
    // a forced follow-up asks anew. `??=` keeps a reason that a forced call left earlier.
    if (userId() !== member) {
      store.set({ isFetching: false });
      askedMeanwhile ??= 'memberChanged';
      return undefined;
    }
    if (isProjectError(answer)) {
      store.set({ isFetching: false, hasFailed: true });
      return undefined;
    }
    lastFetchAt = clock.now();
    const { tabsData } = store.get();
    // An equal answer keeps the old object, so its identity changes only with its content.
    store.set({
      tabsData: isSame(tabsData, answer) ? tabsData : answer,
      fetchedAt,
      isFetching: false,
      hasFailed: false,
    });
    return answer;
  }

  async function refreshData(reason: string, forced = false) {
    if (isUnderWay) {
      // The request under way may have been answered before this caller's change, so another one follows it.
      if (forced) askedMeanwhile = reason;
      return;
    }
    if (!forced && hasTabs() && !isDue()) return;
    await fetchData(reason, forced);
    const next = askedMeanwhile;
    // Cleared before the repeat, which can then collect a new reason of its own.
    askedMeanwhile = undefined;
    if (next) await refreshData(next, true);
  }

  function getContentGroupLearningPathIfExists({ id }: { id: string }): RawLearningPath | undefined {
    const { currentLearningPath, learningPaths = [] } = paths() ?? {};
    // The current path comes first and wins when several contain the group; it may be undefined,
    // hence `path?.`.
    return [currentLearningPath, ...learningPaths].find((path) => path?.collections?.includes(id));
  }

  return {
    store,
    operations: {
      refreshData,
      clearTabsData() {
        lastFetchAt = undefined;
        store.set({ tabsData: nothingYet, fetchedAt: undefined, hasFailed: false });
      },
      getContentGroupLearningPathIfExists,
      contentGroupIsInAnyLearningPath: (group) => !!getContentGroupLearningPathIfExists(group),
      async getLatestAvailableSurveyData() {
        const held = availableSurvey(store.get().tabsData.learningPath);
        // Null ends here without a request: a survey is held but not yet due. Undefined goes on to
        // a fetch.
        if (held !== undefined) return held ?? undefined;
        const answer = await fetchData('getLatestAvailableSurveyData', true);
        return availableSurvey(answer?.learningPath) ?? undefined;
      },
    } satisfies Partial<TabsDataContextValue>,
  };
}
