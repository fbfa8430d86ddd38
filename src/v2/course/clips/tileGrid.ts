import type { ViewStyle } from 'react-native';

/** Two columns of tiles. */
export const tileGrid: ViewStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  rowGap: 18,
  paddingTop: 6,
};
