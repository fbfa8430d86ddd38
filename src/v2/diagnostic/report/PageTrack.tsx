import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import type { SnapRef } from '@/device/scrolling/types';
import { LazyPage } from './LazyPage';

type Props = {
  ref: Ref<SnapRef>;
  pages: readonly { key: string; page: ReactNode }[];
  selected: number;
  /** Told when a swipe has come to another page. */
  onSelect: (index: number) => void;
};

/** Pages as wide as the window, side by side. A plain scroll area: lists inside the pages scroll sideways too. */
export function PageTrack({ ref, pages, selected, onSelect }: Props) {
  const { width } = useWindowDimensions();
  const track = useRef<ScrollView>(null);
  /**
   * The page that was chosen and is being scrolled to. Until it is reached, the pages on the way there aren't reported
   * as selected.
   */
  const target = useRef<number | undefined>(selected);

  const goTo = (index: number, animated: boolean) => track.current?.scrollTo({ x: index * width, animated });
  useImperativeHandle(ref, () => ({
    scrollToIndex: (index, animated = true) => {
      target.current = index;
      goTo(index, animated);
    },
  }));

  return (
    <ScrollView
      ref={track}
      horizontal
      pagingEnabled
      contentContainerStyle={styles.track}
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: selected * width, y: 0 }}
      // react-native-web 0.21 ignores `contentOffset`, and on a turned phone the pages have another width.
      onContentSizeChange={() => goTo(selected, false)}
      onTouchStart={() => {
        target.current = undefined;
      }}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => {
        const index = Math.round(nativeEvent.contentOffset.x / width);
        if (target.current !== undefined && index !== target.current) return;
        target.current = undefined;
        if (index !== selected && pages[index]) onSelect(index);
      }}
    >
      {pages.map(({ key, page }, index) => (
        <Inert key={key} when={index !== selected} style={[styles.page, { width }]}>
          <LazyPage isNear={Math.abs(index - selected) <= 1}>{page}</LazyPage>
        </Inert>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ track: { height: '100%' }, page: { height: '100%' } });
