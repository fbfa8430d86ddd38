/*
 * Draws one path as a pressable card for a list, with its name and a status line on the left and a
 * progress ring on the right. The ring and the status text are both derived from the same path
 * model, and a press returns that model to the caller.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { asCurrent } from '@/utils/asChosen';
import type { PathCardModel } from '@/v2/catalogue/types';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { DONE } from './looks';
import { PathProgressRing } from './PathProgressRing';
import { pathStatus } from './pathStatus';

/**
 * The current path is marked by a border, a chip and the props from asCurrent. It stays pressable
 * like the others.
 */
type Props = { path: PathCardModel; onPress: (path: PathCardModel) => void; isCurrent?: boolean };

/**
 * The memo compares the path by reference. New progress has to arrive in a new object, since a
 * model changed in place would leave the ring and the status as they were.
 */
export const PathListRow = memo(function PathListRow({ path, onPress, isCurrent = false }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      {...asCurrent(isCurrent)}
      onPress={() => onPress(path)}
      style={({ pressed }) => [styles.card, isCurrent && styles.current, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <BalancedText numberOfLines={3} style={styles.name}>
          {path.name}
        </BalancedText>
        <View style={styles.status}>
          {isCurrent && (
            <View style={styles.chip}>
              <Text style={styles.chipText}>CURRENT</Text>
            </View>
          )}
          <Text numberOfLines={1} style={styles.steps}>
            {pathStatus(path)}
          </Text>
        </View>
      </View>
      <PathProgressRing done={path.done} total={path.lessons.length} size={52} />
    </Pressable>
  );
});

/**
 * The style order matters: current overrides the card's border, and pressed comes last. The status
 * text may shrink, so a long one is cut to fit beside the chip; without that it would run past the
 * texts' column towards the ring.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginBottom: 12,
    paddingVertical: 16,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.allPathsCardBorder,
    backgroundColor: palette.allPathsCardBg,
  },
  current: { borderWidth: 1.5, borderColor: DONE },
  pressed: { opacity: 0.7, transform: [{ scale: 0.985 }] },
  texts: { flex: 1, gap: 8 },
  name: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 19,
    lineHeight: 24,
    color: palette.allPathsCardName,
  },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: { paddingVertical: 3, paddingHorizontal: 8, borderRadius: 10, backgroundColor: DONE },
  chipText: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 10.5, letterSpacing: 0.5, color: '#FFFFFF' },
  steps: {
    flexShrink: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 13,
    color: palette.allPathsCardSteps,
  },
}));
