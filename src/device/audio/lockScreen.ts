import { Platform } from 'react-native';
import type { AudioPlayer } from 'expo-audio';
import { createVideoPlayer } from 'expo-video';

import type { AudioTrack } from './types';

let isShown = false;

/**
 * On iOS every video takes expo-video's own buttons off the lock screen when it goes, and everybody's as long as
 * expo-video has made none (57.0.5, `removeNowPlayingTargets`). So it makes some, before the lesson's are there.
 */
function keepButtonsFromVideos() {
  const video = createVideoPlayer(null);
  video.showNowPlayingNotification = true;
  video.release();
}

/** iOS adds another set of buttons, which all act at once, whenever a player is made the lock screen's. So it stays. */
export function showOnLockScreen(player: AudioPlayer, { title, artist, artwork }: AudioTrack) {
  const shown = { title, artist, artworkUrl: artwork || undefined };
  if (isShown) {
    player.updateLockScreenMetadata(shown);
    return;
  }
  if (Platform.OS === 'ios') keepButtonsFromVideos();
  // The library fixes the length of these jumps at 10 s.
  player.setActiveForLockScreen(true, shown, { showSeekForward: true, showSeekBackward: true });
  isShown = true;
}

export function leaveLockScreen(player: AudioPlayer) {
  if (!isShown) return;
  if (Platform.OS === 'ios') {
    player.updateLockScreenMetadata({ title: '', artist: '' });
    // Its buttons find nothing to play.
    player.replace({});
  } else {
    player.clearLockScreenControls();
    isShown = false;
  }
}
