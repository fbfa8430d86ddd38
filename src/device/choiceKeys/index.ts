/*
 * Gives the rows no extra properties, so arrow keys do nothing here.
 */
import type { ChoiceKeys } from './types';

export const choiceKeys: ChoiceKeys = {};
