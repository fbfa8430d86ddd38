import type { PageTexts } from './types';

/** Nothing loads an installed application anew. */
export const pageTexts: PageTexts = { read: () => undefined, keep: () => {}, forget: () => {} };
