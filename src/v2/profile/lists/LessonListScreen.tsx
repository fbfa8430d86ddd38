import { memo } from 'react';
import { ActivityIndicator, FlatList, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStable } from '@/hooks/useStable';
import { ErrorLine } from '@/v2/profile/ErrorLine';
import { useListStyles } from './listStyles';
import type { LessonEntry } from '@/v2/profile/rails/lessonEntries';
import { LessonRow } from '@/v2/profile/rails/LessonRow';
import { TopBar } from '@/v2/profile/TopBar';
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { COLORS_V2 } from '@/v2/theme/constants';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const Row = memo(LessonRow);

type Props = {
  title: string;
  items: readonly LessonEntry[];
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
  emptyText: string;
  onBack: () => void;
  onPlay: PlaySessionByTitle;
  /** Left out, there is no more. */
  onLoadMore?: () => void;
};

/** A whole page of lessons. */
export function LessonListScreen({ title, items, emptyText, onBack, onPlay, ...load }: Props) {
  const { isLoading, hasFailed, onRetry, onLoadMore } = load;
  const styles = useListStyles();
  const { pageMaxWidth } = useV2Theme();
  const { bottom } = useSafeAreaInsets();
  const play = useStable(onPlay);

  return (
    <View style={[styles.screen, { maxWidth: pageMaxWidth('activity') }]}>
      <TopBar title={title} onBack={onBack} />
      <FlatList
        data={items}
        keyExtractor={({ lesson }) => lesson.id}
        initialNumToRender={12}
        style={styles.list}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 40 }]}
        renderItem={({ item }) => (
          <View style={styles.lesson}>
            <Row item={item} onPlay={play} />
          </View>
        )}
        ListEmptyComponent={isLoading || hasFailed ? null : <Text style={styles.empty}>{emptyText}</Text>}
        ListFooterComponent={
          <>
            {hasFailed && (
              <ErrorLine
                text="Couldn’t load your sessions."
                retryLabel="Retry loading sessions"
                onRetry={onRetry}
              />
            )}
            {isLoading && (
              <ActivityIndicator aria-label="Loading" color={COLORS_V2.blue} style={styles.spinner} />
            )}
            {onLoadMore && items.length > 0 && !isLoading && !hasFailed && (
              <Pressable
                role="button"
                onPress={onLoadMore}
                style={({ pressed }) => [styles.more, pressed && styles.pressed]}
              >
                <Text style={styles.moreText}>Show more</Text>
              </Pressable>
            )}
          </>
        }
      />
    </View>
  );
}
