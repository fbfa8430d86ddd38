/*
 * Draws `count` small dots in a row, all in the given colour; 0 leaves the row empty.
 */
import { View } from 'react-native';

type Props = { count: number; color: string };

export const LevelDots = ({ count, color }: Props) => (
  <View style={{ flexDirection: 'row', gap: 4 }}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={{ width: 5, height: 5, borderRadius: 2.5, backgroundColor: color }} />
    ))}
  </View>
);
