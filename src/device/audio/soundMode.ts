import { Platform } from 'react-native';
import { setAudioModeAsync } from 'expo-audio';

import { log } from '@/utils/log';

let isClaimed = false;

/**
 * Sound in the background, and no other beside it. iOS needs to be told again: videos, even silent ones, let other
 * applications play along, and then the lock screen shows no buttons. Android is told once, with the first lesson:
 * before version 12, expo-audio 57 puts a running call on the loudspeaker with it.
 */
export async function claimSound() {
  if (isClaimed && Platform.OS === 'android') return;
  try {
    await setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: 'doNotMix',
    });
    isClaimed = true;
  } catch (error) {
    log('[PLAYER]', 'The lock screen may lack its buttons', error);
  }
}
