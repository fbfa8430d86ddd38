/*
 * Creates the home data once and publishes its state and operations through the context. A new
 * day, a return to the foreground and a regained connection each request an unforced refresh, and
 * `refreshData` itself decides whether a fetch is due. The callback that saves signed addresses
 * comes from `SignedUrlContext`, so its provider must stand above this one.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { TabsDataContext, type TabsDataContextValue } from '@/contexts/TabsDataContext';
import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { useOnNewDay } from '@/hooks/useOnNewDay';
import { currentUser } from '@/services/auth';
import { useStore } from '@/utils/createStore';
import { createTabsData } from './createTabsData';

export function TabsDataProvider({ children }: PropsWithChildren) {
  const { saveSignedUrls } = use(SignedUrlContext);
  // `userId` is a function so that each fetch reads the account of that moment and can notice a
  // change while it waits.
  const [{ store, operations }] = useState(() =>
    createTabsData({ userId: () => currentUser()?.uid, saveSignedUrls }),
  );
  const tabsData = useStore(store, (state) => state.tabsData);
  const fetchedAt = useStore(store, (state) => state.fetchedAt);
  const isFetching = useStore(store, (state) => state.isFetching);
  const hasFailed = useStore(store, (state) => state.hasFailed);

  useOnNewDay(() => void operations.refreshData('onNewDay'));
  useEffect(() => {
    const releases = [
      watchAppPresence((presence) => {
        if (presence === 'active') void operations.refreshData('onForeground');
      }),
      onReconnect(() => void operations.refreshData('onReconnect')),
    ];
    return () => releases.forEach((release) => release());
  }, [operations]);

  const value: TabsDataContextValue = {
    ...operations,
    tabsData,
    fetchedAt,
    isFetching,
    hasFailed,
    learningPathSection: tabsData.learningPath,
    latestLearningPathId: tabsData.learningPath?.data?.latestLearningPathId,
    currentLearningPath: tabsData.learningPath?.data?.currentLearningPath,
  };
  return <TabsDataContext value={value}>{children}</TabsDataContext>;
}
