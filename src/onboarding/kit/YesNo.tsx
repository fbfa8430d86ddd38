/*
 * Renders a button for each entry of ANSWERS, in that order, and reports the pressed one through
 * onAnswer. While isBusy is set, the buttons are announced as disabled and presses are dropped,
 * although they still dim under the finger.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED_STRICT, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { AnswerIcon, ANSWERS, type Answer } from './AnswerIcon';
import { IS_SHORT_SCREEN } from './OnboardingKit';

/**
 * The three sizes serve both the row's style and the height given to MessageFoot, so change them
 * here and not in the styles. They add up to 12 + 71 + 24 = 107, or 92 on a short screen, before
 * the chin is added.
 */
const TOP = 12;
const HEIGHT = IS_SHORT_SCREEN ? 56 : 71;
const BOTTOM = 24;

/** Two answers side by side, at the foot of a step. */
export const YesNo = ({ onAnswer, isBusy }: { onAnswer: (answer: Answer) => void; isBusy?: boolean }) => (
  <View style={styles.row}>
    {ANSWERS.map((value) => (
      <Pressable
        key={value}
        role="button"
        aria-disabled={isBusy}
        onPress={() => !isBusy && onAnswer(value)}
        style={({ pressed }) => [styles.answer, pressed && styles.pressed]}
      >
        <AnswerIcon answer={value} />
        <Text style={styles.label}>{value === 'yes' ? 'Yes' : 'No'}</Text>
      </Pressable>
    ))}
    <MessageFoot height={TOP + HEIGHT + BOTTOM + (CHIN_HEIGHT_TRIMMED_STRICT ?? 0)} />
  </View>
);

/**
 * Equal flex gives both answers the same width, whatever the length of their labels.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 9, paddingTop: TOP, paddingBottom: BOTTOM },
  answer: {
    flex: 1,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1.5,
    borderRadius: RADIUS.regular,
    borderColor: '#0ea9e8',
    backgroundColor: '#020c18',
  },
  pressed: { opacity: 0.7 },
  label: { ...font.paragraphBold, fontSize: 16, color: COLORS.white },
});
