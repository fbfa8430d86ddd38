/*
 * Lists the categories and leads from each to its communities. `CategoryRow` hands its record back
 * to `open`, which turns it into the params of the next screen.
 */
import { CategoryRepository } from 'social-client/CategoryRepository';
import type { Category } from 'social-client/types';

import { useMany } from '../data/useMany';
import { LiveList } from '../elements/LiveList';
import type { KitScreenProps } from '../navigation/routes';
import { CategoryRow } from './CategoryRow';

/** What communities are about. */
export default function CategoryList({ navigation }: KitScreenProps<'CategoryList'>) {
  const categories = useMany(CategoryRepository.getCategories, {});
  // The name goes along because `CommunityList` takes its title from it.
  const open = ({ categoryId, name }: Category) =>
    navigation.navigate('CommunityList', { categoryId, categoryName: name });
  return (
    <LiveList
      live={categories}
      keyOf={({ categoryId }) => categoryId}
      row={(category) => <CategoryRow category={category} onPress={open} />}
      what="categories"
    />
  );
}
