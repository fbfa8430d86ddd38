import { StyleSheet } from 'react-native';

import { BUTTON_SIZES, CHIN_HEIGHT } from '@/theme/layout';

const SIDE = 16;
const BOTTOM = (CHIN_HEIGHT ?? 0) + 16;
/** How much of a page's lower end the button needs. */
export const FOOT_HEIGHT = BOTTOM + BUTTON_SIZES.default;

export const pageStyles = StyleSheet.create({
  page: { flex: 1, paddingTop: 24, paddingHorizontal: SIDE, paddingBottom: BOTTOM },
  /**
   * The scroll area reaches to the screen's edges. Otherwise it would cut off the enlarged number at either end of a
   * scale.
   */
  scroller: { marginHorizontal: -SIDE },
  scrolled: { paddingHorizontal: SIDE },
  content: { flex: 1 },
});
