import { SocialError } from 'social-client/SocialError';

import { showAlert } from '@/device/dialogs';

/** What the cloud says of a text that it doesn't take. */
const text_contain_blocked_word = 'Text contain blocked word';

export const isBlockedWord = (error: unknown) => error instanceof SocialError && error.kind === 'blockedWord';

/** Says why a form was not taken; `otherwise` is for all but a blocked word. */
export const alertNotTaken = (error: unknown, otherwise: string) =>
  showAlert('', isBlockedWord(error) ? text_contain_blocked_word : otherwise);

/** For every write of a text: the member learns of a blocked word, and the caller of every failure. */
export async function withBlockedWordAlert<T>(write: Promise<T>): Promise<T> {
  try {
    return await write;
  } catch (error) {
    if (isBlockedWord(error)) showAlert('', text_contain_blocked_word);
    throw error;
  }
}
