/*
 * Draws the band, 8 high, that parts one post from the next.
 */
import { View } from 'react-native';

import { themed } from '../theme/themed';

export const PostGap = () => <View style={useStyles().gap} />;

const useStyles = themed((colors) => ({ gap: { height: 8, backgroundColor: colors.line } }));
