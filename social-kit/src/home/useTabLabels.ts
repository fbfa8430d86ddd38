import { ElementID, PageID } from '../configuration/ids';
import { useUiKitConfig } from '../configuration/useUiKitConfig';

const tab = (element: string) => ({
  page: PageID.social_home_page,
  component: '*',
  element,
  keys: ['text'],
});

/** What the home page's tabs are called, and known by: newsfeed, explore, own communities. */
export function useTabLabels() {
  const [newsfeed = ''] = useUiKitConfig(tab(ElementID.newsfeed_button));
  const [explore = ''] = useUiKitConfig(tab(ElementID.explore_button));
  const [mine = ''] = useUiKitConfig(tab(ElementID.my_communities_button));
  return [newsfeed, explore, mine] as const;
}
