/*
 * A `View` that takes its common layout styles as props and passes its ref on.
 */
import type { PropsWithChildren, Ref } from 'react';
import { View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  ref?: Ref<View>;
  backgroundColor?: string;
  /**
   * A falsy value adds no style, here and for `alignItems`.
   */
  justifyContent?: ViewStyle['justifyContent'] | '';
  alignItems?: ViewStyle['alignItems'] | '';
  flex?: number;
  /**
   * Zero counts as not set, for `width` too, and leaves the size to the layout. The box keeps a
   * minimum height of 2 in any case.
   */
  height?: number;
  width?: number;
  /** Placed absolutely, with this inset on all four sides. */
  absoluteMargin?: number | '' | null;
  isRow?: boolean;
  gap?: number;
  overflow?: ViewStyle['overflow'];
}>;

/** The older interface's layout box. */
export function UIView({
  ref,
  children,
  backgroundColor,
  justifyContent,
  alignItems,
  flex,
  height,
  width,
  absoluteMargin,
  isRow,
  gap,
  overflow,
}: Props) {
  // Undefined becomes NaN here, but undefined and null are kept out of the style below. An inset
  // of 0 does pass that check and pins the box to its parent's edges.
  const inset = Number(absoluteMargin);
  return (
    <View
      ref={ref}
      style={[
        { minHeight: 2, backgroundColor, flex, gap, overflow },
        !!justifyContent && { justifyContent },
        !!alignItems && { alignItems },
        !!height && { height },
        !!width && { width },
        isRow && { flexDirection: 'row' },
        absoluteMargin !== undefined &&
          absoluteMargin !== null && {
            position: 'absolute',
            top: inset,
            right: inset,
            bottom: inset,
            left: inset,
          },
      ]}
    >
      {children}
    </View>
  );
}
