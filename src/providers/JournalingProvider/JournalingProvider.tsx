/*
 * Ties one journaling object to the life of the app and hands its state and operations to the tree
 * below. The effects feed it the member, the home data, the current day and the changes of the
 * journal record. They also have it read again when the app comes to the front, and try again what
 * failed when the connection returns.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';

import { journalRecord } from '@/api/journal/journalRecord';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { JournalingContext } from '@/contexts/JournalingContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { ToastContext } from '@/contexts/ToastContext';
import { watchAppPresence } from '@/device/appState';
import { onReconnect } from '@/device/network/onReconnect';
import { dayOfLastYear } from '@/hooks/dayOfLastYear';
import { useStable } from '@/hooks/useStable';
import { useToday } from '@/hooks/useToday';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { useStore } from '@/utils/createStore';
import { createJournaling } from './createJournaling';

export function JournalingProvider({ children }: PropsWithChildren) {
  const profileId = use(ProfileContext).currentProfile?.id;
  const { tabsData, fetchedAt, isFetching, refreshData } = use(TabsDataContext);
  // `createJournaling` gets these once, at the first render, so they must stay usable through
  // later renders.
  const helpers = {
    sendEvent: useStable(use(AnalyticsContext).sendEvent),
    showToast: useStable(use(ToastContext).showToast),
    refreshData: useStable(refreshData),
  };
  const [journaling] = useState(() => createJournaling(helpers));
  const state = useStore(journaling.store, (held) => held);
  const today = useToday();
  const homeData = tabsData.journalTab?.data;
  // True only while the first home data are on their way; a refresh over data already held doesn't
  // count.
  const isComing = isFetching && !homeData;

  useEffect(() => journalRecord.store.subscribe(journaling.followRecord), [journaling]);
  // This effect comes first. If the home data bring today's journal, `setMember` below needn't ask for it.
  useEffect(() => {
    // After a sign-out nothing more is read for the former member.
    if (!profileId) journaling.setMember(undefined);
    journaling.setHomeData(homeData, fetchedAt, isComing);
  }, [journaling, profileId, homeData, fetchedAt, isComing]);
  useEffect(() => journaling.setMember(profileId), [journaling, profileId]);
  useEffect(() => journaling.followToday(), [journaling, today]);
  // Kept as a boolean, so that a refresh of the home data doesn't load last year's day again. A
  // new day does.
  const hasToday = !!profileId && !!homeData;
  useEffect(() => {
    if (hasToday) dayOfLastYear.load(new Date(today));
  }, [hasToday, today]);
  useEffect(
    () =>
      watchAppPresence((presence) => {
        // Other changes of presence are ignored. Reading again on return shows what another device
        // has stored meanwhile.
        if (presence !== 'active') return;
        journaling.followToday(true);
        journaling.readAgain();
      }),
    [journaling],
  );
  useEffect(
    () =>
      onReconnect(() => {
        // The day is read again only if its last read failed or is still loading. Refused answers
        // are tried again in either case.
        const { hasFailed, isSwitchingBetweenDatesAndDataIsLoading: isLoading } = journaling.store.get();
        if (hasFailed || isLoading) void journaling.operations.retry();
        journaling.operations.retryRefusedAnswers();
      }),
    [journaling],
  );
  // A write that waited for a connection can be refused long after its save has returned, so the
  // refusal arrives as an event.
  useEffect(() => WRITE_REFUSED_EVENT.listen(({ write }) => journaling.takeBack(write)), [journaling]);

  return <JournalingContext value={{ ...state, ...journaling.operations }}>{children}</JournalingContext>;
}
