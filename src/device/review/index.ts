/*
 * Puts the store's prompt behind promises that turn a rejection into `false` or a log entry.
 */
import { Platform } from 'react-native';
import * as StoreReview from 'expo-store-review';

import { openAddress } from '@/device/links';
import { log } from '@/utils/log';
import type { StoreReview as Contract } from './types';

export const storeReview = {
  isAvailable: () => StoreReview.isAvailableAsync().catch(() => false),
  ask: () => StoreReview.requestReview().catch((error) => log('[REVIEW]', 'Failed to ask', error)),
  // `&` continues a query, so the Android address must already have one; the iOS address must not.
  openPage: ({ ios, android }) =>
    openAddress(Platform.OS === 'ios' ? `${ios}?action=write-review` : `${android}&showAllReviews=true`),
} satisfies Contract;
