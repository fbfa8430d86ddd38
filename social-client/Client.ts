import { networkChanged, onNextConnection } from './core/connection';
import { type SocketMaker, setEndpoint } from './core/endpoint';
import {
  ask,
  login,
  onSessionStateChange,
  reconnect,
  registerPush,
  secureLogout,
  unregisterPush,
  userId,
} from './core/session';
import type { Done } from './types';

export type SocialSettings = { userPrivacySetting: 'public' | 'private' };
export type SocialClient = {
  /** The signed-in member; nobody before the first login. */
  readonly userId?: string;
  getSocialSettings: () => Promise<SocialSettings>;
};
export type ClientOptions = {
  /** Such as `https://…/social`; "/social" stands for the host that the page came from. */
  apiEndpoint: { http: string };
  /** For platforms without a WebSocket of their own. */
  WebSocket?: unknown;
};

const client: SocialClient = {
  get userId() {
    return userId();
  },
  getSocialSettings: () => ask<SocialSettings>('getSocialSettings'),
};

export const Client = {
  createClient(apiKey: string, apiRegion: string, { apiEndpoint, WebSocket }: ClientOptions): SocialClient {
    const key = `${apiRegion}:${apiKey}`;
    if (setEndpoint({ http: apiEndpoint.http, key, WebSocket: WebSocket as SocketMaker })) reconnect();
    return client;
  },
  login,
  secureLogout,
  onSessionStateChange,
  networkChanged,
  onNextConnection,
  registerPushNotification: (token: string): Done => registerPush(token).then(() => true as const),
  unregisterPushNotification: (): Done => unregisterPush().then(() => true as const),
};
