/*
 * Fixes the shared icon's name to the three dots and passes colour, size and style on.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { KitIcon } from './KitIcon';

type Props = { color?: string; width?: number; height?: number; style?: StyleProp<ViewStyle> };

export const ThreeDotsIcon = (props: Props) => <KitIcon name="threeDots" {...props} />;
