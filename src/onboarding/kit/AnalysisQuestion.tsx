import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { BUTTON_SIZES, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

export type Answer = 'yes' | 'no';

const ANSWERS = [
  { value: 'yes', label: 'YES', icon: 'M4 9.500l3.500 3.500L14.500 5.500', color: COLORS.green.primary },
  { value: 'no', label: 'NO', icon: 'M5 5l8.500 8.500M13.500 5L5 13.500', color: COLORS.pink },
] as const;

const stay = () => {};

/** Stands over the analysis until it is answered. */
export const AnalysisQuestion = ({
  question,
  onAnswer,
}: {
  question: string;
  onAnswer: (answer: Answer) => void;
}) => (
  <Modal transparent statusBarTranslucent animationType="fade" aria-label={question} onRequestClose={stay}>
    <View style={styles.backdrop}>
      <View style={styles.card}>
        <Text role="heading" style={styles.question}>
          {question}
        </Text>
        <View style={styles.answers}>
          {ANSWERS.map(({ value, label, icon, color }) => (
            <Pressable
              key={value}
              role="button"
              onPress={() => onAnswer(value)}
              style={({ pressed }) => [styles.answer, pressed && styles.pressed]}
            >
              <Svg width={18} height={18} viewBox="0 0 18 18" fill="none">
                <Path
                  d={icon}
                  stroke={color}
                  strokeWidth={2.4}
                  strokeLinecap="round"
                  strokeLinejoin="round"
                />
              </Svg>
              <Text style={styles.label}>{label}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  </Modal>
);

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
    backgroundColor: COLORS.overlayDark,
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
