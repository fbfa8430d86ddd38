/*
 * Keeps a small slice of connection state in step with the social client and carries out login,
 * token renewal and push registration. Login reports progress and errors by itself, while
 * `isConnected` and `sessionState` come from the client's state events, so `start` has to be
 * subscribed for them to move. The push token and the connection may arrive in either order: both
 * paths try to register, and the attempt that finds both present goes through.
 */
import { Client } from 'social-client/Client';
import type { Identity, Renewal } from 'social-client/core/session';
import type { SessionState } from 'social-client/types';

import { warn } from '@/utils/log';
import { createSlice } from '../store/createSlice';
import { MEMBER_CHANGED } from '../store/memberChange';

type State = { isConnecting: boolean; isConnected: boolean; error: string; sessionState: SessionState | '' };
const untouched: State = { isConnecting: false, isConnected: false, error: '', sessionState: '' };

/** Gives a fresh token, or nothing when there is none to be had. */
export type RenewToken = () => Promise<string | undefined>;

/**
 * An empty message counts as none and gives the general sentence, so a failed login does not leave
 * `error` empty, which would read as no error.
 */
const messageOf = (error: unknown) =>
  (error as Error | undefined)?.message || 'Error while handling request!';

/** Calls one of the renewal's functions in any case, because the client waits for that. */
async function renew(renewal: Renewal, renewToken?: RenewToken) {
  if (!renewToken) return renewal.renew();
  // A rejected promise is treated like a missing token, so the client still gets its answer
  // through unableToRetrieveAuthToken.
  const token = await renewToken().catch(() => undefined);
  return token ? renewal.renewWithAuthToken(token) : renewal.unableToRetrieveAuthToken();
}

/** The member's session with the social cloud, as the kit's screens see it. */
export function createSession() {
  const state = createSlice(untouched, {
    change: (held, changes: Partial<State>) => ({ ...held, ...changes }),
  });
  let pushToken: string | undefined;
  let lastMember: string | undefined;

  async function registerPush() {
    // Called from two sides, so it returns quietly while the token or the connection is still
    // missing.
    if (!pushToken || !state.get().isConnected) return;
    await Client.registerPushNotification(pushToken).catch((error) =>
      warn('Error registering push notification:', error),
    );
  }

  async function login({ userId, displayName, authToken }: Identity, renewToken?: RenewToken) {
    // Emitted before the new login begins, so the former member's lists are emptied first. The
    // first login finds no lastMember and emits nothing, nor does a repeated login of the same
    // member.
    if (lastMember && lastMember !== userId) MEMBER_CHANGED.emit();
    lastMember = userId;
    state.change({ error: '', isConnecting: true });
    try {
      // An empty display name falls back to the user id, and `authToken` is left out altogether
      // when there is none instead of being passed as undefined.
      const identity = { userId, displayName: displayName || userId, ...(authToken && { authToken }) };
      await Client.login(identity, {
        sessionWillRenewAccessToken: (renewal) => void renew(renewal, renewToken),
      });
    } catch (error) {
      warn('[ROZAD] Login failed:', messageOf(error));
      state.change({ error: messageOf(error) });
    } finally {
      state.change({ isConnecting: false });
    }
  }

  function onState(sessionState: SessionState) {
    const hasEnded = sessionState === 'notLoggedIn' || sessionState === 'terminated';
    // Established means connected and an ended session means not connected; any other state keeps
    // the former answer. So a live session under renewal stays true, and a first login under way
    // stays false.
    const isConnected = sessionState === 'established' || (!hasEnded && state.get().isConnected);
    state.change({ sessionState, isConnected });
    // The state has to be changed before this line, because registerPush reads `isConnected` from
    // it.
    if (sessionState === 'established') void registerPush();
  }

  return {
    state,
    login,
    /** Returns a function that ends it. */
    start: () => Client.onSessionStateChange(onState),
    setPushToken: (token?: string) => {
      pushToken = token;
      void registerPush();
    },
  };
}
