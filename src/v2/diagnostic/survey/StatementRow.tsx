import { memo } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View, type LayoutRectangle } from 'react-native';
import { BlurView } from 'expo-blur';
import Animated, { Easing, FadeIn, LinearTransition } from 'react-native-reanimated';
import type { DiagStatement } from '@/v2/lib/diagnostic/statements';
import { DIAG_PILLARS } from '@/v2/lib/diagnostic/pillars';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AnswerScale } from './AnswerScale';

const MOVE_MS = 280;
const moving = LinearTransition.duration(MOVE_MS).easing(Easing.inOut(Easing.ease));
const appearing = FadeIn.duration(MOVE_MS);

type Props = {
  index: number;
  statement: DiagStatement;
  answer: number | null;
  isActive: boolean;
  isRefused: boolean;
  onAnswer: (index: number, value: number) => void;
  onJump: (index: number) => void;
  onLayout: (index: number, layout: LayoutRectangle) => void;
};

/** A statement: open with its scale, answered, or still to come. */
export const StatementRow = memo(function StatementRow({
  index,
  statement,
  answer,
  isActive,
  isRefused,
  onAnswer,
  onJump,
  onLayout,
}: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  const { height } = useWindowDimensions();
  const isToCome = !isActive && answer === null;
  const color = DIAG_PILLARS.find(({ key }) => key === statement.p)?.c ?? '';
  const line = (
    <View style={styles.line}>
      <Text style={[styles.statement, isActive && styles.activeStatement]}>{statement.t}</Text>
      {answer !== null && <Text style={[styles.chosen, isActive && styles.activeChosen]}>{answer}</Text>}
    </View>
  );
  return (
    <Animated.View
      layout={moving}
      onLayout={({ nativeEvent }) => onLayout(index, nativeEvent.layout)}
      style={[styles.row, index > 0 && styles.divided, isActive && { minHeight: height * 0.38 }]}
    >
      {isActive ? (
        <>
          {line}
          <Animated.View entering={appearing}>
            <AnswerScale
              chosen={answer}
              color={color}
              isRefused={isRefused}
              onChoose={(value) => onAnswer(index, value)}
            />
          </Animated.View>
        </>
      ) : isToCome ? (
        <View aria-hidden style={styles.dimmed}>
          {line}
          <BlurView intensity={18} tint={scheme} style={styles.blur} />
        </View>
      ) : (
        <Pressable role="button" onPress={() => onJump(index)} style={styles.dimmed}>
          {line}
        </Pressable>
      )}
    </Animated.View>
  );
});

const useStyles = themed(({ palette, bucket }) => ({
  row: { justifyContent: 'center' },
  divided: { borderTopWidth: 1, borderTopColor: palette.diagQBorder },
  dimmed: { paddingVertical: 18, opacity: 0.4 },
  blur: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  statement: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 16,
    lineHeight: 23,
    color: palette.diagStatement,
  },
  activeStatement: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: bucket === 'compact' ? 20 : 23,
    lineHeight: bucket === 'compact' ? 27 : 31,
  },
  chosen: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 18, color: palette.diagChosen },
  activeChosen: { fontSize: 23 },
}));
