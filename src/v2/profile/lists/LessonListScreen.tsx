/*
 * Shows lessons as a full scrolling page, for whichever source the caller brings. `PageFrame`
 * hands its scroll props to the list, the rows play their lesson, and the footer carries what
 * concerns the list as a whole: loading, failure, emptiness or the button for more.
 */
import { memo } from 'react';
import { FlatList, Pressable, Text, View } from 'react-native';

import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { useStable } from '@/hooks/useStable';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame } from '@/v2/components/PageFrame';
import type { LessonEntry } from '@/v2/profile/rails/lessonEntries';
import { LessonRow } from '@/v2/profile/rails/LessonRow';
import { useListStyles } from './listStyles';

/**
 * Skips a render while `item` and `onPlay` stay the same, which matters when a further page is
 * added below many rows.
 */
const Row = memo(LessonRow);

type Props = {
  title: string;
  /**
   * Lesson ids serve as list keys, so a lesson may appear only once.
   */
  items: readonly LessonEntry[];
  /**
   * While a load runs or has failed, the button for more is hidden, so it can't start another.
   * Rows already there stay above the footer.
   */
  load: { isLoading: boolean; hasFailed: boolean; retry: () => void };
  emptyText: string;
  onBack: () => void;
  onPlay: PlaySessionByTitle;
  /** Left out, there is no more. */
  onLoadMore?: () => void;
};

/** A whole page of lessons. */
export function LessonListScreen({ title, items, load, emptyText, onBack, onPlay, onLoadMore }: Props) {
  const styles = useListStyles();
  // A new function on each render would undo the memo of the rows.
  const play = useStable(onPlay);

  return (
    <PageFrame title={title} onBack={onBack} kind="activity">
      {(scroll) => (
        <FlatList
          {...scroll}
          data={items}
          keyExtractor={({ lesson }) => lesson.id}
          initialNumToRender={12}
          renderItem={({ item }) => (
            <View style={styles.lesson}>
              <Row item={item} onPlay={play} />
            </View>
          )}
          ListFooterComponent={
            <>
              <LoadState {...load} what="your sessions" emptyText={!items.length && emptyText} />
              {onLoadMore && items.length > 0 && !load.isLoading && !load.hasFailed && (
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
      )}
    </PageFrame>
  );
}
