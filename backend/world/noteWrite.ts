/** What follows from a document that the application wrote, in the same commit. */
import type { PlaysRecord } from '../records';
import type { Fields, Store } from '../store';
import type { Clock } from '../types';

import { changeActivity } from './activity';
import { dayOf } from './days';
import type { Profile } from './member';

type Score = { lessonId: string; userId: string; action: string };

const timeZoneOf = (store: Store, uid: string) =>
  store.get<{ timezone?: string }>(`profiles/${uid}`)?.timezone ?? 'UTC';

function notePlay(store: Store, clock: Clock, path: string, { lessonId, userId }: Score) {
  const known = userId !== 'anonymous';
  const playedBefore = store
    .list<Score>('lessonScoring')
    .some(
      ({ path: other, data }) =>
        other !== path && data.userId === userId && data.lessonId === lessonId && data.action === 'play',
    );
  const joins = known && !playedBefore ? 1 : 0;
  const before = store.get<PlaysRecord>(`plays/${lessonId}`);
  store.patch<PlaysRecord>(`plays/${lessonId}`, {
    plays: (before?.plays ?? 0) + 1,
    members: (before?.members ?? 0) + joins,
    joinedThisWeek: (before?.joinedThisWeek ?? 0) + joins,
  });
  if (known)
    changeActivity(store, userId, dayOf(clock.now(), timeZoneOf(store, userId)), ({ sessionsStarted }) => ({
      sessionsStarted: sessionsStarted + 1,
    }));
}

export function noteWrite(store: Store, clock: Clock, path: string, before?: Fields, after?: Fields) {
  const score = after as Score | undefined;
  // An id from outside becomes part of a path only when it names a lesson.
  if (
    path.startsWith('lessonScoring/') &&
    !before &&
    score?.action === 'play' &&
    isLesson(store, score.lessonId)
  )
    notePlay(store, clock, path, score);
  // A member who takes the first survey again begins without the old answers.
  const survey = (before as Profile | undefined)?.initialSurvey;
  if (/^profiles\/[^/]+$/.test(path) && survey && !after?.initialSurvey)
    store.delete(`${path}/surveys/${survey.id}`);
}

const isLesson = (store: Store, id: unknown): id is string =>
  typeof id === 'string' && id !== '' && !id.includes('/') && store.get(`lessons/${id}`) !== undefined;
