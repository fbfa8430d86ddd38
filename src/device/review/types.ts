import type { StorePages } from '@/device/links/types';

export type StoreReview = {
  /** Whether the store's own prompt can be shown here. */
  isAvailable: () => Promise<boolean>;
  /** Asks the store for its prompt. Whether it appears, and what is chosen there, nobody is told. */
  ask: () => Promise<void>;
  /** The store's page, open at the reviews. */
  openPage: (pages: StorePages) => Promise<boolean>;
};
