/*
 * Answers calls about the member's own account: deleting it, demanding an update, showing
 * progress, issuing short-lived tokens and counting time spent in the application. The functions
 * get the store, clock and token signer from their context, and turn a request down by throwing a
 * `Refusal`. Progress is read from the same activity that time reports change, and both derive the
 * day from the context's clock and time zone.
 */
import { Refusal } from '../types';
import type { CloudFunction } from '../types';
import type { HandoffToken } from '../records';
import { activityOf, activityOn, changeActivity } from '../world/activity';
import { dayOf } from '../world/days';
import { missionsDone, missionsOn, totalsOf, weekOf } from '../world/progress';

const shortToken = 10 * 60; // seconds

const demandedUpdate = {
  title: 'A new KELO is here',
  description: 'This version no longer works with our services. Update now to keep growing.',
  highlightedText: 'Update now',
  cta: 'Update',
};

export const account: Record<string, CloudFunction> = {
  deleteAccountSecondGen: ({ accounts, uid, email }, request) => {
    // Only the sent address is put into lower case, so this relies on `email` being so already.
    if (typeof request.email !== 'string' || request.email.toLowerCase() !== email)
      throw new Refusal('generic', 'This is not the e-mail of the signed-in account');
    accounts.remove(uid);
    return { data: true };
  },

  getForceUpdateStatusSecondGen: ({ switches }) => {
    if (!switches.on('force-update')) return { forceUpdate: false };
    return { forceUpdate: true, ...demandedUpdate };
  },

  getProfileProgressThirdGen: ({ store, uid, clock, timeZone }) => {
    const today = dayOf(clock.now(), timeZone);
    const days = activityOf(store, uid);
    const week = weekOf(today);
    return {
      data: {
        missions: missionsOn(store, activityOn(store, uid, today)),
        dailyMissionsCompletedCount: missionsDone(store, days),
        weekly: totalsOf(days.filter(({ day }) => week.includes(day))),
        allTime: totalsOf(days),
        weekActivity: week.map((day) => ({ hasSession: activityOn(store, uid, day).finished.length > 0 })),
      },
    };
  },

  getRozadAuthTokenSecondGen: ({ switches, tokens, uid }) => {
    if (switches.on('social-token-off')) throw new Refusal('generic', 'No token for the network');
    return { data: { authToken: tokens.sign('social', uid, shortToken) } };
  },

  redeemAppHandoffTokenSecondGen: ({ store, clock, tokens }, { token }) => {
    const path = `handoffTokens/${token}`;
    // The pattern admits no slash, so a token can't reach a deeper path in the store.
    const found =
      typeof token === 'string' && /^[\w-]+$/.test(token) ? store.get<HandoffToken>(path) : undefined;
    if (!found) throw new Refusal('invalidHandoffToken');
    // Tested before the expiry, so a token that is both used and old is reported as used.
    if (found.usedAt) throw new Refusal('usedHandoffToken');
    if (found.expiresAt <= clock.now()) throw new Refusal('expiredHandoffToken');
    // Noted before the new token is signed, so that a second call with the same one is refused.
    store.patch<HandoffToken>(path, { usedAt: clock.now() });
    return { data: { customToken: tokens.sign('custom', found.userId, shortToken), userId: found.userId } };
  },

  reportAppTimeThirdGen: ({ store, uid, clock, timeZone }, { seconds }) => {
    if (!Number.isInteger(seconds) || seconds < 1 || seconds > 300)
      throw new Refusal('generic', 'Between 1 and 300 seconds can be reported');
    const now = clock.now();
    // Taken from all days, so that a report just after midnight is still measured against
    // yesterday's last one.
    const reports = activityOf(store, uid).map(({ reportedAt = 0 }) => reportedAt);
    // Times ahead of the clock are ignored, since it can be set back. The 0 lets a first report
    // count in full.
    const last = Math.max(0, ...reports.filter((time) => time <= now));
    // No more time is counted than has passed since the last report. So a report that is sent again counts nothing.
    const credited = Math.min(seconds, Math.max(0, Math.floor((now - last) / 1000)));
    // The time of the report moves on even if nothing is credited. After 40 seconds, a report of
    // 60 adds 40.
    changeActivity(store, uid, dayOf(now, timeZone), (day) => ({
      seconds: day.seconds + credited,
      reportedAt: now,
    }));
    return { data: { credited } };
  },
};
