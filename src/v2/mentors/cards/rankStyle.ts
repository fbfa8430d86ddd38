import type { TextStyle } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

/** A place in a list, large in a card's corner. */
export const rankStyle: TextStyle = {
  fontFamily: FONT_FAMILY_V2.bold,
  fontSize: 52,
  lineHeight: 58,
  color: '#FFFFFF',
  textShadowColor: 'rgba(5,10,17,0.45)',
  textShadowOffset: { width: 0, height: 2 },
  textShadowRadius: 10,
};
