/*
 * Hands the text to a view as its accessibility hint.
 */
import type { Described } from './types';

export const described: Described = (text) => ({ accessibilityHint: text });
