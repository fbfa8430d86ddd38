import { use } from 'react';

import { getSeeAllData } from '@/api/appData';
import type { Pagination, TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Note } from '@/api/notes/types';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { usePages } from '@/hooks/usePages';
import { isProjectError } from '@/utils/errors';

const USUAL_SIZE = 20;

/** Which of the two it is depends on the section's type. */
type Item = ContentGroup | Note;

/** The lessons of a section's one collection, each as a card that stands for it. */
const lessonsOf = ([group]: readonly ContentGroup[]) =>
  group ? group.data.map((lesson) => ({ ...group, data: [lesson], highlightItemId: lesson.id })) : [];

// The group's id alone isn't enough: a group may stand in the list several times, each time for another lesson.
const idOf = (item: Item) =>
  'highlightItemId' in item ? `${item.id}/${item.highlightItemId ?? ''}` : item.id;

/**
 * A section's whole list. With `ofLessons` it holds the lessons of the section's collection, which all come on one
 * page.
 */
export function useSeeAll(section: TabSection, ofLessons = false) {
  const { saveSignedUrls } = use(SignedUrlContext);
  const fullPage = section.pagination?.size ?? USUAL_SIZE;

  async function readPage(pagination?: Pagination) {
    const asked = pagination ? { ...section, pagination } : section;
    const answer = await getSeeAllData.orError(asked, saveSignedUrls);
    if (isProjectError(answer)) return answer;
    const { list = [], initialListLength = 0, pagination: next } = answer ?? {};
    if (ofLessons) return { items: lessonsOf(list) };
    // The backend may promise another page after its last one. So the list ends after a first page that isn't full, or
    // an empty one.
    const mayGoOn = pagination ? initialListLength > 0 : initialListLength >= fullPage;
    return { items: list, next: mayGoOn && next?.canLoadMore !== false ? next : undefined };
  }
  return usePages<Item, Pagination>(section.key, readPage, idOf);
}
