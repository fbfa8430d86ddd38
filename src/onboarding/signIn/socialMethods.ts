import { offeredLogins } from '@/services/socialLogin';
import { FacebookLogo, GoogleLogo } from './logos';

/** The providers that this build has its settings for. */
export const socialMethods = (
  [
    { method: 'Google', Logo: GoogleLogo },
    { method: 'Facebook', Logo: FacebookLogo },
  ] as const
).filter(({ method }) => offeredLogins[method]);
