import { Pressable, StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = {
  title: string;
  onPress?: () => void;
  lines?: number;
  /** With a font. */
  style?: StyleProp<TextStyle>;
};

/** The title of a `PressCard`, and its button. */
export const CardTitle = ({ title, onPress, lines = 2, style }: Props) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress}>
    <Text numberOfLines={lines} style={[styles.title, style ?? font.paragraphMedium]}>
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({ title: { color: COLORS.white } });
