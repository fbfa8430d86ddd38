import type { PageTexts } from './types';

/** Not needed on phones: only a browser's page can be reloaded while somebody types. */
export const pageTexts: PageTexts = { read: () => undefined, keep: () => {}, forget: () => {} };
