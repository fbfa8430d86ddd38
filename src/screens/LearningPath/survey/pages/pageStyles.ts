import { StyleSheet } from 'react-native';

import { CHIN_HEIGHT } from '@/theme/layout';

export const pageStyles = StyleSheet.create({
  page: { flex: 1, paddingTop: 24, paddingHorizontal: 16, paddingBottom: (CHIN_HEIGHT ?? 0) + 16 },
  content: { flex: 1 },
});
