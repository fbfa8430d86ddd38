import { useState, type PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** Where it belongs, in points from the container's left edge. */
  x: number;
  containerWidth: number;
  /** Which part of it stands there. */
  align?: 'start' | 'center' | 'end';
  top: number;
  style?: StyleProp<ViewStyle>;
  /** Another label stands in its place. */
  isCovered?: boolean;
}>;

const shares = { start: 0, center: 0.5, end: 1 };

/** A label over a drawing. It never leaves the container, and shows once its own width is known. */
export function Anchored({
  x,
  containerWidth,
  align = 'center',
  top,
  style,
  isCovered = false,
  children,
}: Props) {
  const [width, setWidth] = useState(0);
  const left = Math.max(0, Math.min(containerWidth - width, x - width * shares[align]));
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[style, { position: 'absolute', top, left, opacity: width && !isCovered ? 1 : 0 }]}
    >
      {children}
    </View>
  );
}
