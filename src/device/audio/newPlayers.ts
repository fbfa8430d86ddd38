import { Platform } from 'react-native';

/**
 * Whether a player that isn't on the lock screen yet may begin while the member is elsewhere. Android refuses it from
 * version 12 on: expo-audio and expo-video 57 only log that, and the sound stops within a minute. All audio lessons
 * share one player, each video has its own.
 */
export const mayBeginUnseen = () => Platform.OS !== 'android' || Number(Platform.Version) < 31;
