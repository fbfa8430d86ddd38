import { notifyManager, QueryClient, type Query } from '@tanstack/react-query';

import { onReconnect } from '@/device/network/onReconnect';
import { onMemberChange } from '@/services/auth';
import { createStore } from '@/utils/createStore';
import { CHANGED_EVENT, type Subject } from './changes';

/**
 * What the backend said, for every screen. `useLoad` asks and shows; a write tells by `changed` what is no longer as
 * it was. It comes with the members' code: visitors need none of it.
 */
export const answers = new QueryClient({
  defaultOptions: {
    queries: {
      retry: false,
      gcTime: Infinity,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
  },
});
// An answer is drawn as soon as it is there.
notifyManager.setScheduler((draw) => draw());

/** Part of every key: whoever is there now shares nothing with those who left, on open screens either. */
export const members = createStore({ left: 0 });
onMemberChange(() => {
  members.set(({ left }) => ({ left: left + 1 }));
  answers.clear();
});

const ignored = () => undefined;
const shown = (isMeant: (query: Query) => boolean) =>
  answers.getQueryCache().findAll({ type: 'active', predicate: isMeant });

onReconnect(() => {
  for (const query of shown(({ state }) => state.status === 'error' || state.fetchStatus === 'fetching')) {
    // It may still be on its way to failing.
    const isUnderWay = query.state.fetchStatus === 'fetching';
    void query
      .fetch()
      .catch(() => isUnderWay && query.fetch())
      .catch(ignored);
  }
});

CHANGED_EVENT.listen((subjects) => {
  const isMeant = ({ meta }: Query) => subjects.some((subject) => (meta?.of as Subject[])?.includes(subject));
  // The first answer, too, would be of before the change.
  for (const query of shown(isMeant)) void query.cancel({ silent: true });
  void answers.invalidateQueries({ predicate: isMeant });
});
