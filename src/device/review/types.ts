import type { StorePages } from '@/device/links/types';

export type StoreReview = {
  /** Whether the store's own prompt can be shown here. */
  isAvailable: () => Promise<boolean>;
  /** Asks the store to show its prompt. The store tells nobody whether it did, nor what the member chose. */
  ask: () => Promise<void>;
  /** The store's page, open at the reviews. */
  openPage: (pages: StorePages) => Promise<boolean>;
};
