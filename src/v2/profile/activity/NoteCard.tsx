import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';

import { useCardStyles } from './cardStyles';

/** The member's words, and below them what they were written on. */
export function NoteCard({ text = '', children }: PropsWithChildren<{ text?: string }>) {
  const card = useCardStyles();
  return (
    <View style={card.card}>
      <Text style={card.text}>{`“${text}”`}</Text>
      {children}
    </View>
  );
}
