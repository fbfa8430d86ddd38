/*
 * Reads categories: the list reaches a callback through `openMany`, a single one is the result of
 * `answer`, both converted by `toCategory`.
 */
import { answer } from './core/ask';
import { openMany } from './core/queries';
import { toCategory } from './core/records';
import type { Category, Many } from './types';

export const CategoryRepository = {
  getCategories: (args: { limit?: number }, callback: Many<Category>) =>
    openMany('getCategories', args, toCategory, callback),
  getCategory: (categoryId: string) => answer('getCategory', { categoryId }, toCategory),
};
