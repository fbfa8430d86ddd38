/**
 * Gives a failure a `kind` to branch on; without a message, the kind serves as one.
 */
export type SocialErrorKind =
  'notSignedIn' | 'forbidden' | 'notFound' | 'invalid' | 'blockedWord' | 'offline' | 'failed';

export class SocialError extends Error {
  constructor(
    readonly kind: SocialErrorKind,
    message: string = kind,
  ) {
    super(message);
    this.name = 'SocialError';
  }
}
