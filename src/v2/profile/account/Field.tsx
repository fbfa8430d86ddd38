/*
 * A labelled text input that keeps no text itself: the parent must feed what `onChangeText`
 * reports back in as `value`.
 */
import { Text, TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';

import type { Palette } from '@/v2/theme/palettes';
import { fieldStyles } from './fieldStyles';

type Props = Pick<TextInputProps, 'value' | 'onChangeText' | 'onBlur' | 'autoComplete'> & {
  label: string;
  palette: Palette;
  style?: StyleProp<ViewStyle>;
};

/**
 * `style` goes to the outer column, for example to share a row. `input` is spread first, so the
 * props written after it win.
 */
export function Field({ label, palette, style, ...input }: Props) {
  return (
    <View style={[fieldStyles.field, style]}>
      <Text style={[fieldStyles.label, { color: palette.eaLabelText }]}>{label}</Text>
      <TextInput
        {...input}
        aria-label={label}
        autoCorrect={false}
        returnKeyType="done"
        style={[
          fieldStyles.box,
          fieldStyles.value,
          {
            color: palette.eaInputText,
            borderColor: palette.eaInputBorder,
            backgroundColor: palette.eaInputBg,
          },
        ]}
      />
    </View>
  );
}
