/*
 * Erases one member within a single store.together call: the paths under the profile, the member
 * record, the documents whose owner field equals the uid, and last the person on the social
 * server.
 */
import type { Store } from '../store';
import type { SocialServer } from '../types';

/**
 * Pairs a collection with the field that names its owner; a collection without a row here is not
 * searched.
 */
const ownedBy: [collection: string, member: string][] = [
  ['notes', 'profileId'],
  ['lessonReactions', 'userId'],
  ['lessonScoring', 'userId'],
  ['dailySessionPlays', 'userId'],
  ['activity', 'userId'],
  ['votes', 'userId'],
  ['diagnostics', 'userId'],
  ['handoffTokens', 'userId'],
];

/** Leaves nothing of a member behind: profile, records and the person in the social network. */
export function forgetMember(store: Store, social: SocialServer, uid: string) {
  store.together(() => {
    store.pathsUnder(`profiles/${uid}`).forEach(store.delete);
    store.delete(`members/${uid}`);
    for (const [collection, member] of ownedBy)
      for (const { path, data } of store.list(collection)) if (data[member] === uid) store.delete(path);
    social.removePerson(uid);
  });
}
