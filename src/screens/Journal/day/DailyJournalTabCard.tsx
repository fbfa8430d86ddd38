/*
 * Draws a journal question as a card that opens the form at that question. It goes through the
 * expected responses and not the given answers, so an unanswered line keeps its place. The prompt
 * steps back into small grey capitals as soon as one answer holds text, even if other lines are
 * still empty.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { answerOf, promptOf } from '@/api/journal/questions';
import type { JournalQuestion } from '@/api/journal/types';
import { BalancedText } from '@/device/text/BalancedText';
import { EMPTY_JOURNAL_FREE_TEXT_CARD_ANSWER, isAnswered } from '@/screens/Journal/answers';
import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';
import { cardStyles } from './cardStyles';

type Props = { data: JournalQuestion; onPress: (questionKey: string) => void };

/** One question of the journal, with a line for each of its answers. */
export function DailyJournalTabCard({ data, onPress }: Props) {
  const { key, responses } = data;
  const isDone = isAnswered(data);
  // A question with several responses gets numbered lines; a single one stands without a number.
  const isList = responses.length > 1;
  return (
    <Pressable
      role="button"
      onPress={() => onPress(key)}
      style={({ pressed }) => [cardStyles.card, pressed && cardStyles.pressed]}
    >
      <BalancedText style={isDone ? styles.answeredPrompt : styles.text}>{promptOf(data)}</BalancedText>
      {responses.map(({ key: responseKey, type }, index) => {
        // Each line looks up its own answer by response key. With three responses and only the
        // second empty, the card shows '1. ' and '3. ' with their texts, and '2. ' above a bare
        // line.
        const answer = answerOf(data, responseKey);
        // Only a lone free text gets the inviting words. In a list they would repeat on each empty
        // line, so there the number and the line have to do.
        const invitation = !isList && type === 'freeText' ? EMPTY_JOURNAL_FREE_TEXT_CARD_ANSWER : '';
        return (
          <View key={responseKey} style={styles.answer}>
            <Text style={[styles.text, !answer && styles.invitation]}>
              {isList && (
                <Text style={answer ? styles.answeredNumber : styles.number}>{`${index + 1}. `}</Text>
              )}
              {answer || invitation}
            </Text>
            {!answer && <View style={cardStyles.line} />}
          </View>
        );
      })}
    </Pressable>
  );
}

const { font } = AppStylesCSS;

const styles = StyleSheet.create({
  text: { ...font.paragraph, color: COLORS.white },
  answeredPrompt: { ...font.smallBold, textTransform: 'uppercase', color: COLORS.greys.medium },
  answer: { gap: 8 },
  invitation: { color: COLORS.greys.medium },
  number: { color: COLORS.greyV2 },
  answeredNumber: { color: COLORS.greys.darker },
});
