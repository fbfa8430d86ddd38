/*
 * Renders two CardAction buttons for one collection. Play fetches a lesson by its id and passes it
 * to the player, and meanwhile isLoading shows a spinner and marks the button busy. The other
 * button mirrors isSaved from useSavedGroup and calls its toggle. Both come in a fragment, so the
 * parent has to supply the row in which their equal flex shares the width.
 */
import { use, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonById } from '@/api/lessons';
import { ToastContext } from '@/contexts/ToastContext';
import { useSavedGroup } from '@/hooks/useSavedGroup';
import { stay } from '@/navigation/whereabouts';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { CardAction } from './CardAction';

/** The buttons of a mentor whose course is out: play the first lesson, and put the course on the member's list. */
export function ReleasedActions({ collection }: { collection: ContentGroup }) {
  const { showToast } = use(ToastContext);
  const { initializePlayer } = usePlayerNavigation();
  const { isSaved, toggle } = useSavedGroup(collection.id);
  const [isLoading, setIsLoading] = useState(false);

  async function play() {
    setIsLoading(true);
    // Taken before the fetch and asked after it, so that a lesson that arrives once the answer is
    // no does not start the player.
    const isHere = stay();
    // A free lesson goes first: with freeItemIds ['b'] and itemIds ['a', 'b'] this fetches 'b'. A
    // missing or empty freeItemIds falls back to 'a'.
    const lesson = await getLessonById(collection.freeItemIds?.[0] ?? collection.itemIds[0]);
    // There are three outcomes: a lesson with isHere() true plays, a lesson with isHere() false
    // ends quietly, and no lesson shows the toast without asking isHere.
    if (lesson && isHere()) await initializePlayer(lesson, 'past-daily-lessons', collection);
    else if (!lesson) showToast('Failed to play lesson. Please try again.');
    // Runs after the player's promise as well, so the spinner stays until initializePlayer has
    // finished and not just until the lesson is fetched.
    setIsLoading(false);
  }

  return (
    <>
      <CardAction
        onPress={() => void play()}
        isBusy={isLoading}
        label="Play"
        title={collection.title}
        style={[styles.half, styles.white]}
      >
        {isLoading ? (
          <ActivityIndicator size="small" color="#000000" />
        ) : (
          <>
            <PlayIcon size={16} color="#000000" />
            <Text style={[styles.label, styles.dark]}>Play</Text>
          </>
        )}
      </CardAction>
      <CardAction
        onPress={() => void toggle({ group: collection, context: 'author-carousel-card' })}
        label={isSaved ? 'Remove from my list' : 'Add to my list'}
        title={collection.title}
        style={styles.half}
      >
        {isSaved ? <CheckIcon size={16} color={COLORS.white} /> : <Text style={styles.plus}>+</Text>}
        <Text style={styles.label}>My List</Text>
      </CardAction>
    </>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  white: { backgroundColor: COLORS.white },
  label: { ...font.smallBold, letterSpacing: 0, color: COLORS.white },
  dark: { color: '#000000' },
  plus: { fontSize: 20, lineHeight: 22, color: COLORS.white },
});
