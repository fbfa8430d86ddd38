import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';

import { Spark } from './Spark';

const SPARKS = 18;

const drawAngles = () =>
  Array.from({ length: SPARKS }, (_, index) => (2 * Math.PI * index) / SPARKS + Math.random() * 0.5);

/** Sparks that fly out of the middle of whatever holds it: when it appears, and at each new `playKey`. */
export function SparkleBurst({ playKey }: { playKey: number }) {
  const [angles] = useState(drawAngles);
  return (
    <View style={centre}>
      {angles.map((angle) => (
        <Spark key={angle} angle={angle} playKey={playKey} />
      ))}
    </View>
  );
}

const centre: ViewStyle = {
  position: 'absolute',
  left: '50%',
  top: '50%',
  width: 0,
  height: 0,
  pointerEvents: 'none',
};
