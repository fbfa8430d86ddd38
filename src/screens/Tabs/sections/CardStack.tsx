/*
 * Shows lessons as a stack of cards, with dots for the position. One counter drives both: a card
 * calls onGone, the counter goes up by one, and each card's depth is worked out anew. The cards
 * keep their order in the tree, and only their depth changes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { COLORS } from '@/theme/colors';
import { StackCard } from './StackCard';

/** Lessons one behind the other. Who throws the front one off to a side finds it at the back again. */
export function CardStack({ lessons }: { lessons: readonly Lesson[] }) {
  const [turn, setTurn] = useState(0);
  const count = lessons.length;
  // With 3 lessons and turn 4 the front is 1, so lessons 0, 1 and 2 get the depths 2, 0 and 1.
  // Adding count before the remainder keeps a depth from going negative.
  const front = turn % count;
  return (
    <>
      <View style={styles.box}>
        {lessons.map((lesson, index) => (
          <StackCard
            key={lesson.id}
            lesson={lesson}
            depth={(index - front + count) % count}
            count={count}
            turn={turn}
            onGone={() => setTurn(turn + 1)}
          />
        ))}
      </View>
      {count > 1 && (
        <View accessible role="img" aria-label={`${front + 1} of ${count}`} style={styles.dots}>
          {lessons.map(({ id }, index) => (
            <View key={id} style={[styles.dot, index === front && styles.current]} />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: { height: 105, overflow: 'hidden' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: 10 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: COLORS.greys.medium },
  current: { backgroundColor: COLORS.white },
});
