/*
 * A bookmark button that adds a lesson to the favourites or removes it. Without a lesson it flips
 * a local flag instead, so it still answers a press, but that choice is gone once the button
 * unmounts.
 */
import { useState } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { useFavorites } from '@/hooks/useFavorites';
import { RoundButton } from './RoundButton';
import { BookmarkFilledIcon, BookmarkIcon } from '@/v2/theme/icons/LineIcons';

type Props = { lesson?: Lesson; color: string; savedColor: string; background: string };

/** Puts the lesson on the member's list, or takes it off. */
export function SaveButton({ lesson, color, savedColor, background }: Props) {
  const { isContentFavorite, addToFavorites, removeFromFavorites } = useFavorites();
  const [isDemoSaved, setDemoSaved] = useState(false);
  // With a lesson the favourites alone decide, and the local flag is ignored.
  const isSaved = lesson ? !!isContentFavorite(lesson.id) : isDemoSaved;

  // Goes by the `isSaved` of the latest render, so a press does the opposite of what the icon
  // shows.
  function toggle() {
    if (!lesson) setDemoSaved(!isDemoSaved);
    else if (isSaved) removeFromFavorites(lesson.id);
    else addToFavorites({ linkedContentId: lesson.id, linkedContentTitle: lesson.title });
  }
  return (
    <RoundButton
      label="Save"
      size={40}
      hitSlop={6}
      selected={isSaved}
      background={background}
      onPress={toggle}
    >
      {isSaved ? (
        <BookmarkFilledIcon size={20} color={savedColor} />
      ) : (
        <BookmarkIcon size={20} color={color} />
      )}
    </RoundButton>
  );
}
