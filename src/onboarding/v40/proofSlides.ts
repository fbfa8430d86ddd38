/*
 * Describes, as plain data, the slides that show a member who else uses the app. A slide's `type`
 * decides which other fields it has: charts carry a highlighted figure and segments, reviews carry
 * quotes. The segments have the shape that `donutPieces` takes, which lays them out clockwise in
 * the order of the list.
 */
import { COLORS } from '@/theme/colors';

/**
 * `donutPieces` divides each value by the sum of its list, which must be above zero. With a sum of
 * 100, a value of 5 gets 18 degrees, less 2 for the margins, and is too small for a figure on the
 * ring.
 */
export type Segment = {
  label: string;
  /** A whole percentage. */
  value: number;
  color: string;
};

/**
 * The highlighted stat is written by hand, not worked out from the segments. Change both together:
 * `74%` belongs to the segment with value 74.
 */
type Figures = { highlightedStat: string; highlightedLabel: string; segments: readonly Segment[] };

export type ProofSlide = { subtitle: string } & (
  | ({ type: 'bar' | 'donut' } & Figures)
  | { type: 'reviews'; reviews: readonly string[]; trustedLabel: string }
);

/** Who the other members are. */
export const PROOF_SLIDES: readonly ProofSlide[] = [
  {
    type: 'bar',
    subtitle: 'Kelo members are builders, operators and people who already think differently about money.',
    highlightedStat: '74%',
    highlightedLabel: 'Founders & Investors like you.',
    segments: [
      { label: 'Founders & Investors', value: 74, color: COLORS.blues.primary2 },
      { label: 'Executives & Corporate Leaders', value: 18, color: COLORS.blues.light },
      { label: 'Post-economic / Retired', value: 8, color: COLORS.gold },
    ],
  },
  {
    type: 'donut',
    subtitle: "You're not alone! Share insights with people who know what you're going through!",
    highlightedStat: '50%',
    highlightedLabel: 'Operators scaling their business past $10M',
    segments: [
      { label: 'Just getting started', value: 5, color: COLORS.blues.primary2 },
      { label: 'Building towards their first $1M', value: 35, color: COLORS.blues.light },
      { label: 'Operators scaling their business past $10M', value: 50, color: COLORS.gold },
      { label: 'Sold first company or net worth of $10M+', value: 10, color: '#A97C3A' },
    ],
  },
  {
    type: 'reviews',
    subtitle:
      '94% of our users say the Kelo app has measurably impacted their business in the first 30 days.',
    reviews: [
      'I answered the survey, and the next morning there was a path that could have been written by someone who knows my company. I stopped guessing what to do first.',
      'One hour with a coach used to cost me more than a year of this. What I learn here is as good, and the people in the community keep me going.',
    ],
    trustedLabel: 'Trusted by 5M+ entrepreneurs!',
  },
];
