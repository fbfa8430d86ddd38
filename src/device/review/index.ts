import { Platform } from 'react-native';
import * as StoreReview from 'expo-store-review';

import { APPSTORE_URL, PLAY_STORE_URL } from '@/defines';
import { openAddress } from '@/device/links';
import type { StoreReview as Contract } from './types';
import { log } from '@/utils/log';

export const storeReview = {
  isAvailable: () => StoreReview.isAvailableAsync().catch(() => false),
  ask: () => StoreReview.requestReview().catch((error) => log('[REVIEW]', 'Failed to ask', error)),
  openPage: () =>
    openAddress(
      Platform.OS === 'ios' ? `${APPSTORE_URL}?action=write-review` : `${PLAY_STORE_URL}&showAllReviews=true`,
    ),
} satisfies Contract;
