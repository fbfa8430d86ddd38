/*
 * Writes a change in points as a coloured arrow with its number, or as a flat ±0 when nothing
 * changed.
 */
import { Text } from 'react-native';

import { useV2Theme } from '@/v2/theme/useV2Theme';

/** How many points it went up or down. */
export function DeltaArrow({ value }: { value: number }) {
  const { palette } = useV2Theme();
  if (value > 0) return <Text style={{ color: palette.rpUp }}>{`▲ +${value}`}</Text>;
  // A negative number brings its own minus, so only the rise adds a sign: 4 gives "▲ +4", -3 gives
  // "▼ -3".
  if (value < 0) return <Text style={{ color: palette.rpDown }}>{`▼ ${value}`}</Text>;
  return <Text style={{ color: palette.rpFlat }}>±0</Text>;
}
