/*
 * Splits the value into plain and marked pieces and gives them to the native field as children.
 */
import { Text, TextInput, type TextStyle } from 'react-native';

import type { MarkedInputComponent, MarkedInputProps } from './types';

function pieces(value: string, marks: MarkedInputProps['marks'], markStyle: TextStyle) {
  // The marks must be in order and not overlap. For 'hello world' with a mark at 6 of length 5,
  // the ends are [0, 11] and the pieces 'hello ', 'world' and ''.
  const ends = [0, ...marks.map(({ index, length }) => index + length)];
  return [
    ...marks.flatMap(({ index }, at) => [
      value.slice(ends[at], index),
      <Text key={index} style={markStyle}>
        {value.slice(index, ends[at + 1])}
      </Text>,
    ]),
    value.slice(ends[marks.length]),
  ];
}

/** A field in whose text some places stand out. */
export const MarkedInput = ({ value, marks, markStyle, maxHeight, style, ...input }: MarkedInputProps) => (
  <TextInput {...input} style={[style, { maxHeight }]}>
    {pieces(value, marks, markStyle)}
  </TextInput>
);

MarkedInput satisfies MarkedInputComponent;
