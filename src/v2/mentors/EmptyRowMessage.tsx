/*
 * Draws a dashed box with a centred message, as wide as the caller says.
 */
import { View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Keeps the place of a row's card. */
export function EmptyRowMessage({ message, width }: { message: string; width: number }) {
  const styles = useStyles();
  return (
    <View style={[styles.box, { width }]}>
      <BalancedText style={styles.text}>{message}</BalancedText>
    </View>
  );
}

/**
 * Only the width comes from outside; the height stays at 220 whatever the message, so a longer
 * text does not make the box taller.
 */
const useStyles = themed(({ palette, tokens }) => ({
  box: {
    height: 220,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: tokens.cardMx,
    paddingHorizontal: 28,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: 24,
    borderColor: palette.pathsRowConnector,
  },
  text: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: palette.mentorsCwMeta,
  },
}));
