import { createContext, use, useEffect, useEffectEvent, useState, type PropsWithChildren } from 'react';
import { Client, type SocialClient } from 'social-client/Client';
import type { SessionState } from 'social-client/types';

import { useSlice } from '../store/createSlice';
import { createSession, type RenewToken } from './createSession';

export type SessionProps = {
  /** Nobody is logged in without it. Who it names, and the token, have to belong together. */
  userId?: string;
  displayName: string;
  apiKey: string;
  apiRegion: string;
  apiEndpoint: string;
  authToken?: string;
  /** Gives a fresh token before the session ends. */
  onRenewAuthToken?: RenewToken;
  /** The device's address for pushes. */
  fcmToken?: string;
};

export type AuthContextValue = {
  /** Its `userId` is the signed-in member. */
  client: Partial<SocialClient>;
  isConnecting: boolean;
  /** True with a live session, also while it is renewed. */
  isConnected: boolean;
  /** Why the last login failed. */
  error: string;
  sessionState: SessionState | '';
  apiRegion: string;
  login: () => Promise<void>;
  /** Takes the device's push registration back, too. */
  logout: () => Promise<void>;
};

const nothing = async () => undefined;

export const AuthContext = createContext<AuthContextValue>({
  client: {},
  isConnecting: false,
  isConnected: false,
  error: '',
  sessionState: '',
  apiRegion: 'sg',
  login: nothing,
  logout: nothing,
});

export function AuthContextProvider({ children, ...props }: PropsWithChildren<SessionProps>) {
  const { userId, apiKey, apiRegion, apiEndpoint, authToken, fcmToken } = props;
  // Made while drawing, not in an effect: the components below ask for posts and pictures in theirs.
  const [client] = useState(() =>
    Client.createClient(apiKey, apiRegion, { apiEndpoint: { http: apiEndpoint } }),
  );
  const [session] = useState(createSession);
  const state = useSlice(session.state, (held) => held);

  async function login() {
    const { displayName, onRenewAuthToken } = props;
    if (userId) await session.login({ userId, displayName, authToken }, onRenewAuthToken);
  }
  const start = useEffectEvent(login);

  useEffect(() => session.start(), [session]);
  // A new token for the same member means a new try. Renewals during a session don't come this way.
  useEffect(() => void start(), [userId, authToken]);
  useEffect(() => session.setPushToken(fcmToken), [session, fcmToken]);

  const value = { ...state, client, login, logout: Client.secureLogout, apiRegion: apiRegion.toLowerCase() };
  return <AuthContext value={value}>{children}</AuthContext>;
}

export const useAuth = () => use(AuthContext);
