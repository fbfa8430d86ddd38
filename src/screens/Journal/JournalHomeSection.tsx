/*
 * Draws a home card from the first of today's reflection questions and opens the form on it when
 * pressed. The questions come from JournalingContext, and without a reflection among them the
 * section takes no space at all. The press hands over today's date and the day's whole list, so
 * the form and what is reported on opening see more than the one question shown here.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { promptOf } from '@/api/journal/questions';
import { DISTANCE_BETWEEN_SECTIONS } from '@/components/sections/Section';
import { JournalingContext } from '@/contexts/JournalingContext';
import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { clock } from '@/utils/clock';
import { EMPTY_REFLECTION_CARD_ANSWER, isAnswered } from './answers';
import { useOpenForm } from './useOpenForm';

/**
 * Only the first character of the whole text stays upper case: 'WHAT NOW? TELL US' becomes 'What
 * now? tell us'. An empty text stays empty.
 */
const sentence = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Today's first reflection, on the home. */
export function JournalHomeSection() {
  const { homeJournalData } = use(JournalingContext);
  const openForm = useOpenForm('home');
  // Until the home data is there both lists are empty, which ends in the null below and not in an
  // error.
  const { journalQuestions = [], reflectionQuestions = [] } = homeJournalData ?? {};
  const [question] = reflectionQuestions;
  // This return has to stay below the hooks, since React needs the same hooks called in the same
  // order on each render.
  if (!question) return null;
  const { quoteText, quoteAuthor } = question.extraData;
  return (
    <View style={styles.section}>
      <Gradient colors={['transparent', DEEP]} angle={180} style={StyleSheet.absoluteFill} />
      <Pressable
        role="button"
        onPress={() => openForm(question.key, clock.date(), [...journalQuestions, ...reflectionQuestions])}
        style={({ pressed }) => [styles.inner, pressed && styles.pressed]}
      >
        <Gradient colors={[DEEP, COLORS.blues.veryDark]} angle={180} style={StyleSheet.absoluteFill} />
        <Text style={styles.title}>DAILY REFLECTION</Text>
        {!!quoteText && <Text style={styles.quote}>{quoteText}</Text>}
        {!!quoteAuthor && <Text style={styles.author}>{quoteAuthor}</Text>}
        <BalancedText style={styles.prompt}>{sentence(promptOf(question))}</BalancedText>
        <View style={styles.answer}>
          <Text numberOfLines={4} style={styles.answerText}>
            {isAnswered(question)
              ? question.answers?.find(({ data }) => data)?.data
              : EMPTY_REFLECTION_CARD_ANSWER}
          </Text>
        </View>
      </Pressable>
    </View>
  );
}

/**
 * Read only while the component renders, by which time the module has run to its end, so it may
 * stand below its use. The outer gradient ends in this colour and the inner one begins with it.
 */
const DEEP = '#0B2F52';
const { font } = AppStylesCSS;

const styles = StyleSheet.create({
  section: {
    marginHorizontal: 16,
    marginBottom: DISTANCE_BETWEEN_SECTIONS,
    padding: 1.5,
    borderRadius: RADIUS.veryBig,
    overflow: 'hidden',
  },
  inner: { gap: 12, padding: 20, borderRadius: RADIUS.veryBig, overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  title: { ...font.smallBold, letterSpacing: 1, color: COLORS.blue },
  quote: { ...font.h3, color: COLORS.white },
  author: { ...font.small, color: COLORS.greys.medium },
  prompt: { ...font.paragraph, color: COLORS.greys.medium },
  answer: {
    padding: 14,
    borderWidth: 1,
    borderRadius: RADIUS.big,
    borderColor: COLORS.greys.veryDark,
    backgroundColor: COLORS.darks.dark3,
  },
  answerText: { ...font.paragraph, textTransform: 'capitalize', color: COLORS.white },
});
