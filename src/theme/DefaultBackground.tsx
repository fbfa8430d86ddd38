import { StyleSheet } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import type { PictureSource } from '@/device/pictures/sources';
import type { PictureProps } from '@/device/pictures/types';
import { COLORS } from './colors';

const NIGHT = [COLORS.blues.dark2, COLORS.blues.royal];

type Props = Pick<PictureProps, 'fit'> & { backgroundImageSource?: PictureSource };

/** Behind the sign-in screens and dialogs of the older interface: a packaged picture, or the night's gradient. */
export function DefaultBackground({ backgroundImageSource, fit }: Props) {
  if (backgroundImageSource)
    return <Picture first fit={fit} source={backgroundImageSource} style={StyleSheet.absoluteFill} />;
  return <Gradient colors={NIGHT} angle={180} style={StyleSheet.absoluteFill} />;
}
