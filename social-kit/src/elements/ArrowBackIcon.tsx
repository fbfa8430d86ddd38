/*
 * Draws the back arrow through `KitIcon`, which gets the size, color and style unchanged.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { KitIcon } from './KitIcon';

type Props = { color?: string; width?: number; height?: number; style?: StyleProp<ViewStyle> };

export const ArrowBackIcon = (props: Props) => <KitIcon name="arrowBack" {...props} />;
