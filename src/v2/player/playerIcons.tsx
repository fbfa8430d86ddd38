/** The player's own icons. */
import { useId } from 'react';
import { G, Mask, Path, Rect, Text } from 'react-native-svg';

import { Drawing, round, type IconProps } from '@/theme/icons/Drawing';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

type SelectableProps = IconProps & { selected?: boolean };

/**
 * Turns x into 32 - x: the bar from 6.6 to 9.6 comes to stand from 22.4 to 25.4. Without the shift
 * by 32 the drawing would lie left of its viewBox.
 */
const MIRRORED = 'matrix(-1 0 0 1 32 0)';

/**
 * Drawn pointing back, and mirrored for forward. The triangle is filled and also stroked in the
 * same colour, which makes it larger and rounds its corners.
 */
function SkipLessonIcon({ size = 30, color = 'currentColor', forward }: IconProps & { forward: boolean }) {
  return (
    <Drawing size={size} viewBox="0 0 32 32">
      <G transform={forward ? MIRRORED : undefined} fill={color}>
        <Rect x={6.6} y={7.5} width={3} height={17} rx={1.5} />
        <Path d="M24 9.2v13.6L13.6 16Z" stroke={color} strokeWidth={2.6} {...round} />
      </G>
    </Drawing>
  );
}

/**
 * The direction stands after the spread, so the props handed in cannot turn the icon round.
 */
export const PrevIcon = (props: IconProps) => <SkipLessonIcon {...props} forward={false} />;
export const NextIcon = (props: IconProps) => <SkipLessonIcon {...props} forward />;

/**
 * Only the arrow is mirrored, around x = 12. The number stands outside the group, or it would be
 * written backwards in the forward icon.
 */
function SkipTenIcon({ size = 30, color = 'currentColor', forward }: IconProps & { forward: boolean }) {
  return (
    <Drawing size={size}>
      <G transform={forward ? 'matrix(-1 0 0 1 24 0)' : undefined}>
        <Path d="M12 4.6a8.4 8.4 0 1 1-8.4 8.4" stroke={color} strokeWidth={1.8} {...round} />
        <Path d="M12.6 1.9v5.4L8.4 4.6Z" fill={color} stroke={color} strokeWidth={1} strokeLinejoin="round" />
      </G>
      <Text
        x={12}
        y={16.1}
        fill={color}
        fontFamily={FONT_FAMILY_V2.bold}
        fontSize={8.4}
        fontWeight="bold"
        textAnchor="middle"
      >
        10
      </Text>
    </Drawing>
  );
}

export const Back10Icon = (props: IconProps) => <SkipTenIcon {...props} forward={false} />;
export const Forward10Icon = (props: IconProps) => <SkipTenIcon {...props} forward />;

/** A triangle in the middle looks as if it stood too far to the left, so it is moved to the right a little. */
export const PlayGlyphIcon = ({ size = 28, color = '#fff' }: IconProps) => (
  <Drawing size={size} fill={color} stroke={color} strokeWidth={2} strokeLinejoin="round">
    <Path d="M8.5 5.2v13.6L19.5 12Z" />
  </Drawing>
);

/**
 * The bars reach from 5.6 to 18.4, which is 6.4 to each side of x = 12, so this glyph needs no
 * shift.
 */
export const PauseGlyphIcon = ({ size = 26, color = '#fff' }: IconProps) => (
  <Drawing size={size} fill={color}>
    <Rect x={5.6} y={4} width={4.6} height={16} rx={1.6} />
    <Rect x={13.8} y={4} width={4.6} height={16} rx={1.6} />
  </Drawing>
);

/**
 * Thumb and the mask of the double icon both use this outline, so the gap there follows any change
 * made here.
 */
const HAND =
  'M8 10.4 11.3 3.7c.2-.4.6-.7 1.1-.6 1.5.2 2.4 1.5 2.2 3l-.5 3.3h4.4a2 2 0 0 1 2 2.4l-1.2 6.3a2.3 2.3 0 0 1-2.3 1.9H8Z';
/**
 * Ends at x = 4.9 while the hand begins at 8, so a slit stays open between them even when both are
 * filled.
 */
const CUFF = 'M4.9 10.4h-.6a1 1 0 0 0-1 1V19a1 1 0 0 0 1 1h.6Z';

function Thumb({ color, selected }: { color: string; selected: boolean }) {
  return (
    <G stroke={color} strokeWidth={1.6} fill={selected ? color : 'none'} {...round}>
      <Path d={HAND} />
      <Path d={CUFF} />
    </G>
  );
}

export const LiveLikeIcon = ({ size = 40, color = '#fff', selected = false }: SelectableProps) => (
  <Drawing size={size}>
    <Thumb color={color} selected={selected} />
  </Drawing>
);

/**
 * The thumb upside down: y becomes 23.4 - y, so its lower edge at 20 moves to 3.4 and the thumb's
 * tip points down.
 */
export const LiveDislikeIcon = ({ size = 40, color = '#fff', selected = false }: SelectableProps) => (
  <Drawing size={size}>
    <G transform="matrix(1 0 0 -1 0 23.4)">
      <Thumb color={color} selected={selected} />
    </G>
  </Drawing>
);

/** Two hands, one behind the other: the front one leaves a gap around itself. */
export function LiveSuperLikeIcon({ size = 40, color = '#fff', selected = false }: SelectableProps) {
  // Each icon needs its own mask id, as the group below finds the mask by name and several icons
  // can be on the screen.
  const gap = useId();
  // The mask and the front hand must share this placing, or the gap would slip to one side. The
  // black stroke of 5 cuts 2.5 × 0.74 = 1.85 beyond the outline, and the hand's own stroke covers
  // about 0.59 of it, which leaves a gap of about 1.26.
  const front = 'translate(6.6 4.7) scale(0.74)';
  return (
    <Drawing size={size}>
      <Mask id={gap}>
        <Rect width={24} height={24} fill="#fff" />
        <G transform={front} fill="#000" stroke="#000" strokeWidth={5} strokeLinejoin="round">
          <Path d={HAND} />
          <Path d={CUFF} />
        </G>
      </Mask>
      <G mask={`url(#${gap})`}>
        <G transform="translate(-0.4 0.4) scale(0.74)">
          <Thumb color={color} selected={selected} />
        </G>
      </G>
      <G transform={front}>
        <Thumb color={color} selected={selected} />
      </G>
    </Drawing>
  );
}

export const LiveShareIcon = ({ size = 24, color = '#fff' }: IconProps) => (
  <Drawing size={size} stroke={color} strokeWidth={1.35} opacity={0.9} {...round}>
    <Path d="M12 14.6V3.4M8 7.2l4-3.9 4 3.9M5 11.4v6.3A2.3 2.3 0 0 0 7.3 20h9.4a2.3 2.3 0 0 0 2.3-2.3v-6.3" />
  </Drawing>
);
