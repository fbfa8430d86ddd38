/*
 * Plays an expert's video in a web page inside a modal. The `youtubeId` of the open video place
 * drives it all: the modal's visibility, the system's way back, the pause of the lesson and the
 * web page itself. Each way out calls the same `close`, which changes only the places; the rest
 * follows from the missing id.
 */
import { use, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useSystemBack } from '@/device/back';
import { Modal } from '@/device/modal/Modal';
import { WebPage } from '@/device/webPage/WebPage';
import { lineIcon } from '@/theme/icons/Drawing';
import { usePlace } from '@/v2/shell/usePlace';
import type { Shell } from '@/v2/shell/useShell';

type Props = { shell: Shell };

export const CloseIcon = lineIcon('M6 6L18 18M18 6L6 18', 20, 2.2, { strokeLinecap: 'round' });

/**
 * The id is encoded so that it stays one segment of the path: `a/b?c` becomes `a%2Fb%3Fc` and
 * can't add parameters of its own.
 */
const playerAddress = (id: string) =>
  `https://www.youtube.com/embed/${encodeURIComponent(id)}?autoplay=1&playsinline=1&rel=0&modestbranding=1`;

/** An expert's video over everything. */
export function VideoPlace({ shell: { places } }: Props) {
  const youtubeId = usePlace(places, 'video')?.youtubeId;
  const close = () => places.close('video');
  // Listens only while a video is open, since the component itself stays mounted without one.
  useSystemBack(close, !!youtubeId);
  // The lesson that plays is paused here: the video starts by itself, and its player is a web page that doesn't tell us
  // when it is heard.
  const { playerPause } = use(TrackPlayerContext);
  // Runs again for another id, and does nothing once the id is gone: closing the video doesn't
  // resume the lesson.
  useEffect(() => {
    if (youtubeId) playerPause();
  }, [youtubeId, playerPause]);
  // The web page exists only with an id, so closing unmounts it, and its sound doesn't go on while
  // the modal fades out.
  return (
    <Modal transparent visible={!!youtubeId} animationType="fade" onRequestClose={close}>
      <View style={styles.scrim}>
        {youtubeId && (
          <View style={styles.video}>
            <WebPage url={playerAddress(youtubeId)} title="Expert video" />
          </View>
        )}
        <Pressable role="button" aria-label="Close" hitSlop={10} onPress={close} style={styles.close}>
          <CloseIcon color="#fff" />
        </Pressable>
      </View>
    </Modal>
  );
}

/**
 * The scrim's padding sets the video's size: a window 360 wide leaves 320, and 16:9 makes that 180
 * high.
 */
const styles = StyleSheet.create({
  scrim: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: 'rgba(4,8,14,0.95)' },
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.15)',
  },
  video: {
    width: '100%',
    aspectRatio: 16 / 9,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#000',
  },
});
