/*
 * Joins the download actions to React: it hands them the neighbouring contexts and the device, and
 * publishes their state and operations through one context. The actions live outside the render
 * cycle in a store of their own, and the provider renders again when that store changes. Effects
 * tell them about the start, the connection, the app's return to the foreground and the current
 * member.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { NetworkConnectionContext } from '@/contexts/NetworkConnectionContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { ToastContext } from '@/contexts/ToastContext';
import { watchAppPresence } from '@/device/appState';
import { files } from '@/device/files';
import { watchConnection } from '@/device/network';
import { ProjectStorage } from '@/device/storage';
import { createTransfer } from '@/device/transfers';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { keepForDownloads } from '@/services/documents';
import { memberStore } from '@/services/memberStores';
import { useStore } from '@/utils/createStore';
import { createDownloadedContentActions } from './createDownloadedContentActions';
import { createDownloadedRecords } from './createDownloadedRecords';
import { createDownloadLists } from './createDownloadLists';

/**
 * Made once for the module, so the lists and the member they remember outlive a remount of the
 * provider.
 */
const device = {
  files,
  createTransfer,
  storage: ProjectStorage,
  keepDocuments: keepForDownloads,
  lists: createDownloadLists(memberStore('downloads')),
};

export function DownloadContentProvider({ children }: PropsWithChildren) {
  const { fetchAndUpdateSignedUrls, getSignedUrlsObjectForId } = use(SignedUrlContext);
  const { sendEvent, setUserProperty } = use(AnalyticsContext);
  const { showToast } = use(ToastContext);
  const { getInternetConnectionType } = use(NetworkConnectionContext);
  const profileId = use(ProfileContext).currentProfile?.id;
  const neighbours = useStableHandlers({
    fetchAndUpdateSignedUrls,
    getSignedUrlsObjectForId,
    sendEvent,
    setUserProperty,
    showToast,
    getInternetConnectionType,
  });

  // The initialiser form keeps one set of actions for the life of the provider. Actions made anew
  // at a render would begin with another store and lose sight of the download under way.
  const [downloads] = useState(() => createDownloadedContentActions(neighbours, device));
  const [records] = useState(() =>
    createDownloadedRecords(downloads.store.get, neighbours.fetchAndUpdateSignedUrls),
  );
  const state = useStore(downloads.store, (all) => all);

  // Effects run in the order they are written, so `start` is called before the first `setMember`;
  // neither is awaited.
  useEffect(() => {
    void downloads.start();
    const releases = [
      watchConnection(({ kind }) => downloads.connectionChanged(kind)),
      watchAppPresence((presence) => presence === 'active' && void downloads.comeBack()),
    ];
    return () => releases.forEach((release) => release());
  }, [downloads]);

  // `void` keeps the promise from React, which would take a returned value for a cleanup function.
  // It runs again whenever the profile id changes, also to undefined.
  useEffect(() => void downloads.setMember(profileId), [downloads, profileId]);

  return (
    <DownloadContentContext value={{ ...state, ...downloads.operations, ...records }}>
      {children}
    </DownloadContentContext>
  );
}
