import { Client } from 'social-client/Client';
import type { SessionState } from 'social-client/types';

import { getNetworkIds, getRozadAuthToken } from '@/api/networks';
import { ROZAD_COMMUNITY_IdS } from '@/defines';
import { watchAppPresence } from '@/device/appState';
import { watchConnection } from '@/device/network';
import { createStore } from '@/utils/createStore';
import { log, warn } from '@/utils/log';
import { autoJoinCommunities } from './autoJoinCommunities';

/** Screens don't wait longer than this for a session. */
const PATIENCE_MS = 8000;
/** The pause before we try again by ourselves. Each is twice as long as the one before. */
const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 300_000;

type State = {
  sessionState: SessionState;
  /** The token together with its member, so that it is never used for another one. */
  identity?: { userId: string; authToken: string };
  hasTimedOut: boolean;
  /** No token, a refused login, or a session that has ended. */
  hasFailed: boolean;
  communityIds: readonly string[];
};

/** The way of the signed-in member into the social cloud, and out of it. */
export function createRozadSession() {
  const store = createStore<State>({
    sessionState: 'notLoggedIn',
    hasTimedOut: false,
    hasFailed: false,
    communityIds: ROZAD_COMMUNITY_IdS,
  });
  let memberId: string | undefined;
  /** Grows with every try. An answer to an earlier try is dropped. */
  let attempt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let pause = FIRST_PAUSE_MS;
  let areCommunitiesKnown = false;
  let lastJoin: string | undefined;

  function awaitSession() {
    clearTimeout(timer);
    if (!memberId || store.get().sessionState === 'established') return;
    timer = setTimeout(() => {
      warn('[ROZAD] Session establishment timed out — unblocking UI.');
      store.set({ hasTimedOut: true });
    }, PATIENCE_MS);
  }

  function fail() {
    store.set({ hasFailed: true });
    clearTimeout(retry);
    retry = setTimeout(() => void connect(), pause);
    pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
  }

  /** Fetches a token, with which the kit then logs in. `hasFailed` stays true until there is a session. */
  async function connect() {
    const mine = ++attempt;
    const userId = memberId;
    clearTimeout(retry);
    store.set({ identity: undefined });
    if (!userId) return;
    const authToken = await getRozadAuthToken();
    if (mine !== attempt) return;
    if (authToken) store.set({ identity: { userId, authToken } });
    else {
      warn('[ROZAD] Failed to fetch auth token — Rozad login will be skipped.');
      fail();
    }
  }

  /** Tries at once, because somebody waits for it. */
  function begin() {
    pause = FIRST_PAUSE_MS;
    store.set({ hasFailed: false, hasTimedOut: false });
    awaitSession();
    void connect();
  }

  function joinCommunities() {
    const { sessionState, communityIds } = store.get();
    if (sessionState !== 'established' || !memberId || !areCommunitiesKnown || !communityIds.length) return;
    const key = `${memberId}:${communityIds.join()}`;
    if (key === lastJoin) return;
    lastJoin = key;
    void autoJoinCommunities(memberId, communityIds);
  }

  async function fetchCommunities(userId: string) {
    const found = await getNetworkIds();
    if (userId !== memberId) return;
    areCommunitiesKnown = true;
    store.set({ communityIds: found.length ? found : ROZAD_COMMUNITY_IdS });
    joinCommunities();
  }

  function setMember(next?: string) {
    if (next === memberId) return;
    const former = memberId;
    memberId = next;
    areCommunitiesKnown = false;
    // Set before the logout, so that its report doesn't count as a failure of the next member's session.
    store.set({ identity: undefined, sessionState: 'notLoggedIn' });
    // This also ends the pushes of the network on this device.
    if (former)
      Client.secureLogout().catch((error) => log('[ROZAD] Error logging out after profile removal:', error));
    begin();
    if (next) void fetchCommunities(next);
  }

  function onSessionState(sessionState: SessionState) {
    log('[ROZAD] Session state changed:', sessionState);
    store.set({ sessionState });
    if (sessionState === 'established') {
      pause = FIRST_PAUSE_MS;
      store.set({ hasFailed: false });
    } else if (sessionState !== 'connecting' && store.get().identity) fail();
    awaitSession();
    joinCommunities();
  }

  function start() {
    const releases = [
      Client.onSessionStateChange(onSessionState),
      // A new connection tries again by itself, so that nobody has to press "Try again".
      watchConnection(({ kind }) => {
        Client.networkChanged(kind !== 'none');
        if (kind !== 'none' && store.get().hasFailed) void connect();
      }),
      watchAppPresence((presence) => {
        if (presence === 'active' && store.get().hasFailed) void connect();
      }),
    ];
    return () => {
      attempt += 1;
      clearTimeout(timer);
      clearTimeout(retry);
      releases.forEach((release) => release());
    };
  }

  async function renewToken() {
    const token = await getRozadAuthToken();
    if (!token) warn('[ROZAD] Failed to fetch a fresh auth token for session renewal.');
    return token;
  }

  return { store, start, setMember, renewToken, retry: begin };
}
