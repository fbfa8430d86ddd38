import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import { themed } from '@/v2/theme/themed';

type Props = PropsWithChildren<{ visible: boolean; style?: StyleProp<ViewStyle> }>;

/** The frame of a card's back faces. It fills the card, and only the open one can be used. */
export function CardFace({ visible, style, children }: Props) {
  const styles = useStyles();
  return (
    <Inert when={!visible} style={[styles.face, style]}>
      {children}
    </Inert>
  );
}

const useStyles = themed(({ tokens }) => ({
  face: { position: 'absolute', inset: 0, borderRadius: tokens.cardRadius, overflow: 'hidden' },
}));
