import { useLayoutEffect, useRef, useState, type ReactElement } from 'react';
import { View, type FlatList, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { Post } from 'social-client/types';

import { TabName } from '../configuration/names';
import { CustomTab } from '../elements/CustomTab';
import { EmptyText } from '../elements/EmptyText';
import { FloatingButton } from '../elements/FloatingButton';
import { themed } from '../theme/themed';
import { Feed } from './Feed';
import { GalleryComponent } from './GalleryComponent';

type Props = {
  targetType: 'community' | 'user';
  targetId: string;
  /** The top of the page, above its tabs. */
  head: ReactElement;
  tabs: readonly string[];
  /** Set for those who may write here. */
  onWrite?: () => void;
};

/** A movement by less than this is a trembling finger. */
const MOVE = 6;

/** A community's or a person's page: below its top either what is written there, or the pictures. */
export function TimelinePage({ head, tabs, onWrite, ...target }: Props) {
  const styles = useStyles();
  const list = useRef<FlatList<Post>>(null);
  const offset = useRef(0);
  const [height, setHeight] = useState(0);
  const [headHeight, setHeadHeight] = useState(0);
  const [tab, setTab] = useState<string>(TabName.Timeline);
  /** How far the list of the present tab was scrolled when it opened. */
  const [start, setStart] = useState(0);
  const [isReading, setReading] = useState(false);

  // Phones take the place from `contentOffset`. Browsers get it here, before the list is seen.
  useLayoutEffect(() => {
    if (start) list.current?.scrollToOffset({ offset: start, animated: false });
  }, [tab, start]);

  function changeTab(next: string) {
    // The tabs stay where they are, or at the top if the page was read beyond them.
    setStart(Math.min(offset.current, headHeight));
    setTab(next);
    setReading(false);
  }
  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    const moved = y - offset.current;
    if (Math.abs(moved) < MOVE) return;
    offset.current = y;
    setReading(moved > 0 && y > 0);
  }

  const content = {
    ...target,
    ref: list,
    head: (
      <>
        <View onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>{head}</View>
        <CustomTab tabName={tabs} initial={tab} onTabChange={changeTab} />
      </>
    ),
    contentOffset: { x: 0, y: start },
    contentContainerStyle: [styles.content, start > 0 && { minHeight: height + start }],
    onScroll: follow,
    scrollEventThrottle: 32,
  };
  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {tab === TabName.Gallery ? (
        <GalleryComponent {...content} />
      ) : (
        <Feed {...content} empty={<EmptyText>No posts yet</EmptyText>} />
      )}
      {onWrite && <FloatingButton isGlobalFeed={false} isAway={isReading} onPress={onWrite} />}
    </View>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { paddingBottom: 120 },
}));
