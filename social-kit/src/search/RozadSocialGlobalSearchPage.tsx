/*
 * A page with a search field, two tabs and one list of results below them. The typed text and the
 * chosen tab are the page's own state; both go into the search's view model, and what comes back
 * is spread into the result list. Typing or changing the tab draws the page anew and so passes the
 * new pair to the view model.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HeardTitle } from '@/device/text/HeardTitle';
import { PageID } from '../configuration/ids';
import { TabName } from '../configuration/names';
import { useTerms } from '../configuration/terms';
import { useRozadPage } from '../configuration/useRozadElement';
import { useRozadGlobalSearchViewModel } from '../data/search';
import { CustomTab } from '../elements/CustomTab';
import { themed } from '../theme/themed';
import { RozadCommunitySearchResultComponent } from './RozadCommunitySearchResultComponent';
import { RozadTopSearchBarComponent } from './RozadTopSearchBarComponent';

const pageId = PageID.social_global_search_page;

/** Finds every community and every person by name. */
export default function RozadSocialGlobalSearchPage() {
  const { isExcluded, accessibilityId, themeStyles } = useRozadPage({ pageId });
  const styles = useStyles(themeStyles.colors);
  const { top } = useSafeAreaInsets();
  const { communities } = useTerms();
  const [searchValue, setSearchValue] = useState('');
  // Holds the fixed TabName and not the tab's label, because the label for communities comes from
  // the terms. The tab bar reports labels, so its handler translates back: a label equal to that
  // term means communities, any other means users.
  const [searchType, setSearchType] = useState<string>(TabName.Communities);
  // The two next-page functions are taken out by name, since the list takes a single onNextPage
  // and the page picks the one for the current tab. The rest goes to the list as it is.
  const { onNextCommunityPage, onNextUserPage, ...found } = useRozadGlobalSearchViewModel(
    searchValue,
    searchType,
  );

  // Stands below the hooks, because React needs the same hooks in the same order on each draw.
  if (isExcluded) return null;
  return (
    <View testID={accessibilityId} style={[styles.page, { paddingTop: top }]}>
      <HeardTitle>Search</HeardTitle>
      <RozadTopSearchBarComponent searchValue={searchValue} setSearchValue={setSearchValue} />
      <CustomTab
        tabName={[communities, TabName.Users]}
        onTabChange={(label) => setSearchType(label === communities ? TabName.Communities : TabName.Users)}
      />
      <RozadCommunitySearchResultComponent
        {...found}
        searchType={searchType}
        onNextPage={searchType === TabName.Communities ? onNextCommunityPage : onNextUserPage}
        pageId={pageId}
      />
    </View>
  );
}

const useStyles = themed((colors) => ({ page: { flex: 1, backgroundColor: colors.background } }));
