/*
 * Draws a full-width pill that is a button of its own when given onPress, and a plain label
 * otherwise.
 */
import { Pressable, Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = {
  label: string;
  /** Left out where the whole card is the button: the pill is then only its label. */
  onPress?: () => void;
};

export function PillButton({ label, onPress }: Props) {
  const styles = useStyles();
  const text = <Text style={styles.label}>{label}</Text>;
  // A Pressable here would take the touch itself, and the card around it would not get the press.
  // A View lets it through.
  if (!onPress) return <View style={styles.pill}>{text}</View>;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      {text}
    </Pressable>
  );
}

const useStyles = themed(({ tokens }) => ({
  pill: {
    alignSelf: 'stretch',
    height: tokens.btnH,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: tokens.btnH / 2,
    backgroundColor: '#2EA6F0',
  },
  pressed: { opacity: 0.85 },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.fsDiagCta, color: '#fff' },
}));
