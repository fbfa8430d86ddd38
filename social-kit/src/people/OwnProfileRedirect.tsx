/*
 * Draws nothing and, once the client has a user id, replaces itself with that member's
 * `UserProfile`, so going back does not land here.
 */
import { useEffect } from 'react';

import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';

/** Becomes the member's own profile. */
export default function OwnProfileRedirect({ navigation }: KitScreenProps<'MyUserProfile'>) {
  const { userId } = useAuth().client;
  useEffect(() => {
    if (userId) navigation.replace('UserProfile', { userId, isBackEnabled: false });
  }, [navigation, userId]);
  return null;
}
