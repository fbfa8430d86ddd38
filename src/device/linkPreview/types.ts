export type PagePreview = { title?: string; description?: string; image?: string };

/**
 * Reads what the page behind an address says of itself. Nothing when it doesn't answer in time, or when the
 * address leads to this device or its network. Never fails.
 */
export type ReadPreview = (address: string) => Promise<PagePreview | undefined>;
