import { useState } from 'react';

import { MY_LIST } from '@/v2/profile/tables';
import { SESSION_CARDS } from '@/v2/samples/sessionCardSeeds';

const startTitles: ReadonlySet<string> = new Set(MY_LIST.map(({ title }) => title));

/** Bookmarks of cards without a real lesson: held for as long as the shell is, and matched by title. */
export function useBookmarks() {
  const [titles, setTitles] = useState(startTitles);
  const items = [...titles].flatMap((title) => {
    const card = SESSION_CARDS.find((candidate) => candidate.title === title);
    return card ? [{ title, color: card.color }] : [];
  });

  const isBookmarked = (title: string) => titles.has(title);
  const toggle = (title: string) =>
    setTitles((held) => {
      const next = new Set(held);
      if (!next.delete(title)) next.add(title);
      return next;
    });
  return { isBookmarked, toggle, items };
}
