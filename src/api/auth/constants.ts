export const GOOGLE_PROVIDER_ID = 'google.com';
export const FACEBOOK_PROVIDER_ID = 'facebook.com';
export const APPLE_PROVIDER_ID = 'apple.com';
export const EMAIL_PROVIDER_ID = 'password';

/** The names of the sign-in methods: what is stored and shown, in place of the providers' ids. */
export const FIREBASE_PROVIDER_IDS = ['Google', 'Facebook', 'Apple', 'Email and password'] as const;

export type SignInMethodName = (typeof FIREBASE_PROVIDER_IDS)[number];

export const METHOD_BY_PROVIDER_ID: Record<string, SignInMethodName> = {
  [GOOGLE_PROVIDER_ID]: 'Google',
  [FACEBOOK_PROVIDER_ID]: 'Facebook',
  [APPLE_PROVIDER_ID]: 'Apple',
  [EMAIL_PROVIDER_ID]: 'Email and password',
};
