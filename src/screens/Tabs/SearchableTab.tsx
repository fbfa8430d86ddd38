/*
 * Swaps a tab's sections for search results while its search is open. One search hook holds the
 * state: the bar gets all of it but the results, which go to the result screen with the query and
 * the loading flag. Closing the search mounts the sections anew, and with that they ask for fresh
 * data again.
 */
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { HeardTitle } from '@/device/text/HeardTitle';
import { SearchBar } from '@/screens/Search/SearchBar';
import { SearchScreen } from '@/screens/Search/SearchScreen';
import { useLibrarySearch } from '@/screens/Search/useLibrarySearch';
import { TabSections } from './TabSections';

type Props = { contextScreen: 'library' | 'experts' };

/** A tab whose sections give way to what its search finds. */
export function SearchableTab({ contextScreen }: Props) {
  // The results are split off so that spreading the rest into the bar leaves them out.
  const { results, ...search } = useLibrarySearch({ onlyExperts: contextScreen === 'experts' });
  const { searchQuery, isLoadingData } = search;
  return (
    <ProjectScreenContainer type="justFlex">
      <HeardTitle>{contextScreen === 'library' ? 'Library' : 'Experts'}</HeardTitle>
      <SearchBar {...search} />
      {search.isSearchScreenOpen ? (
        <SearchScreen
          searchQuery={searchQuery}
          isLoadingData={isLoadingData}
          results={results}
          context={contextScreen}
        />
      ) : (
        <TabSections contextScreen={contextScreen} paddingTop={16} />
      )}
      <MiniPlayer />
    </ProjectScreenContainer>
  );
}
