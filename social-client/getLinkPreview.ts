import { ask } from './core/session';
import type { LinkPreview } from './types';

/** Nothing where the cloud knows no preview of that page. */
export const getLinkPreview = async (address: string) =>
  (await ask<LinkPreview | null>('getLinkPreview', { address })) ?? undefined;
