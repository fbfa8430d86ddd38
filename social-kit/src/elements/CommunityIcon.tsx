/*
 * Puts the color into the mark's SVG text through `communityMark`, and leaves size and style to
 * `Markup`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Markup } from './Markup';
import { communityMark } from './svgIcons';

type Props = { width?: number; height?: number; color?: string; style?: StyleProp<ViewStyle> };

/** Stands for a community without a picture. */
export const CommunityIcon = ({ color, ...look }: Props) => <Markup xml={communityMark(color)} {...look} />;
