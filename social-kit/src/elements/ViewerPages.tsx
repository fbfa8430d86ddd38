/*
 * Lays pictures out as pages of a horizontal list and reports which page is in view and whether
 * its picture is enlarged. The zoom state lives here because the list and the pages both depend on
 * it: while a picture is enlarged the list does not scroll, so a finger moves the picture instead
 * of turning the page.
 */
import { useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import { PlayIcon } from './icons';
import { ZoomPage } from './ZoomPage';

type Image = { uri: string | number };

export type PagesProps = {
  images: readonly Image[];
  /** The page to open at. */
  imageIndex: number;
  keyExtractor?: (image: Image, index: number) => string;
  onLongPress?: (image: Image) => void;
  delayLongPress?: number;
  swipeToCloseEnabled?: boolean;
  doubleTapToZoomEnabled?: boolean;
};

type Props = PagesProps & {
  /** Over the middle of each page. */
  onPlay?: () => void;
  onIndex: (index: number) => void;
  onZoom: (isZoomed: boolean) => void;
  onClose: () => void;
};

/**
 * An address may be a number, but a key must be a string. Pictures that share an address would
 * share a key, so such a list needs its own keyExtractor.
 */
const addressOf = ({ uri }: Image) => String(uri);

/** Pictures side by side, each as wide as the screen. */
export function ViewerPages({ images, imageIndex, onPlay, onIndex, onZoom, onClose, ...options }: Props) {
  const { keyExtractor = addressOf, onLongPress, delayLongPress = 800 } = options;
  const { swipeToCloseEnabled = true, doubleTapToZoomEnabled = true } = options;
  const { width, height } = useWindowDimensions();
  const list = useRef<FlatList<Image>>(null);
  // The page last reported. It is a ref because a change needs no render here, and it starts at
  // the opening page so that scroll events there report nothing.
  const index = useRef(imageIndex);
  const [isZoomed, setZoomed] = useState(false);
  useMouseDrag(list, width, !isZoomed);

  // Locks or frees the list and tells the parent the same, which keeps the two in step.
  function zoom(isLarge: boolean) {
    setZoomed(isLarge);
    onZoom(isLarge);
  }

  // getItemLayout lets the list open at a later page without measuring those before it, and it
  // holds because each page is exactly one window wide.
  return (
    <FlatList
      ref={list}
      horizontal
      pagingEnabled
      scrollEnabled={!isZoomed}
      data={images}
      keyExtractor={keyExtractor}
      initialScrollIndex={imageIndex}
      getItemLayout={(_, at) => ({ length: width, offset: width * at, index: at })}
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={3}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      // Not `onMomentumScrollEnd`: react-native-web 0.21 never calls it.
      onScroll={({ nativeEvent }) => {
        // With a width of 400, an offset of 590 gives 1.475 and so page 1, while 610 gives 1.525
        // and page 2. The page changes halfway, not when the movement ends.
        const at = Math.round(nativeEvent.contentOffset.x / width);
        // Many scroll events fall on the same page; the parent hears of changes alone.
        if (at === index.current) return;
        index.current = at;
        onIndex(at);
      }}
      renderItem={({ item, index: at }) => (
        <View>
          <ZoomPage
            uri={item.uri}
            label={`${onPlay ? 'Video' : 'Picture'} ${at + 1} of ${images.length}`}
            width={width}
            height={height}
            isZoomed={isZoomed}
            onZoom={zoom}
            onClose={onClose}
            swipeToClose={swipeToCloseEnabled}
            doubleTapToZoom={doubleTapToZoomEnabled}
            onLongPress={onLongPress && (() => onLongPress(item))}
            delayLongPress={delayLongPress}
          />
          {onPlay && (
            <View style={styles.middle}>
              <Pressable role="button" aria-label="Play video" onPress={onPlay} style={styles.play}>
                <PlayIcon width={50} height={50} />
              </Pressable>
            </View>
          )}
        </View>
      )}
    />
  );
}

/**
 * The middle layer covers the whole page, but box-none lets touches beside the play button through
 * to the picture beneath.
 */
const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  play: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center' },
});
