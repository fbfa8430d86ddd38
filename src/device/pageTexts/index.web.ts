import type { PageTexts } from './types';

const keyOf = (form: string) => `typed:${form}`;

/**
 * Texts are kept in the tab's own storage. They outlive a reload, and go when the tab is closed, so that nobody else
 * finds them later.
 */
export const pageTexts: PageTexts = {
  read(form) {
    try {
      return JSON.parse(sessionStorage.getItem(keyOf(form)) ?? 'null') ?? undefined;
    } catch {
      return undefined;
    }
  },
  keep(form, texts) {
    try {
      sessionStorage.setItem(keyOf(form), JSON.stringify(texts));
    } catch {
      // Blocked storage keeps nothing.
    }
  },
  forget(form) {
    try {
      sessionStorage.removeItem(keyOf(form));
    } catch {
      // Blocked storage holds nothing.
    }
  },
};
