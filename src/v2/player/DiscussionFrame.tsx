/*
 * Lays out the card around a community discussion: a heading with an optional count, the caller's
 * content, then an optional button and an optional foot. It keeps no state and fetches nothing, so
 * the caller decides what each part shows.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { counted } from '@/utils/counted';
import { useDiscussionStyles } from './discussionStyles';
import { PlayerCard } from './PlayerCard';

type Props = {
  /** Left out while nobody knows it. */
  count?: number;
  children: ReactNode;
  /** The way on: to the whole discussion, or to another try. */
  action?: { label: string; onPress: () => void };
  /** Below the way on. */
  foot?: ReactNode;
};

/**
 * The count is tested against `undefined`, so 0 is still written out and only an unknown count
 * leaves the heading alone.
 */
export function DiscussionFrame({ count, children, action, foot }: Props) {
  const styles = useDiscussionStyles();
  return (
    <PlayerCard>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Community discussion
        </Text>
        {count !== undefined && <Text style={styles.count}>{counted(count, 'comment')}</Text>}
      </View>
      {children}
      {action && (
        <Pressable
          role="button"
          onPress={action.onPress}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.buttonText}>{action.label}</Text>
        </Pressable>
      )}
      {foot}
    </PlayerCard>
  );
}
