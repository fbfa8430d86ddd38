/*
 * Blurs the children themselves with a CSS filter, which needs no `tint`.
 */
import { View, type ViewStyle } from 'react-native';

import type { BlurredComponent } from './types';

export const Blurred: BlurredComponent = ({ children }) => <View style={blur}>{children}</View>;

const blur = { filter: 'blur(2.5px)' } as ViewStyle;
