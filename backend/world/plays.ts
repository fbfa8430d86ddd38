/** Plays are kept for each lesson and added up wherever a group shows them. */
import type { PlaysRecord } from '../records';
import type { Store } from '../store';

export function playsOf(store: Store, lessonIds: readonly string[]) {
  const records = [...new Set(lessonIds)].flatMap((id) =>
    id && !id.includes('/') ? [store.get<PlaysRecord>(`plays/${id}`)] : [],
  );
  const figures = (name: 'plays' | 'members' | 'joinedThisWeek') => records.map((each) => each?.[name] ?? 0);
  return {
    totalPlays: figures('plays').reduce((total, plays) => total + plays, 0),
    // The same members hear several lessons, so their numbers can't be added up: the largest comes nearest.
    memberCount: Math.max(0, ...figures('members')),
    joinedThisWeek: Math.max(0, ...figures('joinedThisWeek')),
  };
}
