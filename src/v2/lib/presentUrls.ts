/**
 * Drops missing and empty urls and keeps the others in order.
 */
export const presentUrls = (...urls: (string | undefined)[]) => urls.filter((url): url is string => !!url);
