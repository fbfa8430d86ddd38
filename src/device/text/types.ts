import type { ComponentType, Ref } from 'react';
import type { StyleProp, TextInput, TextInputProps, TextProps, TextStyle, ViewProps } from 'react-native';

export type BalancedTextComponent = ComponentType<TextProps>;

export type FittingTextProps = TextProps & {
  numberOfLines: number;
  /** The least share of its size that the text may shrink to. */
  minimumFontScale: number;
};

export type FittingTextComponent = ComponentType<FittingTextProps>;

export type MarkedInputProps = Omit<TextInputProps, 'value' | 'children' | 'style'> & {
  ref?: Ref<TextInput>;
  value: string;
  /** Places in the text, in their order, that a phone draws in `markStyle`. */
  marks: readonly { index: number; length: number }[];
  markStyle: TextStyle;
  style: StyleProp<TextStyle>;
  /** With several lines the field grows up to here, then scrolls. */
  maxHeight?: number;
};

export type MarkedInputComponent = ComponentType<MarkedInputProps>;

/**
 * Reports whether the member is in a text field or at the buttons that belong to it. The properties `group` go to the
 * view that holds all of them, `field` to the field.
 */
export type FocusWithin = (report: (isWithin: boolean) => void) => {
  group: ViewProps;
  field: Pick<TextInputProps, 'onFocus' | 'onBlur'>;
};

/**
 * What a screen reader says after the label, where the label alone leaves a question: which lesson "Download" is about.
 * `<Pressable aria-label="Download" {...described(lesson.title)} />`. In the browser it takes the `ref`.
 */
export type Described = (text?: string) => Pick<ViewProps, 'accessibilityHint'>;
