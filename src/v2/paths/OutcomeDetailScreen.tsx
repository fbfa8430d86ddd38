/*
 * Shows the paths for one goal: a favourite on top, then the featured ones, then a list. The
 * goal's own paths load first and the full catalogue after them; together they decide which
 * filters can be offered. If there are any, the list holds the combined paths narrowed by the
 * member's choice, otherwise just the goal's remaining paths. Everything but that list is drawn in
 * the list's header, so the whole page scrolls as one, and every press ends in `onSelectPath`.
 */
import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';

import type { OutcomeGoal } from '@/api/goals/types';
import { useSystemBack } from '@/device/back';
import { BalancedText } from '@/device/text/BalancedText';
import { useStable } from '@/hooks/useStable';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import type { PathCardModel } from '@/v2/catalogue/types';
import { useAllPathsCatalogue } from '@/v2/catalogue/useAllPathsCatalogue';
import { useRealOutcomePaths } from '@/v2/catalogue/useRealOutcomePaths';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { combinePaths, filterPaths, outcomeChoices, type OutcomeFilter } from './outcomeBrowser';
import { OutcomeDetailSkeleton } from './OutcomeDetailSkeleton';
import { OutcomeFavorite } from './OutcomeFavorite';
import { OutcomeFilters } from './OutcomeFilters';
import { PathListRow } from './PathListRow';

type Props = {
  category: OutcomeGoal;
  onBack: () => void;
  onSelectPath: (path: PathCardModel) => void;
  currentPathId?: string;
};

/** The paths that lead to one outcome, and from there all others by level and interest. */
export function OutcomeDetailScreen({ category, onBack, onSelectPath, currentPathId }: Props) {
  const styles = useStyles();
  const select = useStable(onSelectPath);
  // Starts with no level and no interest chosen. The choice lives in this component, so it is lost
  // when the screen unmounts.
  const [filter, setFilter] = useState<OutcomeFilter>({ levels: [], interests: [] });
  // Once loading is over, a missing `favorite` is shown as a failure with `reload` behind its
  // button, even if the request itself brought an answer.
  const { favorite, featured, more, all, isLoading, reload } = useRealOutcomePaths(category);
  // The catalogue waits until the goal's own paths are no longer loading, so that it doesn't
  // compete with what the top of the page needs.
  const catalogue = useAllPathsCatalogue({ enabled: !isLoading });
  useSystemBack(onBack);

  const combined = combinePaths(all, catalogue.paths);
  // Taken from the combined paths before filtering. If they came from the filtered ones, choosing
  // one level could make the others vanish from the filters.
  const choices = outcomeChoices(combined);
  // A single level or interest is enough to switch the page from "More … paths" to browsing. This
  // can happen while the page is open, when the catalogue arrives and brings the first choices.
  const isBrowsing = choices.levels.length > 0 || choices.interests.length > 0;
  // `more` is used only when there is nothing to filter by; while browsing, its paths are found
  // through `combined`.
  const listed = (isBrowsing ? filterPaths(combined, filter) : more).map(realPathToMock);

  // Draws the featured paths in the header as well as the list's items. The key is needed for the
  // former, which are a plain mapped array; the list takes its keys from `keyExtractor`.
  const row = (path: PathCardModel) => (
    <PathListRow
      key={path.contentGroupId}
      path={path}
      isCurrent={path.contentGroupId === currentPathId}
      onPress={select}
    />
  );
  // Level 2, beneath the page's title, so that a screen reader can step from section to section.
  const heading = (text: string) => (
    <Text role="heading" aria-level={2} style={styles.heading}>
      {text}
    </Text>
  );

  // The text for an empty list appears only while browsing, where the filters can rule out every
  // path. Without filters an empty `more` shows neither a heading nor a message.
  return (
    <PageFrame
      title={category.name}
      titleStyle={styles.title}
      bar="inside"
      end={TAB_PAGE_END + 40}
      onBack={onBack}
    >
      {(scroll, head) => (
        <FlatList
          {...scroll}
          data={listed}
          keyExtractor={({ contentGroupId }) => contentGroupId}
          initialNumToRender={4}
          renderItem={({ item }) => row(item)}
          ListHeaderComponent={
            <>
              {head}
              <View style={styles.favorite}>
                {favorite ? (
                  <OutcomeFavorite path={realPathToMock(favorite)} onPress={select} />
                ) : (
                  <LoadState
                    isLoading={isLoading}
                    hasFailed
                    retry={reload}
                    what="these paths"
                    isOneButton
                    skeleton={<OutcomeDetailSkeleton />}
                  />
                )}
              </View>
              {featured.length > 0 && (
                <>
                  {heading('Featured by our team')}
                  {featured.map(realPathToMock).map(row)}
                </>
              )}
              {isBrowsing && (
                <>
                  <View style={styles.divider} />
                  {heading('Browse by interest and expertise')}
                  <OutcomeFilters choices={choices} filter={filter} onChange={setFilter} />
                  <View style={styles.space} />
                </>
              )}
              {!isBrowsing && more.length > 0 && (
                <>
                  {featured.length > 0 && <View style={styles.space} />}
                  {heading(`More ${category.name} paths`)}
                </>
              )}
            </>
          }
          ListEmptyComponent={
            isBrowsing ? (
              <BalancedText style={styles.empty}>No paths match these filters.</BalancedText>
            ) : null
          }
        />
      )}
    </PageFrame>
  );
}

/**
 * `space` is an element of its own because it is needed only between certain sections: after the
 * filters, and before the further paths when featured ones precede them.
 */
const useStyles = themed(({ palette }) => ({
  title: { fontSize: 28, lineHeight: 34, color: palette.ocTitle },
  favorite: { marginTop: 22, marginBottom: 32 },
  heading: {
    marginBottom: 16,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 20,
    lineHeight: 26,
    color: palette.ocHead,
  },
  divider: { height: 1, marginVertical: 32, backgroundColor: palette.ocDivider },
  space: { height: 24 },
  empty: {
    marginTop: 12,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: palette.ocEmpty,
  },
}));
