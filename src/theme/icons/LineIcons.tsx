/** The general icons of the redesigned interface. Profile and settings have a set of their own. */
import { Circle, Path } from 'react-native-svg';

import { Drawing, lineIcon, round, type IconProps } from './Drawing';

/**
 * `as const` keeps the value as the literal 'round' instead of a plain string, which the icon
 * props need to type-check.
 */
const roundEnds = { strokeLinecap: 'round' } as const;
const roundCorners = { strokeLinejoin: 'round' } as const;
/**
 * One closed outline for both the open and the filled bookmark, so that the two coincide when one
 * replaces the other. It runs from the top edge at 3.5 down the right side to 20.5, in to the
 * notch at 12, 15.9 and back up the left side.
 */
const ribbon = 'M6.5 3.5h11a1 1 0 0 1 1 1v16l-6.5-4.6L5.5 20.5v-16a1 1 0 0 1 1-1Z';
const heart =
  'M12 20.3 4.4 12.9a4.9 4.9 0 0 1 0-7 4.9 4.9 0 0 1 6.9 0l.7.7.7-.7a4.9 4.9 0 0 1 6.9 0 4.9 4.9 0 0 1 0 7Z';

export const ArrowRightIcon = lineIcon('M4 12h16M13.5 5.5 20 12l-6.5 6.5', 26, 2.2);
export const AwardIcon = lineIcon(
  'M17 8A5 5 0 1 1 7 8a5 5 0 0 1 10 0ZM8.7 12.2 7.4 21 12 18.4l4.6 2.6-1.3-8.8',
  13,
  2,
);
export const BackIcon = lineIcon('M15 5l-7 7 7 7', 21, 2);
export const BarsIcon = lineIcon('M5.5 20v-8M12 20V4.5M18.5 20v-5.5', 22, 2, roundEnds);
export const BookmarkIcon = lineIcon(ribbon, 26, 1.7, roundCorners);
export const ChatIcon = lineIcon('M20.5 4.5v12h-11l-6 4v-16Z', 22, 1.8, roundCorners);
/**
 * The ring is two half circles, because an SVG arc whose start and end are the same point draws
 * nothing. ProfileIcons exports another `ClockIcon` with its own size and line width, so mind
 * which one a screen imports.
 */
export const ClockIcon = lineIcon('M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0ZM12 7v5l3.4 2', 15, 1.9);
export const CommentIcon = lineIcon(
  'M12 3.5c5 0 9 3.5 9 8s-4 8-9 8c-1.3 0-2.5-.2-3.6-.6L3.5 20.5l1.3-4.2A7.3 7.3 0 0 1 3 11.5c0-4.5 4-8 9-8Z',
  18,
  1.7,
  roundCorners,
);
export const LikeIcon = lineIcon(
  'M8 10.5 11.5 3c1.6 0 2.6 1 2.6 2.6V9.5h4.6a2 2 0 0 1 2 2.3l-1.2 7a2 2 0 0 1-2 1.7H8ZM8 10.5H3.5v10H8',
  18,
  1.7,
  roundCorners,
);
/**
 * The bubble has the same path as `ChatIcon`; change the two together if they are to stay alike.
 */
export const LyricsIcon = lineIcon('M20.5 4.5v12h-11l-6 4v-16ZM7.5 8.7h9M7.5 12.3h5.5', 18, 2);
export const PeopleIcon = lineIcon(
  'M12 8a3 3 0 1 1-6 0 3 3 0 0 1 6 0ZM3 19c0-3.3 2.7-5.5 6-5.5s6 2.2 6 5.5M15.5 5.3a3 3 0 0 1 0 5.4M17.5 14c2.1.7 3.5 2.5 3.5 5',
  19,
  1.7,
  roundEnds,
);
/**
 * The ring is centred on 10.5, 10.5 with radius 7. The handle starts about 7.2 from that centre,
 * just outside the ring's middle line, and the 1.9 wide strokes cover the small gap.
 */
export const SearchIcon = lineIcon(
  'M17.5 10.5a7 7 0 1 1-14 0 7 7 0 0 1 14 0ZM15.6 15.6 20.5 20.5',
  19,
  1.9,
  roundEnds,
);

/**
 * Keeps the stroke besides the fill: without it the shape would be 0.85 smaller on every side than
 * `BookmarkIcon`. `color` has no default here, and the caller's value goes to both.
 */
export function BookmarkFilledIcon({ size = 26, color }: IconProps) {
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.7} {...roundCorners}>
      <Path d={ribbon} fill={color} />
    </Drawing>
  );
}

export function HeartIcon({
  size = 18,
  color = 'currentColor',
  filled = false,
}: IconProps & { filled?: boolean }) {
  // The outline is stroked in both states and only the fill changes, so the heart keeps its size
  // when it is toggled.
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.9} {...roundCorners}>
      <Path d={heart} fill={filled ? color : 'none'} />
    </Drawing>
  );
}

/**
 * The bars reach from 5 to 10 and from 14 to 19, even on both sides of 12. Size and colour
 * defaults equal those of `PlayIcon`, so a button can swap the two without a jump.
 */
export function PauseIcon({ size = 20, color = '#fff' }: IconProps) {
  return (
    <Drawing size={size}>
      <Path
        d="M6.5 4h2A1.5 1.5 0 0 1 10 5.5v13A1.5 1.5 0 0 1 8.5 20h-2A1.5 1.5 0 0 1 5 18.5v-13A1.5 1.5 0 0 1 6.5 4ZM15.5 4h2A1.5 1.5 0 0 1 19 5.5v13a1.5 1.5 0 0 1-1.5 1.5h-2a1.5 1.5 0 0 1-1.5-1.5v-13A1.5 1.5 0 0 1 15.5 4Z"
        fill={color}
      />
    </Drawing>
  );
}

export function PlayIcon({ size = 20, color = '#fff' }: IconProps) {
  return (
    <Drawing size={size}>
      <Path d="M7.2 4.3a1 1 0 0 1 1.5-.9l12 7.7a1 1 0 0 1 0 1.7l-12 7.7a1 1 0 0 1-1.5-.9Z" fill={color} />
    </Drawing>
  );
}

export function SendIcon({ size = 18 }: { size?: number }) {
  return (
    <Drawing size={size} stroke="#fff" strokeWidth={2} {...round}>
      <Path d="M4 12h15.5M13.5 6l6 6-6 6" />
    </Drawing>
  );
}

export function VerifiedBadgeIcon({ size = 15 }: { size?: number }) {
  // The disc has to come first, since later shapes are painted over earlier ones. The stroke
  // belongs to the tick alone; set on the `Drawing`, it would be meant for the disc as well.
  return (
    <Drawing size={size}>
      <Circle cx={12} cy={12} r={10} fill="#E0A85A" />
      <Path d="M7.6 12.3l3 3 5.8-6.3" stroke="#fff" strokeWidth={2.3} {...round} />
    </Drawing>
  );
}
