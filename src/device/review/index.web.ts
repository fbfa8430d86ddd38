import { PLAY_STORE_URL } from '@/defines';
import { openAddress } from '@/device/links';
import type { StoreReview } from './types';

export const storeReview = {
  isAvailable: async () => false,
  ask: async () => {},
  openPage: () => openAddress(`${PLAY_STORE_URL}&showAllReviews=true`),
} satisfies StoreReview;
