/*
 * Shows a value in the box of the other fields, but unfilled and in the label's colour.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Palette } from '@/v2/theme/palettes';
import { fieldStyles } from './fieldStyles';

type Props = { label: string; value?: string; palette: Palette; style?: StyleProp<ViewStyle> };

/**
 * Only a missing value reads 'Not set'. An empty string would leave the box blank, so pass
 * undefined instead.
 */
export function ReadOnlyField({ label, value, palette, style }: Props) {
  return (
    <View style={[fieldStyles.field, style]}>
      <Text style={[fieldStyles.label, { color: palette.eaLabelText }]}>{label}</Text>
      <View style={[fieldStyles.box, { borderColor: palette.eaInputBorder }]}>
        <Text numberOfLines={1} style={[fieldStyles.value, { color: palette.eaLabelText }]}>
          {value ?? 'Not set'}
        </Text>
      </View>
    </View>
  );
}
