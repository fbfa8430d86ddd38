/**
 * Whether expo-video may keep what it has loaded. Stored files are on the device already, and iOS can't keep streams
 * (`.m3u8`).
 */
export const mayKeep = (uri: string) => /^https?:(?!.*\.m3u8)/i.test(uri);
