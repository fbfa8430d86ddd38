import { View } from 'react-native';

import { useV2Theme } from '@/v2/theme/useV2Theme';
import { cardLayout } from './cardLayout';
import { useCardRoom } from './useCardRoom';

type Props = { height?: number; hugContent?: boolean };

/** Keeps the place of a front that nobody has seen yet: the card opened on another face. */
export function CoveredFront({ height, hugContent }: Props) {
  const { tokens } = useV2Theme();
  const { room } = useCardRoom();
  const layout = cardLayout(tokens, { height, hugContent, room }, { headline: 2, title: 2 });
  return <View style={{ flexGrow: 1, minHeight: layout.height }} />;
}
