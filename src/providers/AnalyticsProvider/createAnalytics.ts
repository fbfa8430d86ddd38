/*
 * Passes events, user properties and identity changes from the app on to the product analytics,
 * messaging, backend analytics and attribution services. An event is first joined with the base
 * parameters and then handed to the services side by side, so a slow or failing one does not hold
 * up the rest. Messaging calls go through a gate that keeps them in line until that service has
 * started, which is why `start` has to run for them to leave. The gate, the time of the last
 * opening and the started flag live in the closure, so they are shared by the methods of one
 * `createAnalytics` call only.
 */
import { registerAppHandoffDeepLinkListener } from '@/api/appHandoff';
import type { AnalyticsContextValue, UserProperty } from '@/contexts/AnalyticsContext';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { attribution } from '@/services/attribution';
import { backendAnalytics } from '@/services/backendAnalytics';
import { facebookEvents } from '@/services/facebookEvents';
import { messaging } from '@/services/messaging';
import { productAnalytics } from '@/services/productAnalytics';
import { clock } from '@/utils/clock';
import { log } from '@/utils/log';
import { createBaseParamsForEvents } from './createBaseParamsForEvents';
import { createMessagingGate } from './createMessagingGate';
import { TRAITS } from './defines';

type Properties = Record<string, unknown>;

/** On a return to the application two callers report an opening at nearly the same time: it counts as one. */
const OPENING_MS = 5000;

/** A failing service keeps neither the others nor the caller from going on. */
async function guarded(failure: string, step: () => Promise<unknown>) {
  // Calling `step` inside the `try` also catches what it throws before it returns a promise. The
  // result is dropped, so a caller learns of a failure from the log alone.
  try {
    await step();
  } catch (error) {
    log(failure, error);
  }
}

/**
 * Numbers and flags survive as texts: 0 gives '0' and false gives 'false'. A value whose text is
 * empty, such as an empty array, gives null, while a string is returned untouched.
 */
export function convertValueToStringOrNull(value: unknown): string | null {
  if (value === undefined || value === null) return null;
  return typeof value === 'string' ? value : String(value) || null;
}

/** Mixpanel cuts texts at an ampersand. */
export const sanitizePropertiesForMixpanel = (properties: Properties): Properties =>
  Object.fromEntries(
    Object.entries(properties).map(([key, value]) => [
      key,
      typeof value === 'string' ? value.replaceAll('&', 'and') : value,
    ]),
  );

/**
 * Filtering before joining avoids stray spaces: a first name 'Ann' without a last name gives
 * 'Ann', and no names at all give an empty text.
 */
export const getFullName = (names?: { firstName?: string; lastName?: string }) =>
  [names?.firstName, names?.lastName].filter(Boolean).join(' ');

