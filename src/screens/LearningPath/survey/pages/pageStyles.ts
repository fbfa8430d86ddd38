import { StyleSheet } from 'react-native';

import { BUTTON_SIZES, CHIN_HEIGHT } from '@/theme/layout';

const SIDE = 16;
const BOTTOM = (CHIN_HEIGHT ?? 0) + 16;
/** What the way on takes of a page's lower end. */
export const FOOT_HEIGHT = BOTTOM + BUTTON_SIZES.default;

export const pageStyles = StyleSheet.create({
  page: { flex: 1, paddingTop: 24, paddingHorizontal: SIDE, paddingBottom: BOTTOM },
  /** What scrolls reaches to the edges: the enlarged number of a scale stands out over its row. */
  scroller: { marginHorizontal: -SIDE },
  scrolled: { paddingHorizontal: SIDE },
  content: { flex: 1 },
});
