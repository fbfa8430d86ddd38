import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import { isRecord } from '@/utils/validation';

/** A session that was passed by on this many days makes room for another. */
const REPLACED_AFTER = 3;

/** Days on which the member went past a session's card. The date is that of the last one, in UTC. */
type LessonViews = { count: number; lastViewedDate: string };
type LessonViewCounts = Record<string, LessonViews>;

const today = () => clock.date().toISOString().slice(0, 10);
const countsFrom = (text: string): LessonViewCounts => {
  const value: unknown = JSON.parse(text);
  return isRecord(value) ? (value as LessonViewCounts) : {};
};

export function createLessonViews() {
  const store = createStore<{ counts: LessonViewCounts }>({ counts: {} });
  const countOf = (lessonId: string) => store.get().counts[lessonId]?.count ?? 0;

  // Counting waits until the kept counts are read: a count that was made before would be lost.
  const ready = ProjectStorage.getObject(STORAGE_KEYS.homeFeedLessonViewCounts, countsFrom).then(
    (counts) => counts && store.set({ counts }),
  );

  function write(counts: LessonViewCounts) {
    store.set({ counts });
    return ProjectStorage.setObject(STORAGE_KEYS.homeFeedLessonViewCounts, counts);
  }

  return {
    store,
    countOf,
    async recordView(lessonId: string) {
      await ready;
      const { counts } = store.get();
      const lastViewedDate = today();
      if (counts[lessonId]?.lastViewedDate === lastViewedDate) return;
      await write({ ...counts, [lessonId]: { count: countOf(lessonId) + 1, lastViewedDate } });
    },
    async clearViews(lessonId: string) {
      await ready;
      const { [lessonId]: views, ...others } = store.get().counts;
      if (views) await write(others);
    },
  };
}

export const isSeenEnough = (views: number) => views >= REPLACED_AFTER;

/** The face on which a card opens that the member went past before: first its poll, later its takeaways. */
export const forcedFaceFor = (views: number) => (views === 0 ? undefined : views === 1 ? 'poll' : 'takes');
