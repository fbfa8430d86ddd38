/*
 * Draws one header button from a table that gives each button type its stroke path, spoken label
 * and side paddings. The component looks its type up, draws the path as an SVG stroke and hands
 * the press to its caller, so it holds no rule about where a press leads. Only the `custom` type
 * can show a caller's icon in place of the path.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { NAV_BUTTON_SIZE, NAV_H_BIG_PADDING, NAV_H_SMALL_PADDING, NAV_V_PADDING } from '@/theme/layout';
import type { HeaderButtonType, HeaderIcon } from './headerSlots';

/**
 * Drawn for a box 10 wide, while the cross and the dots need one 16 wide. The width chosen in
 * `NavigationButton` has to follow when a path changes.
 */
const ARROW = 'M8.5 1.5L1.5 8.5l7 7';
const CROSS = 'M2 2l12 12M14 2L2 14';
/**
 * Each dot is a stroke only 0.01 long, which the round line cap widens into a visible spot.
 */
const DOTS = 'M2 8h.01M8 8h.01M14 8h.01';

type Kind = { path: string; label: string; left: number; right: number; isRound?: boolean };

/**
 * As a `Record` over `HeaderButtonType`, the table must have an entry for each type, or it does
 * not compile.
 */
const kinds: Record<HeaderButtonType, Kind> = {
  back: {
    path: ARROW,
    label: 'Back',
    left: NAV_H_BIG_PADDING,
    right: NAV_H_SMALL_PADDING,
    isRound: true,
  },
  'back-simple': { path: ARROW, label: 'Back', left: 8, right: NAV_H_SMALL_PADDING },
  'back-as-dismiss': { path: CROSS, label: 'Close', left: 8, right: NAV_H_SMALL_PADDING },
  dismiss: {
    path: CROSS,
    label: 'Close',
    left: NAV_H_SMALL_PADDING,
    right: NAV_H_BIG_PADDING,
    isRound: true,
  },
  simpleDismiss: { path: CROSS, label: 'Close', left: NAV_H_SMALL_PADDING, right: NAV_H_BIG_PADDING },
  details: {
    path: DOTS,
    label: 'Details',
    left: NAV_H_SMALL_PADDING,
    right: NAV_H_BIG_PADDING,
    isRound: true,
  },
  custom: { path: '', label: 'More', left: 8, right: NAV_H_BIG_PADDING },
};

type Props = { type: HeaderButtonType; onPress?: () => void; CustomIcon?: HeaderIcon; label?: string };

export function NavigationButton({ type, onPress, CustomIcon, label }: Props) {
  const { path, isRound, left, right, ...kind } = kinds[type];
  // The path constants also tell the glyphs apart: the arrow gets its narrower box here, and the
  // dots a thicker stroke below.
  const width = path === ARROW ? 10 : 16;
  return (
    <Pressable
      role="button"
      aria-label={label ?? kind.label}
      onPress={onPress}
      style={({ pressed }) => [
        { paddingVertical: NAV_V_PADDING, paddingLeft: left, paddingRight: right },
        pressed && styles.pressed,
      ]}
    >
      <View
        style={[styles.holder, isRound && styles.round, !!CustomIcon?.width && { width: CustomIcon.width }]}
      >
        {type === 'custom' && CustomIcon ? (
          <CustomIcon />
        ) : (
          <Svg width={width} height={17} viewBox={`0 0 ${width} 17`} fill="none">
            <Path
              d={path}
              stroke={isRound ? COLORS.blues.veryDark : COLORS.white}
              strokeWidth={path === DOTS ? 3 : 2}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Svg>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  holder: { width: NAV_BUTTON_SIZE, height: NAV_BUTTON_SIZE, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: NAV_BUTTON_SIZE / 2, backgroundColor: COLORS.white },
  pressed: { opacity: 0.6 },
});
