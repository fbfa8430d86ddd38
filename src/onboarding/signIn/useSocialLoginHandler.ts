import { use, useEffect } from 'react';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AuthContext } from '@/contexts/AuthContext';
import { prepareLogins } from '@/services/socialLogin';
import { createSocialLogin, type SocialLoginCallbacks } from './createSocialLogin';
import { openSignInScreen } from './openSignInScreen';

/**
 * The screens that follow a social sign-in, wherever it started. After a success there is nothing to do here:
 * `AuthProvider` has opened the next screen already.
 */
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
