import { StyleSheet } from 'react-native';

import { CHIN_HEIGHT } from '@/theme/layout';

const SIDE = 16;

export const pageStyles = StyleSheet.create({
  page: { flex: 1, paddingTop: 24, paddingHorizontal: SIDE, paddingBottom: (CHIN_HEIGHT ?? 0) + 16 },
  /** What scrolls reaches to the edges: the enlarged number of a scale stands out over its row. */
  scroller: { marginHorizontal: -SIDE },
  scrolled: { paddingHorizontal: SIDE },
  content: { flex: 1 },
});
