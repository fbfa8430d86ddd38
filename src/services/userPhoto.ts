import { onAuthStateChanged, type User } from 'firebase/auth';

import { auth } from './firebase';

/** Tells the picture of whoever is signed in, now and after every change. Returns a function that ends it. */
export function watchUserPhoto(listener: (address?: string) => void) {
  let latest: User | null = null;
  return onAuthStateChanged(auth(), async (user) => {
    latest = user;
    // The record on the device may be older than the picture.
    if (user && !user.photoURL) await user.reload().catch(() => {});
    if (latest === user) listener(user?.photoURL ?? undefined);
  });
}
