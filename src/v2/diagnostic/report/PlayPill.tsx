/*
 * A rounded gradient pill with a play icon and a label. It is a button only when given `onPress`;
 * otherwise just the face is drawn, for use inside a card that handles the press itself.
 */
import { Pressable, Text } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = {
  label: string;
  /**
   * The corner radius is half of this, which keeps the ends fully round: 52 gives 26.
   */
  height?: number;
  /** Left out where the whole card is the button. */ onPress?: () => void;
};

export function PlayPill({ label, height = 52, onPress }: Props) {
  const styles = useStyles();
  const face = (
    <Gradient
      colors={['#5BBDF8', '#2EA6F0', '#1C82C8']}
      locations={[0, 0.55, 1]}
      style={[styles.pill, { height, borderRadius: height / 2 }]}
    >
      <PlayIcon size={17} />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Gradient>
  );
  // Returning the bare face avoids a button nested in a button. It also lacks the `flex: 1` of the
  // pressable wrapper, so the two forms take up space differently.
  if (!onPress) return face;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {face}
    </Pressable>
  );
}

const useStyles = themed(({ tokens }) => ({
  button: { flex: 1 },
  pressed: { opacity: 0.85 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    paddingHorizontal: 18,
  },
  label: { flexShrink: 1, fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.rpLead, color: '#FFFFFF' },
}));
