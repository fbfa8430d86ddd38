import { Pressable, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = {
  title: string;
  onPress?: () => void;
  lines?: number;
  /** Replaces the usual font, so it has to name one. */
  style?: StyleProp<TextStyle>;
};

/** The title of a `PressCard`, and its button. */
export const CardTitle = ({ title, onPress, lines = 2, style }: Props) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress}>
    <BalancedText numberOfLines={lines} style={[styles.title, style ?? font.paragraphMedium]}>
      {title}
    </BalancedText>
  </Pressable>
);

const styles = StyleSheet.create({ title: { color: COLORS.white } });