/** The one way to the analytics services. Nothing here fails its caller. */
export function createAnalytics() {
  const gate = createMessagingGate();
  let lastOpening = 0;
  let hasStarted = false;

  // Only a non-empty text is sent, so a missing value leaves the property as the backend has it
  // and does not clear it.
  const setBackendProperty = async (name: string, value: unknown) => {
    const text = convertValueToStringOrNull(value);
    if (text) await backendAnalytics.setUserProperty(name, text);
  };

  /** Once a run, however often the provider is built anew. */
  function start() {
    if (hasStarted) return;
    // Set before any work begins, so a second call returns at once even while the attribution
    // service is still starting.
    hasStarted = true;
    // Listens first: the link that led to the installation may be reported as soon as AppsFlyer starts.
    registerAppHandoffDeepLinkListener();
    // Not awaited: the messaging start is scheduled without waiting for attribution, and a
    // rejection ends in the log.
    void attribution.start().then(
      () => log('[APPSFLYER] SDK initialized successfully'),
      (error) => log('[APPSFLYER] init error:', error),
    );
    gate.scheduleStart();
  }

  // The two attribution events go out one after the other. Since `guarded` swallows a failure of
  // the first, the second is still sent.
  async function reportSignUp(method: unknown) {
    await guarded('[APPSFLYER] Event send failed:', () =>
      attribution.logEvent('af_complete_registration', { af_registration_method: method ?? '' }),
    );
    await guarded('[APPSFLYER][IMPACT] Event send failed:', () =>
      attribution.logEvent('ACCOUNT_CREATION', {}),
    );
  }

  const sendEvent: AnalyticsContextValue['sendEvent'] = async ({ name, sendToFirebase, ...properties }) => {
    if (name === 'did_open_app') {
      // With an opening at 10000, one at 12000 is dropped (2000 < 5000) and one at 15000 counts
      // again. The absolute difference keeps a device clock that was set far back from silencing
      // openings until it catches up.
      if (Math.abs(clock.now() - lastOpening) < OPENING_MS) return;
      // Stored before the first `await`, so a second caller arriving while the base parameters are
      // still loading already sees it.
      lastOpening = clock.now();
    }
    if (!name) {
      log('[ANALYTICS] Invalid Event log data:', Object.keys(properties));
      return;
    }
    await guarded(`[ANALYTICS] Error at log event(${name}):`, async () => {
      // The caller's properties come last and win over base parameters of the same name. If the
      // base parameters can't be read, the outer guard logs it and no service gets the event.
      const parameters = { ...(await createBaseParamsForEvents()), ...properties } as Properties;
      const { event_user_id: userId } = parameters;
      // From here on nothing is awaited: `sendEvent` resolves once the calls are under way, not
      // when they have arrived. Only this service gets the sanitized texts; the others receive
      // `parameters` as they are.
      void guarded(`[MIXPANEL] Error at log event(${name}):`, () =>
        productAnalytics.track(name, {
          ...sanitizePropertiesForMixpanel(parameters),
          ...(!!userId && { $distinct_id: userId }),
        }),
      );
      void guarded(`[CUSTOMER-IO] Error at log event(${name}):`, () =>
        gate.runWhenReady(() => messaging.track(name, parameters)),
      );
      if (sendToFirebase)
        void guarded(`[FIREBASE] Error at log event(${name}):`, () =>
          backendAnalytics.logEvent(name, parameters),
        );
      if (name === 'did_signup') void reportSignUp(parameters.method);
    });
  };

  // Goes to the backend service alone and, unlike `sendEvent`, waits for it. `sendToFirebase` is
  // taken out so that it does not end up among the event's parameters.
  const sendFirebaseEvent: AnalyticsContextValue['sendFirebaseEvent'] = async ({
    name,
    sendToFirebase: _,
    ...properties
  }) => {
    if (!name) {
      log('[ANALYTICS] Invalid Firebase Event log data:', Object.keys(properties));
      return;
    }
    await guarded(`[ANALYTICS] Error at log firebase event(${name}):`, async () =>
      backendAnalytics.logEvent(name, { ...(await createBaseParamsForEvents()), ...properties }),
    );
  };

  async function identifyUser(userId: string) {
    // The one awaited step: the other services are told after this call has settled, whether it
    // succeeded or failed.
    await guarded('[MIXPANEL] Error at identify user', () => productAnalytics.identify(userId));
    void guarded('[CUSTOMER-IO] Error at identify user', () =>
      gate.runWhenReady(() => messaging.identify(userId)),
    );
    void guarded('[FIREBASE] Error at identify user', () => backendAnalytics.setUserId(userId));
    void guarded('[APPSFLYER] Error at identify user', () => attribution.setCustomerUserId(userId));
  }

  // The first two services get the value in its own type; the backend gets it as text, or not at
  // all when it is empty.
  function setUserProperty({ name, value }: UserProperty) {
    void guarded(`[MIXPANEL] Error at set user property ${name}`, () =>
      productAnalytics.setPerson({ [name]: value }),
    );
    void guarded(`[CUSTOMER-IO] Error at set user property ${name}`, () =>
      gate.runWhenReady(() => messaging.setAttributes({ [name]: value })),
    );
    void guarded(`[FIREBASE] Error at set user property ${name}`, () => setBackendProperty(name, value));
  }

  function setUserEmail(email: string) {
    void guarded('[MIXPANEL] Error at set user email', () => productAnalytics.setPerson({ $email: email }));
    void guarded('[CUSTOMER-IO] Error at set user email', () =>
      gate.runWhenReady(() => messaging.setAttributes({ email })),
    );
    void guarded('[FIREBASE] Error at set user property (trait_email):', () =>
      setBackendProperty('trait_email', email),
    );
  }

  const setUserFirstLastAndFullName: AnalyticsContextValue['setUserFirstLastAndFullName'] = (names) => {
    const name = getFullName(names);
    const parts = { first_name: names.firstName, last_name: names.lastName };
    void guarded('[MIXPANEL] Error at set user name', () =>
      productAnalytics.setPerson({ $name: name, $first_name: parts.first_name, $last_name: parts.last_name }),
    );
    void guarded('[CUSTOMER-IO] Error at set user name', () =>
      gate.runWhenReady(() => messaging.setAttributes({ name, ...parts })),
    );
    // One guarded call for each name part, so a missing or failing first name does not keep the
    // last name back.
    for (const [property, value] of Object.entries(parts))
      void guarded('[FIREBASE] Error at set user name', () => setBackendProperty(property, value));
  };

  const updateFirstInteractionProperties: AnalyticsContextValue['updateFirstInteractionProperties'] = (
    profile,
    campaign,
  ) =>
    guarded('[MIXPANEL] Invalid updateFirstInteractionProperties data. Error:', async () => {
      // The date in the profile wins; storage is read only when the profile has none.
      const opened = profile.firstOpenedDate || (await ProjectStorage.getItem(STORAGE_KEYS.firstOpenedDate));
      // A missing date counts as now, so both date traits are set even for a profile that knows
      // neither.
      const dateOf = (text?: string) => (text ? new Date(text) : clock.date());
      setUserProperty(TRAITS.first_open_time(dateOf(opened)));
      setUserProperty(TRAITS.sign_up_date(dateOf(profile.signUpDate)));
      // The campaign stored in the profile takes precedence, so a later campaign changes
      // `last_campaign` but not `sign_up_campaign`.
      const signUpCampaign = profile.targetCampaign || campaign;
      if (signUpCampaign) setUserProperty(TRAITS.sign_up_campaign(signUpCampaign));
      if (!campaign) return;
      setUserProperty(TRAITS.last_campaign(campaign));
      setUserProperty(TRAITS.last_campaign_at(clock.now()));
      // Awaited inside the guard: if adding to the list fails, the messaging attribute below is
      // not set either.
      await productAnalytics.addToPersonList('campaigns', [campaign]);
      const campaigns = profile.campaigns && [...profile.campaigns, campaign];
      await gate.runWhenReady(() => messaging.setAttributes({ campaigns }));
    });

  const registerCustomerIoDevice = (token: string) =>
    guarded('[CUSTOMER-IO] Error at registering the device', () =>
      gate.runWhenReady(() => messaging.registerDevice(token)),
    );

  // Clearing the messaging identity passes through the same gate as `identifyUser`, so a logout
  // before the service has started is replayed after an earlier identification and not ahead of
  // it.
  function logOutAnalytics() {
    void guarded('[MIXPANEL] Error at log out analytics:', productAnalytics.reset);
    void guarded('[CUSTOMER-IO] Error at log out analytics:', () =>
      gate.runWhenReady(messaging.clearIdentity),
    );
    void guarded('[FIREBASE] Error at log out analytics:', () => backendAnalytics.setUserId(null));
    void guarded('[APPSFLYER] Error at log out analytics:', () => attribution.setCustomerUserId(''));
    void guarded('[FACEBOOK] Error at log out analytics:', () => facebookEvents.setUserId(null));
  }

  const value: AnalyticsContextValue = {
    identifyUser,
    setUserProperty,
    setUserEmail,
    setUserFirstLastAndFullName,
    sendEvent,
    sendFirebaseEvent,
    updateFirstInteractionProperties,
    registerCustomerIoDevice,
    logOutAnalytics,
  };
  return { start, value };
}
