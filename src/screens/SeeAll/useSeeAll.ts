import { use } from 'react';

import { getSeeAllData } from '@/api/appData';
import type { Pagination, TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Note } from '@/api/notes/types';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { usePages } from '@/hooks/usePages';
import { isProjectError } from '@/utils/errors';

const USUAL_SIZE = 20;

/** By the section's type. */
type Item = ContentGroup | Note;

/** The lessons of a section's one collection, each as a card that stands for it. */
const lessonsOf = ([group]: readonly ContentGroup[]) =>
  group ? group.data.map((lesson) => ({ ...group, data: [lesson], highlightItemId: lesson.id })) : [];

// A group may stand in a list for several of its lessons.
const idOf = (item: Item) =>
  'highlightItemId' in item ? `${item.id}/${item.highlightItemId ?? ''}` : item.id;

/** A section's whole list. `ofLessons`: those of the collection that the section presents, which come at once. */
export function useSeeAll(section: TabSection, ofLessons = false) {
  const { saveSignedUrls } = use(SignedUrlContext);
  const fullPage = section.pagination?.size ?? USUAL_SIZE;

  async function readPage(pagination?: Pagination) {
    const asked = pagination ? { ...section, pagination } : section;
    const answer = await getSeeAllData.orError(asked, saveSignedUrls);
    if (isProjectError(answer)) return answer;
    const { list = [], initialListLength = 0, pagination: next } = answer ?? {};
    if (ofLessons) return { items: lessonsOf(list) };
    // The backend may promise more after its last page.
    const mayGoOn = pagination ? initialListLength > 0 : initialListLength >= fullPage;
    return { items: list, next: mayGoOn && next?.canLoadMore !== false ? next : undefined };
  }
  return usePages<Item, Pagination>(section.key, readPage, idOf);
}
