import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FLOATING_GAP } from '@/v2/shell/TabBar';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Of the feed's header with the margin above the first card, below the system's bar. */
const ABOVE_CARD = 63;
const ABOVE_TABS = 8;

/** Where the feed's first card begins, and how high it can be to end above the tab bar. */
export function useCardRoom() {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { tabbarH } = useV2Theme().tokens;
  const begin = top + ABOVE_CARD;
  return { begin, room: height - begin - (tabbarH && tabbarH + FLOATING_GAP) - ABOVE_TABS };
}
