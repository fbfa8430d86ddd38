import type { PropsWithChildren } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { Live } from '../data/liveQuery';
import { LoadState } from '../elements/LoadState';
import { useExploreStyles } from './useExploreStyles';

type Props = PropsWithChildren<{
  title: string;
  live: Pick<Live<unknown[]>, 'state' | 'data'> & { retry: () => void };
  /** As in "Couldn't load <communities>." */
  what: string;
  /** The height of the content. This room is kept until it is here, so that nothing below it moves. */
  height: number;
  onViewAll: () => void;
}>;

/** A part of the page, with a way to all that is like it. Without content it isn't there. */
export function ExploreSection({ title, live, what, height, onViewAll, children }: Props) {
  const styles = useExploreStyles();
  if (live.state === 'ready' && !live.data?.length) return null;
  return (
    <View role="region" aria-label={title} style={styles.section}>
      <View style={styles.sectionHead}>
        <Text role="heading" aria-level={2} style={styles.sectionTitle}>
          {title}
        </Text>
        <Pressable role="link" aria-label={`View all: ${title}`} hitSlop={14} onPress={onViewAll}>
          <Text style={styles.viewAll}>View all</Text>
        </Pressable>
      </View>
      {live.state === 'ready' ? (
        children
      ) : (
        <View style={live.state === 'loading' && [styles.waiting, { height }]}>
          <LoadState state={live.state} retry={live.retry} what={what} />
        </View>
      )}
    </View>
  );
}
