import type { ReadPreview } from './types';

// Browsers let no page read another one.
export const readPreview = (async () => undefined) satisfies ReadPreview;
