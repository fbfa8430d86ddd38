import { createHash } from 'crypto';

import { SocialError } from '../../social-client/SocialError';
import type { SocialContext } from '../types';
import { type Args, invalid } from './args';
import { welcome } from './people';
import type { World } from './world';

const accessSeconds = 3600;
const purpose = 'social-access';

const refused = (message: string) => new SocialError('notSignedIn', message);

export type Sessions = ReturnType<typeof createSessions>;

/**
 * A login trades the short-lived token of the application's backend for an hour's access. Access is a signed
 * text too, so it outlives a restart; it ends early only with its person.
 */
export function createSessions(world: World, { tokens, switches }: SocialContext) {
  const grant = (userId: string) => ({
    access: tokens.sign(purpose, userId, accessSeconds),
    seconds: accessSeconds,
  });

  function memberOf(access: unknown) {
    const userId = tokens.check(purpose, access);
    return userId !== undefined && world.people.get(userId) ? userId : undefined;
  }

  return {
    memberOf,

    /** Why an access is no longer good: its person is gone, or its time is over. */
    reason: (access: unknown) =>
      tokens.check(purpose, access) === undefined
        ? refused('The access has ended')
        : new SocialError('notFound', 'The person is deleted'),

    login({ userId, displayName, authToken }: Args) {
      if (switches.on('social-login-fails')) throw new SocialError('failed', 'No login at the moment');
      const member = tokens.check('social', authToken);
      if (member === undefined || member !== userId) throw refused('The token is not valid for this member');
      // After an account was deleted, its token still works for a few minutes.
      if (!world.people.get(member) && !world.hasProfile(member)) throw refused('There is no such member');
      world.write(() => welcome(world, member, displayName));
      return grant(member);
    },

    renew: (access: unknown) => {
      const member = memberOf(access);
      if (member === undefined) throw refused('The access has ended');
      return grant(member);
    },
  };
}

const deviceId = (token: unknown) => {
  if (typeof token !== 'string' || !token || token.length > 4096) throw invalid('A push token is needed');
  return createHash('sha256').update(token).digest('hex');
};

/** A push token belongs to one member at a time. */
export const registerPush = (world: World, me: string, { token }: Args) =>
  world.devices.set(deviceId(token), { token: String(token), userId: me });

/** Needs no session, only the push token: a logout without a connection is made up for later. */
export const unregisterPush = (world: World, { token }: Args) => world.devices.delete(deviceId(token));
