/** Icons of the older interface that the general ones (`@/v2/theme/icons`) don't have. */
import type { ComponentType } from 'react';
import { Circle, Path } from 'react-native-svg';

import type { PillarType } from '@/defines';
import { COLORS } from '@/theme/colors';
import { Drawing, lineIcon, round, type IconProps } from '@/theme/icons/Drawing';
import { BookmarkFilledIcon, BookmarkIcon, HeartIcon, PeopleIcon } from '@/theme/icons/LineIcons';

/**
 * How many bars are drawn at full strength; the others stay visible at 0.3. For `advanced` the
 * bars 0 and 1 are full and bar 2 is faint.
 */
const BARS = { beginner: 1, advanced: 2, expert: 3 };

/** One to three bars. */
export const ExpertiseIcon = ({ pillarExpertise }: { pillarExpertise: keyof typeof BARS }) => (
  <Drawing size={16} stroke={COLORS.greys.medium} strokeWidth={4} strokeLinecap="round">
    {[0, 1, 2].map((bar) => (
      <Path
        key={bar}
        d={`M${5 + bar * 7} 20v${-4 - bar * 5}`}
        strokeOpacity={bar < BARS[pillarExpertise] ? 1 : 0.3}
      />
    ))}
  </Drawing>
);

/** A collection: a diamond with four dots. */
export const GroupIcon = () => (
  <Drawing size={16} stroke={COLORS.greys.medium} strokeWidth={1.8} {...round}>
    <Path d="M12 2.2 21.8 12 12 21.8 2.2 12Z" />
    <Path d="M12 8v.01M12 16v.01M8 12h.01M16 12h.01" strokeWidth={2.6} />
  </Drawing>
);

/**
 * The `Record` type demands an entry for each `PillarType`, so a new pillar doesn't compile until
 * it has an icon here. The values are components, not elements: whoever looks one up renders it
 * and can pass `IconProps`.
 */
export const PILLAR_ICONS: Record<PillarType, ComponentType<IconProps>> = {
  financial: lineIcon('M4 19.5h16M6.5 16v-4M11 16V9M15.5 16v-5.5M20 16V6M5 8.5 10.5 4l4 2.5L20 2.5', 30, 1.6),
  emotional: HeartIcon,
  intellectual: lineIcon(
    'M9 17.5h6M10 20.5h4M9 17.5c0-2.5-3-3.8-3-7.5a6 6 0 0 1 12 0c0 3.7-3 5-3 7.5M12 17v-5M10 10.5l2 1.5 2-1.5',
    30,
    1.6,
  ),
  physical: lineIcon('M8 12h8M5.5 7.5h2.5v9H5.5ZM16 7.5h2.5v9H16ZM3 10v4M21 10v4', 30, 1.6),
  relationship: PeopleIcon,
};

/** A finished lesson. */
export const CheckCircleIcon = () => (
  <Drawing size={12}>
    <Circle cx={12} cy={12} r={12} fill={COLORS.white} />
    <Path d="M6.5 12.5l4 4 7-8" stroke={COLORS.blues.veryDark} strokeWidth={3} {...round} />
  </Drawing>
);

/**
 * The circle is made of two half arcs of radius 9, from x 21 to 3 and back again, because path
 * data has no command for a full circle.
 */
export const PlayCircleIcon = lineIcon('M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0ZM10 8.5v7l5.5-3.5Z', 24, 1.7);
export const LockIcon = lineIcon('M6 10.5h12v9.5H6ZM8.5 10.5V8a3.5 3.5 0 0 1 7 0v2.5', 14, 1.9);
/**
 * The arc leaves a gap at the upper left, where the separate corner forms the arrowhead.
 */
export const ResetIcon = lineIcon('M4.5 12a7.5 7.5 0 1 0 2.6-5.7M4.5 4v4h4', 24, 1.8);
/**
 * The two lower text lines end at x 11 and 10, clear of the magnifier, whose left edge is at 13.
 */
export const TextSearchIcon = lineIcon(
  'M4 5.5h16M4 11h7M4 16.5h6M20 16a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0ZM19 18.5l2.5 2.5',
  32,
  1.8,
);

/* A header's button for the member's list. */
export const AddToMyListIcon = () => <BookmarkIcon size={26} color={COLORS.white} />;
/**
 * Takes no props, like the outlined one above: size and colour are settled here.
 */
export const AddedToMyListIcon = () => <BookmarkFilledIcon size={28} color={COLORS.white} />;
