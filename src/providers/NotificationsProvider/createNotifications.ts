import type { AnalyticsContextValue } from '@/contexts/AnalyticsContext';
import type { NotificationPermissionStatus } from '@/contexts/NotificationsContext';
import { CUSTOMER_IO_DEEPLINK_PREFIX } from '@/defines';
import { openAddress } from '@/device/links';
import { isWebAddress } from '@/device/links/allowed';
import { notifications } from '@/device/notifications';
import type { PushData } from '@/device/notifications/types';
import { navigationRef } from '@/navigation/navigationRef';
import { parseQueryParams } from '@/providers/DeepLinksProvider/queryStrings';
import { createStore } from '@/utils/createStore';
import { log } from '@/utils/log';
import { isFilled } from '@/utils/validation';
import {
  hasPermissionsAction,
  parsePushTokenFromRawToken,
  requestPermissionsAction,
} from './pushPermissions';

type Helpers = Pick<AnalyticsContextValue, 'registerCustomerIoDevice'> & {
  showToast: (message: string) => void;
};
type SocialTarget = { postId: string; communityId: string; commentId?: string };

/** The first screen needs this long to slide in. Only then another one may open over it. */
const FIRST_SCREEN_MS = 500;
const RETRY_MS = 100;

const record = (value: unknown) => (value && typeof value === 'object' ? (value as PushData) : {});

function socialTarget({ eventName, communityId, postId, commentId }: PushData): SocialTarget | undefined {
  if (!isFilled(eventName) || !isFilled(communityId) || !isFilled(postId)) return undefined;
  return { postId, communityId, ...(isFilled(commentId) && { commentId }) };
}

const linkOf = (data: PushData) =>
  [record(data.push).link, record(record(data.CIO).push).link, data.link].find(isFilled);

/** During sign-in, onboarding and a forced update no post can be opened. */
const isMemberInside = () => {
  const routes = navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined;
  return !!routes && !routes.some(({ name }) => name === 'Onboarding' || name === 'ForceUpdate');
};

/** Everything about pushes: may they come, where to, and what a tapped one opens. */
export function createNotifications(helpers: Helpers) {
  const store = createStore<{ linkParams?: Record<string, string>; fcmToken?: string }>({});
  let waiting: SocialTarget | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function openNetwork({ postId, communityId, commentId }: SocialTarget) {
    try {
      navigationRef.navigate('App', { screen: 'Network', params: { postId, communityId, commentId } });
    } catch (error) {
      log('[NOTIFICATIONS]', 'The post could not be opened', error);
    }
  }

  /** When a tapped push has started the application, there is no screen yet to open it in. So it waits here. */
  function openWaiting() {
    if (!waiting || !isMemberInside()) return;
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (!waiting || !isMemberInside()) return;
      const target = waiting;
      waiting = undefined;
      openNetwork(target);
    }, FIRST_SCREEN_MS);
  }

  function openLink(link: string) {
    if (isWebAddress(link)) {
      void openAddress(link);
    } else if (link.startsWith(CUSTOMER_IO_DEEPLINK_PREFIX)) {
      try {
        store.set({ linkParams: parseQueryParams(link) });
      } catch {
        log('[NOTIFICATIONS]', 'Unreadable parameters');
      }
    } else if (link.includes('://')) {
      log('[NOTIFICATIONS]', 'Invalid link format');
      helpers.showToast('Something went wrong. Please try again later.');
    }
  }

  function onTapped(data: PushData) {
    const target = socialTarget(data);
    const link = linkOf(data);
    if (target && isMemberInside()) {
      openNetwork(target);
    } else if (target) {
      waiting = target;
    } else if (link) {
      openLink(link);
    } else {
      log('[NOTIFICATIONS]', 'Failed to parse deeplink');
    }
  }

  function onToken(token: string) {
    void helpers.registerCustomerIoDevice(token);
    store.set({ fcmToken: token });
  }

  async function register({ allowed }: NotificationPermissionStatus) {
    const token = allowed ? await notifications.pushToken() : undefined;
    if (token) onToken(token);
    else if (allowed) log('[NOTIFICATIONS]', 'Push token not available yet');
    return parsePushTokenFromRawToken(token);
  }

  /** Listens for tokens and taps for as long as the provider is there. Returns a function that ends it. */
  function start() {
    const releases = new Set<() => void>();

    /** Each listener is begun by itself: on a device that lacks one of the system's services, the others still work. */
    function listen(begin: () => () => void, wait = RETRY_MS) {
      try {
        releases.add(begin());
      } catch {
        const retry = setTimeout(() => listen(begin, 2 * wait), wait);
        releases.add(() => clearTimeout(retry));
      }
    }
    listen(() => navigationRef.addListener('ready', openWaiting));
    listen(() => navigationRef.addListener('state', openWaiting));
    listen(() => notifications.onPushToken(onToken));
    listen(() => notifications.onTapped(onTapped));
    return () => {
      clearTimeout(timer);
      releases.forEach((end) => end());
    };
  }

  return {
    store,
    start,
    value: {
      async justCheckForNotificationsPermissions() {
        const status = await hasPermissionsAction();
        await register(status);
        return status;
      },
      askForNotificationsPermissions: async () => register(await requestPermissionsAction()),
      clearNewCIONotificationDeepLinkParams: () => store.set({ linkParams: undefined }),
    },
  };
}
