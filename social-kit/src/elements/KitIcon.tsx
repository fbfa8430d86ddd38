import type { StyleProp, ViewStyle } from 'react-native';

import { Markup } from './Markup';
import { svgIcons, type IconName } from './svgIcons';

type Props = {
  name: IconName;
  color?: string;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
};

/** Without a size an icon has its natural one; without a colour its own. */
export function KitIcon({ name, color, ...look }: Props) {
  const icon = svgIcons[name] as string | ((color?: string) => string);
  return <Markup xml={typeof icon === 'string' ? icon : icon(color)} {...look} />;
}
