/*
 * Asks a yes-or-no question in a card over a dimmed backdrop. It keeps no state and doesn't close
 * itself: a press reports the answer, and the dialog goes when the parent stops rendering it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { BUTTON_SIZES, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { AnswerIcon, ANSWERS, type Answer } from './AnswerIcon';

/**
 * A request to close, such as Android's back button, ends here without effect, so the question
 * can't be skipped that way.
 */
const stay = () => {};

/** Stands over the analysis until it is answered. */
export const AnalysisQuestion = ({
  question,
  onAnswer,
}: {
  /**
   * Also names the dialog for screen readers.
   */
  question: string;
  /**
   * Gets the lower-case value from `ANSWERS`; the capitals are for display.
   */
  onAnswer: (answer: Answer) => void;
}) => (
  <Modal transparent statusBarTranslucent animationType="fade" aria-label={question} onRequestClose={stay}>
    <View style={styles.backdrop}>
      <View style={styles.card}>
        <BalancedText role="heading" aria-level={1} style={styles.question}>
          {question}
        </BalancedText>
        <View style={styles.answers}>
          {ANSWERS.map((value) => (
            <Pressable
              key={value}
              role="button"
              onPress={() => onAnswer(value)}
              style={({ pressed }) => [styles.answer, pressed && styles.pressed]}
            >
              <AnswerIcon answer={value} />
              <Text style={styles.label}>{value.toUpperCase()}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  </Modal>
);

/**
 * Both answers share the row equally. On a 360-wide screen the card is 312 wide, 264 inside its
 * padding, and with the gap of 12 each button gets 126. From 448 upwards the card stays at 400.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: COLORS.blues.veryDarkTransparent,
  },
  card: {
    width: '100%',
    maxWidth: 400,
    gap: 24,
    padding: 24,
    borderRadius: RADIUS.veryBig,
    // This ground lets nothing through: there are words beneath, too.
    backgroundColor: COLORS.blues.veryDark,
  },
  question: { ...font.h2Bold, fontSize: 24, lineHeight: 32, textAlign: 'center', color: COLORS.white },
  answers: { flexDirection: 'row', gap: 12 },
  answer: {
    flex: 1,
    height: BUTTON_SIZES.big,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1,
    borderRadius: RADIUS.forHeight(BUTTON_SIZES.big),
    borderColor: 'rgba(255, 255, 255, 0.18)',
    backgroundColor: COLORS.overlayDarkButton,
  },
  pressed: { opacity: 0.7 },
  label: { ...font.button.big, color: COLORS.white },
});
