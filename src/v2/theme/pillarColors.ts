/** The tints of the five life pillars. `c` takes two more hex digits of alpha for glows and frames. */
export const PILLAR_COLORS = {
  blue: {
    c1: '#CFE9FB',
    c2: '#E9F4FD',
    c: '#1FA2F0',
    cd: '#1774B0',
    mid: '#DBEEFC',
    kicker: '#4A8CB8',
    bookmark: '#39769F',
    darkGradient: ['#133C59', '#0E263A'],
  },
  red: {
    c1: '#FBD9D9',
    c2: '#FDEDED',
    c: '#EF5350',
    cd: '#C33A34',
    mid: '#FCE2E2',
    kicker: '#B5686B',
    bookmark: '#98565B',
    darkGradient: ['#412A36', '#231E2A'],
  },
  yellow: {
    c1: '#F7E9C6',
    c2: '#FDF6E4',
    c: '#E2A52C',
    cd: '#A9741A',
    mid: '#FAEFD4',
    kicker: '#A48C5B',
    bookmark: '#8A764D',
    darkGradient: ['#3E3C2E', '#212627'],
  },
  pink: {
    c1: '#F9DCE0',
    c2: '#FDEFF1',
    c: '#E58A9C',
    cd: '#B04E66',
    mid: '#FBE5E8',
    kicker: '#A9748A',
    bookmark: '#8D6177',
    darkGradient: ['#4A2C38', '#271C27'],
  },
  green: {
    c1: '#D0EFDB',
    c2: '#E8F8EF',
    c: '#1FAE6A',
    cd: '#137D4C',
    mid: '#DBF3E4',
    kicker: '#47917A',
    bookmark: '#377B68',
    darkGradient: ['#133E3C', '#0E272D'],
  },
} as const;

/**
 * Derived from the keys of the table, so a colour added there joins the union by itself.
 */
export type PillarColor = keyof typeof PILLAR_COLORS;

/**
 * The values are checked against the table, but the keys are plain strings and match exactly: a
 * misspelt pillar name still compiles and is simply not found.
 */
const colorOfPillar = new Map<string, PillarColor>([
  ['emotional', 'red'],
  ['physical', 'green'],
  ['relationship', 'pink'],
  ['financial', 'blue'],
  ['intellectual', 'yellow'],
]);

/**
 * Gives the colour's name, which `pillarColors` turns into its set. A type the map doesn't hold
 * ends as 'blue', the same answer as for 'financial', so a caller can't tell a miss from a match.
 */
export const colorForPillarType = (pillarType?: string | null): PillarColor =>
  colorOfPillar.get(pillarType ?? '') ?? 'blue';

/** The colour set of a name that may come from data. */
export const pillarColors = (name?: string | null) =>
  PILLAR_COLORS[name as PillarColor] ?? PILLAR_COLORS.blue;
