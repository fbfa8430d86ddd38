/*
 * Shows pictures full screen in a modal, with a header and footer over them and a video player on
 * top. `EnhancedImageViewing` mounts `Viewer` only while visible, so each opening starts with
 * fresh state. `ViewerPages` reports the current page and zoom; `Viewer` keeps both, hands the
 * page to the header and footer and hides them during zoom. Pressing play puts a video address
 * into state, which goes to `FullScreenVideo`, and closing the player clears it again.
 */
import { useState, type ComponentType } from 'react';
import { Pressable, StyleSheet, Text, View, type ModalProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Post } from 'social-client/types';

import { useSystemBack } from '@/device/back';
import { GestureRoot } from '@/device/gestures/GestureRoot';
import { Modal } from '@/device/modal/Modal';
import { FullScreenVideo } from '@/device/video/FullScreenVideo';
import { videoAddress } from '../data/files';
import { ViewerPages, type PagesProps } from './ViewerPages';

/**
 * The same shape serves the header and the footer; both are drawn anew with the current page as it
 * changes.
 */
type Edge = ComponentType<{ imageIndex: number }>;

type Props = PagesProps &
  Pick<ModalProps, 'animationType' | 'presentationStyle'> & {
    visible: boolean;
    onRequestClose: () => void;
    /** The pictures stand for videos: each has a button that plays its own. */
    isVideoButton?: boolean;
    /** In the order of the pictures. */
    videoPosts?: readonly Post['data'][];
    onClickPlayButton?: (index: number) => void;
    /**
     * Tells the caller which page is showing. Feeding that number back as `imageIndex` changes the
     * key of `Viewer`, which mounts it again and drops its zoom and video state.
     */
    onImageIndexChange?: (index: number) => void;
    backgroundColor?: string;
    /** In the place of the close button. */
    HeaderComponent?: Edge;
    FooterComponent?: Edge;
  };

/** Pictures and videos over the whole screen, one a page. */
export const EnhancedImageViewing = (props: Props) =>
  props.visible ? <Viewer key={props.imageIndex} {...props} /> : null;

/**
 * Peels its own props off in steps, so that what is left in `pages` can go to `ViewerPages` as it
 * is.
 */
function Viewer({ onRequestClose, isVideoButton, videoPosts, onClickPlayButton, ...props }: Props) {
  const { onImageIndexChange, backgroundColor = '#000', HeaderComponent, FooterComponent, ...rest } = props;
  const { animationType = 'fade', presentationStyle, ...pages } = rest;
  const { top } = useSafeAreaInsets();
  // Read on mount only. A later change of `imageIndex` still takes effect because it is also the
  // key, which starts a new `Viewer`.
  const [index, setIndex] = useState(props.imageIndex);
  const [isZoomed, setZoomed] = useState(false);
  const [video, setVideo] = useState<string>();
  // While a video address is set the flag is false, so that going back concerns the player and not
  // the viewer beneath it.
  useSystemBack(onRequestClose, !video);

  // Uses the page last reported through `onIndex`, so `videoPosts` must line up with the pictures:
  // on page 2 it reads `videoPosts[2]`. The caller's callback runs first, even when that post has
  // no file.
  function play() {
    onClickPlayButton?.(index);
    setVideo(videoAddress(videoPosts?.[index]?.videoFileId?.original));
  }

  return (
    <Modal
      visible
      animationType={animationType}
      presentationStyle={presentationStyle}
      transparent={presentationStyle === 'overFullScreen'}
      supportedOrientations={['portrait']}
      statusBarTranslucent
      onRequestClose={onRequestClose}
      aria-label={isVideoButton ? 'Videos' : 'Pictures'}
    >
      <GestureRoot>
        <View style={[styles.screen, { backgroundColor }]}>
          <ViewerPages
            {...pages}
            onPlay={isVideoButton ? play : undefined}
            onIndex={(at) => {
              setIndex(at);
              onImageIndexChange?.(at);
            }}
            onZoom={setZoomed}
            onClose={onRequestClose}
          />
          {!isZoomed && (
            <View style={[styles.header, { top }]}>
              {HeaderComponent ? (
                <HeaderComponent imageIndex={index} />
              ) : (
                <Pressable
                  role="button"
                  aria-label="Close"
                  hitSlop={16}
                  onPress={onRequestClose}
                  style={({ pressed }) => [styles.close, pressed && styles.pressed]}
                >
                  <Text style={styles.cross}>✕</Text>
                </Pressable>
              )}
            </View>
          )}
          {FooterComponent && !isZoomed && (
            <View style={styles.footer}>
              <FooterComponent imageIndex={index} />
            </View>
          )}
        </View>
      </GestureRoot>
      <FullScreenVideo uri={video} onClose={() => setVideo(undefined)} />
    </Modal>
  );
}

/**
 * The header and footer stretch across the screen, and `box-none` lets touches beside their
 * buttons through to the picture.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  footer: { position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  close: {
    width: 44,
    height: 44,
    margin: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#00000077',
  },
  pressed: { opacity: 0.6 },
  cross: { fontSize: 19, lineHeight: 22, color: '#FFFFFF' },
});
