/*
 * Leaves emoji to the system by naming no font family.
 */
import type { EmojiFamily } from './types';

export const emojiFamily = undefined satisfies EmojiFamily as EmojiFamily;
