/*
 * Shows a bundle's favorite lessons as cards, each lesson wrapped in a copy of a collection that
 * holds it. That copy carries the lesson as its sole data, which is what a press on the card
 * plays.
 */
import { getAllCollectionsForLessonId } from '@/api/contentGroup';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ContentGroups } from '@/components/sections/ContentGroups';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { useLoad } from '@/hooks/useLoad';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';

type Props = { lessons: readonly Lesson[]; onGoToContentGroup: (collection: ContentGroup) => void };

/** Each lesson as a card of the first collection that holds it. */
async function cardsFor(lessons: readonly Lesson[]) {
  // The lookups run at the same time, yet the cards keep the order of the lessons. One rejected
  // lookup rejects them all.
  const cards = await Promise.all(
    lessons.map(async (lesson) => {
      const [collection] = await getAllCollectionsForLessonId(lesson.id);
      return collection ? [{ ...collection, highlightItemId: lesson.id, data: [lesson] }] : [];
    }),
  );
  // Drops lessons that no collection holds: [[a], [], [c]] becomes two cards.
  return cards.flat();
}

/** The lessons of a bundle that members like most. */
export function FavoritesLessons({ lessons, onGoToContentGroup }: Props) {
  const { initializePlayer } = usePlayerNavigation();
  // Ids 4 and 7 give "4,7", so a new array with the same lessons keeps the same key.
  const key = lessons.map(({ id }) => id).join();
  const { state, data = [] } = useLoad(key || undefined, () => cardsFor(lessons));
  // Has to stay below the hooks, which must run on each render.
  if (!lessons.length) return null;
  if (state === 'loading') return <EmptyStateCell emptyStateItem={{ normalText: 'Loading...' }} />;
  return (
    <ContentGroups
      title="Everyone’s favorite:"
      section={{ type: 'favorites', key: 'favorites', list: data }}
      onPress={(card) => void initializePlayer(card.data[0], 'past-daily-lessons', card)}
      onGoToContentGroup={onGoToContentGroup}
    />
  );
}
