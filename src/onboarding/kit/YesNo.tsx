import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { IS_SHORT_SCREEN } from './OnboardingKit';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

export type Answer = 'yes' | 'no';

const ANSWERS = [
  { value: 'yes', label: 'Yes', icon: 'M4 9.5L7.5 13 14.5 5.5', color: COLORS.green.primary },
  { value: 'no', label: 'No', icon: 'M5 5l8.5 8.5M13.5 5L5 13.5', color: COLORS.pink },
] as const;

/** Two answers side by side, at the foot of a step. */
export const YesNo = ({ onAnswer, isBusy }: { onAnswer: (answer: Answer) => void; isBusy?: boolean }) => (
  <View style={styles.row}>
    {ANSWERS.map(({ value, label, icon, color }) => (
      <Pressable
        key={value}
        role="button"
        aria-disabled={isBusy}
        onPress={() => !isBusy && onAnswer(value)}
        style={({ pressed }) => [styles.answer, pressed && styles.pressed]}
      >
        <Svg width={18} height={18} viewBox="0 0 18 18" fill="none">
          <Path d={icon} stroke={color} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
        </Svg>
        <Text style={styles.label}>{label}</Text>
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
