/*
 * Turns a hand-written table of tabs and their sections into records keyed by path, such as
 * `tabs/home`. The order of the table is the order of the result: tabs and sections carry no
 * numbers of their own, and tabRecords derives their positions, keys and styles when it is called.
 * Entries are either plain literals or built by the collections helper, and both end up in the
 * same shape. Group lists and author categories are passed on by reference, so records from
 * separate calls share those arrays with the table, and changing one in place would show up in the
 * others.
 */
import type { SectionSeed, TabRecord } from '../records';

import { authorCategories } from './authors';
import { momentumKeys } from './contentGroups';

type Section = Omit<SectionSeed, 'key' | 'sortIndex' | 'style'> & { cellType?: string };

/**
 * Because more is spread last, it can add fields and also replace the four set before it. An empty
 * groupIds is kept as it is: "Live evenings" has no groups and brings a placeholderText along.
 */
const collections = (
  title: string,
  cellType: string,
  groupIds: string[],
  more: Partial<Section> = {},
): Section => ({
  type: 'collectionList',
  title,
  cellType,
  groupIds,
  ...more,
});

/** The older interface's tabs. What depends on the member carries no groups here. */
const tabs: Record<string, Section[]> = {
  home: [
    { type: 'todaysPicks', title: 'Today’s pick', groupIds: ['daily-sessions'] },
    { type: 'weeklyStrategicReps' },
    { type: 'userMissedSessions', limit: 7 },
    { type: 'userPaths' },
    {
      type: 'recentlyPlayed',
      title: 'Recently played',
      cellType: 'playProgressCard',
      limit: 4,
      sectionVisibleItems: 4,
      seeAllConfig: { cellType: 'playProgressCard' },
    },
    { type: 'journal', title: 'Journal' },
    collections('Do not miss', 'largeCarousel', ['momentum-01'], { lessonIds: ['lesson-river'] }),
    {
      type: 'collectionSection',
      title: 'Field Notes',
      description: 'Short finds from the studio, for in-between.',
      tags: ['Short', 'Curious'],
      groupIds: ['field-notes'],
      sectionVisibleItems: 4,
    },
    { type: 'trendingCommunities' },
    { type: 'trendingTopics' },
    { type: 'updateData' },
    { type: 'learningPathProgress', title: 'Your five pillars' },
    { type: 'learningPath', title: 'Your growth path' },
  ],
  library: [
    collections('One for every pillar', 'pillarCard', [
      ...['path-money', 'course-calm', 'course-drafts', 'course-energy', 'course-listening'],
    ]),
    collections('Made for this week', 'defaultCarousel', [
      ...[
        'course-offers',
        'course-kind-no',
        'path-evenings',
        'course-kitchen',
        'course-prices',
        'path-decisions',
      ],
    ]),
    collections('For a quiet hour', 'wideList', ['path-enough', 'course-walking', 'course-teams']),
    collections('Coming up', 'listCard', ['momentum-44', 'course-hires', 'course-fridays']),
    collections('Small and good', 'simpleCard', [
      'path-reset',
      'first-picks',
      'bundle-shelf',
      'evening-questions',
    ]),
    collections('New collections', 'defaultCarousel', momentumKeys, {
      sectionVisibleItems: 6,
      pageSize: 20,
      seeAllConfig: { cellType: 'wideList', title: 'New collections' },
    }),
    { type: 'bundleList', title: 'Bundles', groupIds: ['bundle-shelf', 'bundle-window', 'bundle-basket'] },
    {
      type: 'goalsList',
      cellType: 'simpleCard',
      groupIds: ['path-money', 'path-doors', 'course-energy', 'course-calm'],
    },
    {
      type: 'goalBasedCollections',
      title: 'For your goal',
      groupIds: ['path-money', 'course-prices', 'path-enough'],
    },
    {
      type: 'userNewLessons',
      title: 'New lessons',
      groupIds: ['fresh-starts'],
      sectionVisibleItems: 3,
      seeAllConfig: { cellType: 'listCard' },
    },
    {
      type: 'dailyKeloSessions',
      title: 'Daily sessions',
      groupIds: ['daily-sessions'],
      forceSeeAll: true,
    },
    {
      type: 'savedContentGroups',
      title: 'Saved',
      sectionVisibleItems: 3,
      placeholderText: 'What you save will wait for you here',
    },
    {
      type: 'favorites',
      title: 'Favourites',
      sectionVisibleItems: 3,
      placeholderText: 'Your favourite lessons will wait for you here',
    },
    {
      type: 'collectionListMore',
      title: 'Everything by our mentors',
      seeAllConfig: { cellType: 'listCard' },
    },
    collections('Live evenings', 'defaultCarousel', [], {
      forceSeeAll: true,
      placeholderText: 'The next live evening will be announced here',
    }),
  ],
  experts: [
    {
      type: 'trendingAuthors',
      title: 'Trending mentors',
      cellType: 'authorCarousel',
      groupIds: ['course-offers', 'course-calm', 'course-energy', 'course-kind-no', 'course-walking'],
    },
    { type: 'recentlyPlayedAuthors', title: 'Continue with', cellType: 'playProgressCard' },
    collections(
      'All mentors',
      'authorCarousel',
      [
        ...[
          'course-offers',
          'course-energy',
          'course-fridays',
          'course-teams',
          'course-drafts',
          'course-listening',
        ],
        ...['course-kitchen', 'course-kind-no', 'course-hires', 'course-walking', 'course-calm'],
      ],
      { showInLoop: true, showAuthorCategoriesOrderTab: true, authorCategories },
    ),
  ],
  journal: [{ type: 'journalTab' }],
  account: [
    { type: 'stats' },
    {
      type: 'notes',
      title: 'Notes',
      cellType: 'note',
      limit: 3,
      sectionVisibleItems: 3,
      seeAllConfig: { cellType: 'note' },
    },
    { type: 'downloads', title: 'Downloads' },
  ],
};

/**
 * Tabs count from 0 but sections from 1, so "Do not miss", seventh in home, becomes key
 * `home-7-collectionList` with sortIndex 7 and style `{ cellType: 'largeCarousel' }`. The position
 * keeps keys unique where a type repeats within a tab, as collectionList does in library;
 * inserting or moving a section therefore changes the keys of those it shifts. Destructuring takes
 * cellType out of the section, so it appears only under style, and a section without one gets
 * defaultCarousel, even a type like journalTab. The derived fields follow the spread so that they
 * win over anything of the same name.
 */
export const tabRecords = (): Record<string, TabRecord> =>
  Object.fromEntries(
    Object.entries(tabs).map(([tab, sections], tabIndex) => [
      `tabs/${tab}`,
      {
        sortIndex: tabIndex,
        sections: sections.map(({ cellType = 'defaultCarousel', ...section }, index) => ({
          ...section,
          key: `${tab}-${index + 1}-${section.type}`,
          sortIndex: index + 1,
          style: { cellType },
        })),
      },
    ]),
  );
