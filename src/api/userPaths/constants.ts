import type { PathSetDocument, PathSetVersion } from './types';

export const FALLBACK_VERSION_KEY: PathSetVersion = 'v1';

/** By the onboarding answer `wealth_stage`. */
export const WEALTH_STAGE_TO_VERSION: Record<string, PathSetVersion> = {
  just_getting_started: 'v1',
  building_toward_1m: 'v2',
  between_1m_10m: 'v3',
  beyond_10m: 'v4',
};

/** By the label chosen in an earlier onboarding. One band was written with either dash. */
export const NET_WORTH_BAND_TO_VERSION: Record<string, PathSetVersion> = {
  'Just getting started': 'v1',
  'Building toward my first $1M': 'v2',
  'Under $1M': 'v1',
  '$1M-$15M': 'v3',
  'Over $15M': 'v4',
  'Between $1M–$10M': 'v3',
  'Between $1M-$10M': 'v3',
  'Beyond $10M': 'v4',
};

const pathSet = (title: string, ...paths: [title: string, collectionId: string][]): PathSetDocument => ({
  title,
  paths: paths.map(([pathTitle, collectionId], index) => ({
    order: index + 1,
    title: pathTitle,
    collectionId,
  })),
});

/** What members get when the database holds no set for their version, or can't be read. */
export const FALLBACK_PATH_SETS: Record<PathSetVersion, PathSetDocument> = {
  v1: pathSet(
    'Just getting started',
    ['Start the Game', 'path-money'],
    ['Rules of Wealth', 'course-prices'],
    ['Sell Before You Build: Rebel Startup Method', 'course-offers'],
  ),
  v2: pathSet(
    'On my way to $1M',
    ['Sprint to $1M', 'path-doors'],
    ['Build Wealth on Purpose', 'path-evenings'],
    ['Exactly What To Say', 'path-decisions'],
  ),
  v3: pathSet(
    '$1M to $10M+',
    ['Built to Scale', 'path-doors'],
    ['Scale Without Burning Out', 'course-teams'],
    ['Exactly What To Say', 'path-decisions'],
  ),
  v4: pathSet(
    'Beyond $10M',
    ['Stay Rich Forever', 'path-enough'],
    ['What a Patient Investor Knows', 'course-calm'],
    ['Buy Your Way to Wealth', 'course-fridays'],
  ),
};
