import { Pressable, StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { AnswerIcon, ANSWERS, type Answer } from './AnswerIcon';
import { IS_SHORT_SCREEN } from './OnboardingKit';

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
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 9, paddingTop: 12, paddingBottom: 24 },
  answer: {
    flex: 1,
    height: IS_SHORT_SCREEN ? 56 : 71,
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
