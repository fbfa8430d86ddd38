import {
  createUserWithEmailAndPassword,
  FacebookAuthProvider,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  linkWithCredential,
  OAuthProvider,
  onAuthStateChanged,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  type AuthCredential,
  type User,
} from 'firebase/auth';

import { fastStore } from '@/device/storage';
import { deviceEvent } from '@/utils/deviceEvent';
import { toFailure, withLimit } from './failure';
import { auth } from './firebase';

export type { AuthCredential };
export type SignedInUser = { uid: string; email?: string };

/** What an account's provider gives: a signed statement of who somebody is, or the right to ask for it. */
export type ProviderToken =
  { idToken: string; accessToken?: never } | { accessToken: string; idToken?: never };

const LIMIT = 15_000;
/** For `signInMethods`. Shorter, because the member waits for its answer before the sign-in itself can begin. */
const METHODS_LIMIT = 6000;

const asUser = (user: User | null): SignedInUser | undefined =>
  user ? { uid: user.uid, email: user.email || undefined } : undefined;

/** Every call throws a `Failure` with the service's own code, such as "auth/wrong-password". */
async function ask<T>(run: () => Promise<T>, milliseconds = LIMIT): Promise<T> {
  try {
    return await withLimit(milliseconds, run());
  } catch (error) {
    throw toFailure(error);
  }
}

const signedIn = async (run: () => Promise<{ user: User }>) => asUser((await ask(run)).user);

export const createAccount = (email: string, password: string) =>
  signedIn(() => createUserWithEmailAndPassword(auth(), email, password));

export const signInWithEmail = (email: string, password: string) =>
  signedIn(() => signInWithEmailAndPassword(auth(), email, password));

/** Makes the account when the credential is new. */
export const signInWithSocialCredential = (credential: AuthCredential) =>
  signedIn(() => signInWithCredential(auth(), credential));

export const signInWithToken = (customToken: string) =>
  signedIn(() => signInWithCustomToken(auth(), customToken));

export const socialCredential = {
  google: ({ idToken, accessToken }: ProviderToken): AuthCredential =>
    GoogleAuthProvider.credential(idToken, accessToken),
  facebook: ({ idToken, accessToken }: ProviderToken, rawNonce?: string): AuthCredential =>
    idToken === undefined
      ? FacebookAuthProvider.credential(accessToken)
      : new OAuthProvider('facebook.com').credential({ idToken, rawNonce }),
  apple: ({ idToken }: ProviderToken, rawNonce?: string): AuthCredential =>
    new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
};

/** False when nobody is signed in. */
export async function linkToCurrentUser(credential: AuthCredential): Promise<boolean> {
  const user = auth().currentUser;
  if (!user) return false;
  await ask(() => linkWithCredential(user, credential));
  return true;
}

/** Empty for an unknown e-mail, and for every e-mail while Firebase's "email enumeration protection" is on. */
export const signInMethods = (email: string) =>
  ask(() => fetchSignInMethodsForEmail(auth(), email), METHODS_LIMIT);

export const sendPasswordReset = (email: string) => ask(() => sendPasswordResetEmail(auth(), email));

const MEMBER_LEFT_EVENT = deviceEvent<string>('member_left');
const remembered = fastStore('member');
let member = remembered.getString('id');
let hasAnswered = false;
/**
 * A member who pressed "sign out" in an earlier page, which was closed before Firebase had signed them out. They count
 * as signed out, and `follow` makes up for it.
 */
let leaving = remembered.getString('leaving');

const isIn = (user: User | null): user is User => !!user && user.uid !== leaving;

/** `last`: what is still to be done in the member's name. */
export async function signOut(last?: Promise<unknown>) {
  const { uid } = currentUser() ?? {};
  if (uid) remembered.set('leaving', uid);
  await last;
  await ask(() => auth().signOut());
}

/** Takes note of who is signed in now, and gives them. */
function follow(user: User | null): SignedInUser | undefined {
  if (!user) {
    leaving = undefined;
    remembered.delete('leaving');
  } else if (!isIn(user)) void auth().signOut();
  const present = isIn(user) ? asUser(user) : undefined;
  change(present?.uid);
  return present;
}

function change(uid?: string) {
  const former = member;
  member = uid;
  hasAnswered = true;
  if (former === uid) return;
  if (uid) remembered.set('id', uid);
  else remembered.delete('id');
  if (former) MEMBER_LEFT_EVENT.emit(former);
}

/** Until the sign-in service has answered, whoever was signed in last stands in, without their e-mail. */
export function currentUser(): SignedInUser | undefined {
  const user = auth().currentUser;
  if (user) return isIn(user) ? asUser(user) : undefined;
  return member && member !== leaving && !hasAnswered ? { uid: member } : undefined;
}

/** Ends when it is known for sure who is signed in. On a slow connection that takes up to a minute. */
export async function signInKnown() {
  await auth().authStateReady();
  follow(auth().currentUser);
}

/**
 * Runs when a member has signed out, or another one has taken their place. Whatever is held for the former member has
 * to be emptied then; the listener gets their id. It runs before `watchUser` tells who is signed in now.
 */
export const onMemberChange = MEMBER_LEFT_EVENT.listen;

/** Tells who is signed in, first as soon as it is known. Returns a function that ends it. */
export const watchUser = (listener: (user?: SignedInUser) => void) =>
  onAuthStateChanged(auth(), (user) => listener(follow(user)));
