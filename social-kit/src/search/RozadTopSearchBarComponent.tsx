/*
 * The search field at the top of the global search page, with a button that leads back. The text
 * belongs to the parent, which gets each change through setSearchValue; this component adds the
 * configured cancel label and the placeholder.
 */
import { ComponentID, ElementID, PageID } from '../configuration/ids';
import { useTerms } from '../configuration/terms';
import { useUiKitConfig } from '../configuration/useUiKitConfig';
import { SearchBar } from '../elements/SearchBar';
import { useKitNavigation } from '../navigation/routes';

/**
 * Lives outside the component, so the configuration hook gets the same object on each draw.
 */
const cancelButton = {
  page: PageID.social_global_search_page,
  component: ComponentID.top_search_bar,
  element: ElementID.cancel_button,
  keys: ['text'],
};

type Props = { searchValue: string; setSearchValue: (text: string) => void };

export function RozadTopSearchBarComponent({ searchValue, setSearchValue }: Props) {
  const navigation = useKitNavigation();
  const { lower } = useTerms();
  // The result follows the order of `keys` above, so the first entry is the button's text.
  const [cancelLabel] = useUiKitConfig(cancelButton);
  return (
    <SearchBar
      autoFocus
      testID="top_search_bar"
      text={searchValue}
      onChange={setSearchValue}
      placeholder={`Search ${lower.community} and user`}
      cancelLabel={cancelLabel}
      onCancel={() => navigation.goBack()}
    />
  );
}
