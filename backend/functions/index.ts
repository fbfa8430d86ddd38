import type { CloudFunction } from '../types';

import { account } from './account';
import { catalogue } from './catalogue';
import { growth } from './growth';
import { homeFeed } from './homeFeed';
import { journal } from './journal';
import { lessons } from './lessons';
import { surveys } from './surveys';
import { tabs } from './tabs';

/** Every cloud function under its full name. */
export const functions: Record<string, CloudFunction> = {
  ...account,
  ...lessons,
  ...catalogue,
  ...homeFeed,
  ...journal,
  ...growth,
  ...surveys,
  ...tabs,
};

/** Those that answer without a sign-in too. */
export const openFunctions = new Set(['getForceUpdateStatusSecondGen', 'redeemAppHandoffTokenSecondGen']);
