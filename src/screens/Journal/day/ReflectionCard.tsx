/*
 * Draws a reflection as a card that opens the form at its question. Whether any answer holds text
 * decides the look of all parts at once. Before that the prompt is white between a grey quote and
 * a grey invitation with a line below; afterwards the quote and the answer are white and the
 * prompt turns grey.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { promptOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { BalancedText } from '@/device/text/BalancedText';
import { EMPTY_REFLECTION_CARD_ANSWER, isAnswered } from '@/screens/Journal/answers';
import { Quote } from '@/screens/Journal/Quote';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';
import { cardStyles } from './cardStyles';

type Props = { data: JournalQuestion; onPress: (questionKey: string) => void };

/** A quote, what it asks, and what the member made of it. */
export function ReflectionCard({ data, onPress }: Props) {
  const { key, extraData, answers } = data;
  // The same test picks the text below: with answers of '' and 'Calm', this is true and the card
  // shows 'Calm', the first that isn't empty.
  const isDone = isAnswered(data);
  return (
    <Pressable
      role="button"
      onPress={() => onPress(key)}
      style={({ pressed }) => [cardStyles.card, pressed && cardStyles.pressed]}
    >
      {!!extraData.quoteText && (
        <Quote
          isBold
          text={extraData.quoteText}
          author={extraData.quoteAuthor}
          color={isDone ? COLORS.white : COLORS.greys.medium}
        />
      )}
      <BalancedText style={[styles.prompt, isDone && styles.faded]}>{promptOf(data)}</BalancedText>
      <Text style={[styles.prompt, !isDone && styles.faded]}>
        {isDone ? answers?.find((answer) => answer.data)?.data : EMPTY_REFLECTION_CARD_ANSWER}
      </Text>
      {!isDone && <View style={cardStyles.line} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  prompt: { ...AppStylesCSS.font.paragraph, color: COLORS.white },
  faded: { color: COLORS.greys.medium },
});
