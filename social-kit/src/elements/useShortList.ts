import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * Lists ask for more when their end comes near, which never happens to one that is shorter than its window. There
 * the next pages come by themselves.
 */
export function useShortList(canLoadMore: boolean, loadMore: () => void) {
  const heights = useRef({ window: 0, content: 0 });
  const [isShort, setShort] = useState(false);

  function measure(measured: Partial<typeof heights.current>) {
    Object.assign(heights.current, measured);
    const { window, content } = heights.current;
    setShort(window > 0 && content <= window);
  }

  useEffect(() => {
    if (isShort && canLoadMore) loadMore();
  });

  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ window: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, height: number) => measure({ content: height }),
  };
}
