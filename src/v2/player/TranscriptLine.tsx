/*
 * Draws one transcript line as text whose colour fades, and reports its measured place with its
 * index, so that the transcript can move to it.
 */
import { memo } from 'react';
import { StyleSheet, type LayoutRectangle } from 'react-native';
import Animated from 'react-native-reanimated';

import { BalancedText } from '@/device/text/BalancedText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

const AnimatedText = Animated.createAnimatedComponent(BalancedText);

type Props = {
  index: number;
  text: string;
  color: string;
  isCurrent: boolean;
  onMeasured: (index: number, layout: LayoutRectangle) => void;
};

/**
 * memo compares the props one by one, so when the spoken line moves on, only rows whose colour or
 * isCurrent differ are drawn again. This needs an onMeasured that stays the same function.
 */
export const TranscriptLine = memo(function TranscriptLine(props: Props) {
  const { index, text, color, isCurrent, onMeasured } = props;
  return (
    <AnimatedText
      onLayout={({ nativeEvent }) => onMeasured(index, nativeEvent.layout)}
      style={[styles.line, { color }, isCurrent && styles.current]}
    >
      {text}
    </AnimatedText>
  );
});

const styles = StyleSheet.create({
  line: {
    marginBottom: 18,
    marginHorizontal: 4,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 19,
    lineHeight: 26,
    textAlign: 'center',
    transitionProperty: 'color',
    transitionDuration: 350,
  } as object,
  current: { fontFamily: FONT_FAMILY_V2.bold },
});
