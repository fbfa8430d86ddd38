import { highlightedLesson } from '@/api/contentGroup/highlightedLesson';
import type { ContentGroup } from '@/api/contentGroup/types';
import { navigationRef } from '@/navigation/navigationRef';
import { usePlayerNavigation } from './usePlayerNavigation';

/**
 * Where the older interface's cards lead. `screen` names the screen they stand on, for what is reported of a play;
 * `context` the section, for what is reported of an opened group.
 */
export function useOpenGroup(screen?: string) {
  const { initializePlayer } = usePlayerNavigation();

  /** To the whole group, also where the card stands for one of its lessons. */
  function openGroup(group: ContentGroup, context?: string) {
    if (group.subType === 'dailyKelo') navigationRef.navigate('DailyKelo');
    else if (group.type === 'bundle') navigationRef.navigate('BundleDetails', { bundle: group, context });
    else if (group.type === 'collection')
      navigationRef.navigate('CollectionDetails', { collection: group, context });
  }

  /** A press on the card itself: plays the lesson that it stands for, or opens the group. */
  function pressGroup(group: ContentGroup, context?: string) {
    const lesson = highlightedLesson(group);
    if (lesson) void initializePlayer(lesson, screen, group);
    else if (group.subType !== 'dailyKelo') openGroup(group, context);
  }

  return { openGroup, pressGroup };
}
