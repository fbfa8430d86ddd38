/*
 * Takes links from three sources, sorts out repeated reports, and keeps what is left until a
 * member can use it. System addresses and notifications go through treatAddress, and reports of
 * the link service through onServiceLink. Their wishes end in the store, either as deeplinkActions
 * or as pendingExpertMedia. The actions wait there until checkAndRunDeeplinkActions is called with
 * a profile; an expert request stays until it is cleared or replaced.
 */
import { getContentGroupById } from '@/api/contentGroup';
import type { Profile } from '@/api/profile/types';
import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { DeeplinkAction, ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import type { ProfileContextValue } from '@/contexts/ProfileContext';
import type { TabsDataContextValue } from '@/contexts/TabsDataContext';
import { DEEPLINK_PREFIX, STORAGE_KEYS } from '@/defines';
import { openAddress } from '@/device/links';
import { isWebAddress } from '@/device/links/allowed';
import { ProjectStorage } from '@/device/storage';
import { navigationRef } from '@/navigation/navigationRef';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import type { LinkReport } from '@/services/linkService/types';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { log } from '@/utils/log';
import { isFilled } from '@/utils/validation';
import { createDeepLinkObject, type DeepLinkObject } from './createDeepLinkObject';
import { parseExpertMediaUrl } from './expertLinks';
import { parseQueryParams } from './queryStrings';

export type DeepLinksHelpers = Pick<AnalyticsContextValue, 'sendEvent'> &
  Pick<TabsDataContextValue, 'getLatestAvailableSurveyData'> &
  Pick<ProfileContextValue, 'onUpdateFirstInteractionInfo'> & {
    setIsLoading: (isLoading: boolean) => void;
    showToast: (message: string) => void;
  };

/**
 * The system and Branch often report the same link. So a link from the system waits for so long whether Branch reports
 * it too.
 */
const RAW_LINK_WAIT_MS = 2000;
/**
 * Counted back from the end of the wait, so a service report counts as the same link if it came up
 * to 5000 ms before the system's address (7000 − 2000) or during the wait.
 */
const SAME_LINK_MS = 7000;
/**
 * Within this time a second request for the same expert and medium is dropped.
 */
const SAME_REQUEST_MS = 5000;

/** Ids that come from outside become part of a document's path, so they must hold no slash. */
const isId = (value: unknown): value is string => isFilled(value) && !value.includes('/');

/** All that is logged of an address: links may carry one-time tokens for signing in. */
const schemeAndHost = (address: string) => /^[^:/?#]+:(\/\/[^/?#]*)?/.exec(address)?.[0] ?? 'no address';

/**
 * Keeps only values of the right form. An unfit one is left out without a message, and the rest of
 * the link still counts.
 */
function actionsOf({ campaign, openContent, openSurvey, openLink }: DeepLinkObject) {
  const actions: DeeplinkAction[] = [];
  if (isFilled(campaign)) actions.push({ type: 'campaign', campaignName: campaign });
  if (isId(openContent)) actions.push({ type: 'openContent', contentGroupId: openContent });
  if (openSurvey === 'true') actions.push({ type: 'openSurvey' });
  if (isFilled(openLink) && isWebAddress(openLink)) actions.push({ type: 'openLink', link: openLink });
  return actions;
}

/** Turns every link that reaches the application into what it asks for, and does it once a member is there. */
export function createDeepLinks(helpers: DeepLinksHelpers) {
  const store = createStore<{
    deeplinkActions: DeeplinkAction[];
    pendingExpertMedia?: ExpertMediaRequest;
  }>({ deeplinkActions: [] });
  // Set from outside through the context value. It decides in openContent whether a collection may
  // open at its expert.
  const v2ShellActiveRef = { current: false };
  let lastServiceLink = 0;
  // Outlives the clearing of pendingExpertMedia, so a late second report doesn't bring back a
  // request that was already dealt with.
  let lastRequest: { key: string; time: number } | undefined;
  let isRunning = false;

  function queueExpertMedia(request?: ExpertMediaRequest) {
    if (!request) return;
    // A link to an expert gives for example "thementor/short"; a collection's request, which has
    // no medium, gives "ada/".
    const key = `${request.authorId ?? request.slug}/${request.mediaId ?? ''}`;
    const time = clock.now();
    // A dropped repetition leaves lastRequest as it was, so the time runs from the request that
    // was accepted.
    if (lastRequest?.key === key && time - lastRequest.time < SAME_REQUEST_MS) return;
    lastRequest = { key, time };
    store.set({ pendingExpertMedia: request });
  }

  /** Branch reports the same click again at later starts. */
  async function isNewClick(timestamp: unknown) {
    // Compared as text, because the storage holds text: 17 becomes "17".
    const click = String(timestamp);
    if ((await ProjectStorage.getItem(STORAGE_KEYS.promoCodeLastClick)) === click) return false;
    void ProjectStorage.setItem(STORAGE_KEYS.promoCodeLastClick, click);
    return true;
  }

  async function treatDeeplinkObject(link: DeepLinkObject) {
    const { source, campaign, clickTimestamp, openShort, author } = link;
    // Concerns only links of the service that carry a timestamp. The others are treated each time
    // they arrive.
    if (source === 'branch' && clickTimestamp && !(await isNewClick(clickTimestamp))) return;
    // Expert media bypass the actions, so they need neither a profile nor
    // checkAndRunDeeplinkActions. Both ids must be fit.
    if (isId(openShort) && isId(author)) queueExpertMedia({ authorId: author, mediaId: openShort });
    if (isFilled(campaign)) {
      // The profile may not exist yet: it takes the campaign from there when it is made.
      void ProjectStorage.setItem(STORAGE_KEYS.deepLinkCampaign, campaign);
      const event = source === 'branch' ? EVENTS.did_open_url : EVENTS.did_trigger_deeplink;
      void helpers.sendEvent(event({ targetCampaign: campaign }));
    }
    const deeplinkActions = actionsOf(link);
    // The new actions replace those still waiting. A link that asks for nothing leaves them in
    // place.
    if (deeplinkActions.length) store.set({ deeplinkActions });
  }

  function treatAddress(source: 'deeplink' | 'notification', parameters: Record<string, unknown>) {
    void treatDeeplinkObject(createDeepLinkObject(source, parameters));
  }

  /** A link as the system hands it over. */
  function onTreatRawDeeplink(address?: string) {
    if (!address) return;
    const expertMedia = parseExpertMediaUrl(address);
    if (expertMedia) {
      // The decision falls after the wait, not now: by then lastServiceLink shows whether the
      // service has reported a link as well.
      setTimeout(() => {
        if (clock.now() - lastServiceLink > SAME_LINK_MS) queueExpertMedia(expertMedia);
      }, RAW_LINK_WAIT_MS);
      return;
    }
    // Reading the parameters can throw, for example at a broken percent escape. Such a link is
    // dropped, and just its scheme and host are logged.
    try {
      if (address.startsWith(DEEPLINK_PREFIX)) treatAddress('deeplink', parseQueryParams(address));
      else log('[DEEPLINK]', 'Invalid raw deeplink:', schemeAndHost(address));
    } catch {
      log('[DEEPLINK]', 'Unreadable parameters:', schemeAndHost(address));
    }
  }

  async function onServiceLink({ error, params = {} }: LinkReport) {
    if (error) {
      if (!String(error).includes('branch_force_new_session')) log('Error from Branch:', error);
      return;
    }
    const other = params['+non_branch_link'];
    const isClicked = params['+clicked_branch_link'];
    // Noted before the link is treated, and for both kinds, so that a waiting system link gives
    // way even if this one is a repetition.
    if (other || isClicked) lastServiceLink = clock.now();
    // An address that doesn't lead to an expert gives no request, and queueExpertMedia then does
    // nothing.
    if (other) queueExpertMedia(parseExpertMediaUrl(String(other)));
    else if (isClicked) await treatDeeplinkObject(createDeepLinkObject('branch', params));
    else if (params['+is_first_session'])
      void helpers.sendEvent(
        EVENTS.app_install({ channel: params['~channel'], campaign: params['~campaign'] }),
      );
  }

  async function openSurvey() {
    // A failed request is treated like a missing survey, so the member gets the toast and the
    // remaining actions still run.
    const survey = await helpers.getLatestAvailableSurveyData().catch(() => undefined);
    if (!survey) helpers.showToast('Your next survey is not available yet');
    else if (navigationRef.isReady())
      navigationRef.navigate('LearningPath', { screen: 'SurveyForm', params: { survey } });
  }

  async function openContent(contentGroupId: string) {
    const group = await getContentGroupById(contentGroupId);
    // A group that can't be found, or navigation that isn't ready, ends this step without a
    // message.
    if (!group || !navigationRef.isReady()) return;
    const context = 'deeplink';
    if (group.type === 'bundle') navigationRef.navigate('BundleDetails', { bundle: group, context });
    if (group.type !== 'collection') return;
    const openCollection = () => navigationRef.navigate('CollectionDetails', { collection: group, context });
    // In the shell the collection isn't opened here: the request names the expert, and onNoMatch
    // leads to the collection's screen if nobody matches.
    if (v2ShellActiveRef.current && group.authorId)
      queueExpertMedia({ authorId: group.authorId, onNoMatch: openCollection });
    else openCollection();
  }

  // The order is fixed here, whatever the order in the list: the survey, the content, the
  // campaign, then the page. The survey and the content are awaited, so they don't navigate at the
  // same time.
  async function run(actions: DeeplinkAction[], profile: Profile) {
    for (const { type } of actions) if (type === 'openSurvey') await openSurvey();
    const content = actions.find((action) => action.type === 'openContent');
    if (content) await openContent(content.contentGroupId);
    // Not awaited, and a failure is ignored, so that the page needn't wait for the campaign to be
    // saved.
    for (const action of actions)
      if (action.type === 'campaign')
        helpers.onUpdateFirstInteractionInfo(profile, action.campaignName, 'deeplink').catch(() => {});
    const page = actions.findLast((action) => action.type === 'openLink');
    if (page) void openAddress(page.link);
  }

  async function checkAndRunDeeplinkActions(profile: Profile) {
    const { deeplinkActions } = store.get();
    // A call during a run returns at once, and actions that have arrived meanwhile stay in the
    // store for a later call.
    if (isRunning || !deeplinkActions.length) return;
    isRunning = true;
    // Emptied before the run, not after it: otherwise actions of a link that comes in during the
    // run would be wiped out, and a failed action would be tried again at each call.
    store.set({ deeplinkActions: [] });
    log('[DEEPLINK]', 'Actions in-progress:', deeplinkActions.map(({ type }) => type).join(', '));
    helpers.setIsLoading(true);
    try {
      await run(deeplinkActions, profile);
    } catch (error) {
      log('[DEEPLINK]', 'An action failed', error);
    } finally {
      // Also reached after a failure. Without it the loading state would stay, and isRunning would
      // block every later link.
      helpers.setIsLoading(false);
      isRunning = false;
    }
  }

  return {
    store,
    onTreatRawDeeplink,
    onServiceLink,
    // A push brings its parameters ready to use, so there is no address to parse.
    treatNotification: (parameters: Record<string, unknown>) => treatAddress('notification', parameters),
    value: {
      v2ShellActiveRef,
      checkAndRunDeeplinkActions,
      clearPendingExpertMedia: () => store.set({ pendingExpertMedia: undefined }),
    },
  };
}
