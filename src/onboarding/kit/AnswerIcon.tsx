/*
 * Draws the tick or cross of an answer.
 */
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';

/**
 * The order here is the order of the buttons in `AnalysisQuestion`. `Answer` derives from this
 * list, so a new entry also needs a drawing.
 */
export const ANSWERS = ['yes', 'no'] as const;
export type Answer = (typeof ANSWERS)[number];

const drawings = {
  yes: { path: 'M4 9.5L7.5 13 14.5 5.5', color: COLORS.green.primary },
  no: { path: 'M5 5l8.5 8.5M13.5 5L5 13.5', color: COLORS.pink },
};

export function AnswerIcon({ answer }: { answer: Answer }) {
  const { path, color } = drawings[answer];
  return (
    <Svg width={18} height={18} viewBox="0 0 18 18" fill="none">
      <Path d={path} stroke={color} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}
