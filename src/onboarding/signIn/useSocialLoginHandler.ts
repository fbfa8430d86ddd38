import { use, useEffect } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AuthContext } from '@/contexts/AuthContext';
import { prepareLogins } from '@/services/socialLogin';
import { createSocialLogin, type SocialLoginCallbacks } from './createSocialLogin';
import { openSignInScreen } from './openSignInScreen';

/** What follows is the same wherever a social sign-in starts. After a success the provider has moved on already. */
const whatFollows: SocialLoginCallbacks = {
  onLinkSocialWithEmail: (email) => openSignInScreen('LoginSocial', { email }),
  onCreateSocialAccount: (payload, socialProviderType) =>
    openSignInScreen('LoginSignupConfirm', { payload, socialProviderType }),
  onSuccess: () => {},
};

export function useSocialLoginHandler(callbacks = whatFollows) {
  const auth = use(AuthContext);
  const { setIsLoading } = use(ActivityIndicatorContext);
  useEffect(prepareLogins, []);
  return createSocialLogin({ ...auth, setIsLoading }, callbacks);
}
