import { Platform } from 'react-native';
import type { AudioPlayer } from 'expo-audio';
import { createVideoPlayer } from 'expo-video';

import type { AudioTrack } from './types';

let isShown = false;

/**
 * When a video goes, expo-video removes its buttons from the lock screen of iOS. As long as it has never made any, it
 * removes everybody's, the lesson's too (57.0.5, `removeNowPlayingTargets`). So this lets it make some first.
 */
function keepButtonsFromVideos() {
  const video = createVideoPlayer(null);
  video.showNowPlayingNotification = true;
  video.release();
}

/**
 * On iOS each `setActiveForLockScreen` adds another set of buttons, and all sets act at once. So it is called only
 * once, and the player stays the lock screen's when a track is closed.
 */
export function showOnLockScreen(player: AudioPlayer, { title, artist, artwork }: AudioTrack) {
  const shown = { title, artist, artworkUrl: artwork || undefined };
  if (isShown) {
    player.updateLockScreenMetadata(shown);
    return;
  }
  if (Platform.OS === 'ios') keepButtonsFromVideos();
  // expo-audio fixes the length of these jumps at 10 s.
  player.setActiveForLockScreen(true, shown, { showSeekForward: true, showSeekBackward: true });
  isShown = true;
}

export function leaveLockScreen(player: AudioPlayer) {
  if (!isShown) return;
  if (Platform.OS === 'ios') {
    player.updateLockScreenMetadata({ title: '', artist: '' });
    // An empty source leaves the lock screen's buttons nothing to play.
    player.replace({});
  } else {
    player.clearLockScreenControls();
    isShown = false;
  }
}
