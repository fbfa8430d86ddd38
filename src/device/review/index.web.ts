/*
 * Never offers a prompt in browsers; only the Android store's page can be opened.
 */
import { openAddress } from '@/device/links';
import type { StoreReview } from './types';

export const storeReview = {
  isAvailable: async () => false,
  ask: async () => {},
  openPage: ({ android }) => openAddress(`${android}&showAllReviews=true`),
} satisfies StoreReview;
