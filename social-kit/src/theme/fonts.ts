/** The faces of the kit's texts. The application registers them when it starts. */
export const FONTS = {
  light: 'EuclidCircularB-Light',
  regular: 'EuclidCircularB-Regular',
  medium: 'EuclidCircularB-Medium',
  semibold: 'EuclidCircularB-Semibold',
  bold: 'EuclidCircularB-Bold',
} as const;
