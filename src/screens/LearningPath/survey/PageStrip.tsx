/*
 * Lays pages out in a row and slides the row so that the page at the given index fills the window.
 * The index comes from the caller; a change of it starts an animation, and the pages follow one
 * shared position.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { NATIVE_DRIVER } from '@/device/animation';
import { Inert } from '@/device/inert/Inert';
import { SCREEN_WIDTH } from '@/theme/layout';

const MOVE_MS = 280;
/** Pages further away are made when they come near. */
const KEPT_AROUND = 2;

type Props<Page> = {
  pages: readonly Page[];
  index: number;
  render: (page: Page, index: number) => ReactNode;
};

/** Pages side by side, which only the application moves. */
export function PageStrip<Page>({ pages, index, render }: Props<Page>) {
  // Created once, at the first index, so the strip opens on that page without sliding there.
  const [position] = useState(() => new Animated.Value(index));
  useEffect(() => {
    Animated.timing(position, { toValue: index, duration: MOVE_MS, useNativeDriver: NATIVE_DRIVER }).start();
  }, [position, index]);

  // Page 2 stands at twice the screen width, and position 2 shifts the strip back by as much. At
  // index 3 pages 1 to 5 are mounted; a page outside that range is unmounted and loses its local
  // state.
  return (
    <View style={styles.window}>
      <Animated.View
        style={[styles.strip, { transform: [{ translateX: Animated.multiply(position, -SCREEN_WIDTH) }] }]}
      >
        {pages.map(
          (page, at) =>
            Math.abs(at - index) <= KEPT_AROUND && (
              <Inert key={at} when={at !== index} style={[styles.page, { left: at * SCREEN_WIDTH }]}>
                {render(page, at)}
              </Inert>
            ),
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0, width: SCREEN_WIDTH },
});
