import { answer } from './core/ask';
import { openMany } from './core/queries';
import { same } from './core/records';
import type { Category, Many } from './types';

export const CategoryRepository = {
  getCategories: (args: { limit?: number }, callback: Many<Category>) =>
    openMany('getCategories', args, same<Category>, callback),
  getCategory: (categoryId: string) => answer('getCategory', { categoryId }, same<Category>),
};
