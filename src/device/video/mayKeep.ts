/** Whether a player may keep what it loaded: stored files are here already, and iOS can't keep streams in parts. */
export const mayKeep = (uri: string) => /^https?:(?!.*\.m3u8)/i.test(uri);
