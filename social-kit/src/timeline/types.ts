import type { Ref } from 'react';
import type { FlatList, FlatListProps } from 'react-native';
import type { Post } from 'social-client/types';

/** What the page around it may say of a timeline's list. */
export type TimelineList = Pick<
  FlatListProps<Post>,
  'contentContainerStyle' | 'contentOffset' | 'onScroll' | 'scrollEventThrottle'
> & { ref?: Ref<FlatList<Post>> };
