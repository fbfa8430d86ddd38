/*
 * Lists growth paths in two sections, the recommended ones first and then the rest of the
 * catalogue. Two hooks load them independently, so either section can appear before the other.
 * Both are turned into card models and flattened, headings included, into the rows of one
 * `FlatList`. A press on a row passes its path to `onSelectPath`, and the footer reports a failure
 * of either source or that there is nothing to show.
 */
import { FlatList, Text } from 'react-native';

import { useSystemBack } from '@/device/back';
import { useStable } from '@/hooks/useStable';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import type { PathCardModel } from '@/v2/catalogue/types';
import { useAllPathsCatalogue } from '@/v2/catalogue/useAllPathsCatalogue';
import { useRealPaths } from '@/v2/catalogue/useRealPaths';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { PathListRow } from './PathListRow';

type Props = {
  onBack: () => void;
  onSelectPath: (path: PathCardModel) => void;
  /**
   * When it is absent no row is marked as current, since no path's id equals undefined.
   */
  currentPathId?: string;
};

/**
 * Headings and paths share one list; the presence of `path` tells them apart, both for the key and
 * for the drawing.
 */
type Row = { label: string } | { path: PathCardModel };

/**
 * An empty section yields no rows at all, so its heading never stands alone.
 */
const section = (label: string, paths: PathCardModel[]): Row[] =>
  paths.length ? [{ label }, ...paths.map((path) => ({ path }))] : [];

/** The member's own paths, then every other one. */
export function AllPathsScreen({ onBack, onSelectPath, currentPathId }: Props) {
  const styles = useStyles();
  const select = useStable(onSelectPath);
  const recommended = useRealPaths();
  const catalogue = useAllPathsCatalogue();
  useSystemBack(onBack);

  const picked = recommended.paths.map(realPathToMock);
  const pickedIds = picked.map(({ contentGroupId }) => contentGroupId);
  // Paths already picked are left out, which also keeps the list's keys unique between the
  // sections. With a and b picked and a, b and c in the catalogue, only c remains and the heading
  // says "1 MORE". Until the recommendations arrive, their paths stand in this section if the
  // catalogue has them.
  const more = catalogue.paths
    .filter(({ contentGroupId }) => !pickedIds.includes(contentGroupId))
    .map(realPathToMock);
  const rows = [...section('PICKED FOR YOU', picked), ...section(`ALL PATHS · ${more.length} MORE`, more)];

  return (
    <PageFrame title="Growth paths" bar="inside" end={TAB_PAGE_END} onBack={onBack}>
      {(scroll, head) => (
        <FlatList
          {...scroll}
          data={rows}
          keyExtractor={(row) => ('path' in row ? row.path.contentGroupId : row.label)}
          initialNumToRender={10}
          ListHeaderComponent={<>{head}</>}
          ListFooterComponent={
            <LoadState
              isLoading={false}
              hasFailed={recommended.hasFailed || catalogue.hasFailed}
              retry={() => {
                // One button serves both sources, so both are asked again even if only one has
                // failed.
                recommended.retry();
                catalogue.retry();
              }}
              what={rows.length ? 'all paths' : 'the paths'}
              emptyText={
                !rows.length &&
                !recommended.isLoading &&
                !catalogue.isLoading &&
                'No growth paths available yet.'
              }
            />
          }
          renderItem={({ item, index }) =>
            'path' in item ? (
              <PathListRow
                path={item.path}
                isCurrent={item.path.contentGroupId === currentPathId}
                onPress={select}
              />
            ) : (
              <Text role="heading" aria-level={2} style={[styles.label, index > 0 && styles.second]}>
                {item.label}
              </Text>
            )
          }
        />
      )}
    </PageFrame>
  );
}

/**
 * `second` gives a heading further down more space above it than one that opens the list.
 */
const useStyles = themed(({ palette }) => ({
  label: {
    marginTop: 26,
    marginBottom: 14,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 13,
    letterSpacing: 1.5,
    color: palette.allPathsSection,
  },
  second: { marginTop: 30 },
}));
