/*
 * Counts the time that the app is active while the component is mounted, and reports it at
 * intervals and once more at the end.
 */
import { useEffect } from 'react';

import { reportAppTime } from '@/api/profileProgress/reportAppTime';
import { appPresence, watchAppPresence } from '@/device/appState';
import { currentUser } from '@/services/auth';
import { createAppTime, REPORT_EVERY_MS } from './createAppTime';

/**
 * Without a signed-in user nothing is sent.
 */
const report = async (seconds: number) => (currentUser() ? reportAppTime(seconds) : undefined);

export function useAppTimeTracker() {
  useEffect(() => {
    const time = createAppTime(appPresence() === 'active', report);
    const release = watchAppPresence((presence) => (presence === 'active' ? time.enter() : time.leave()));
    const timer = setInterval(time.flush, REPORT_EVERY_MS);
    // The watcher and the timer stop first, then the last flush reports what has gathered since
    // the one before.
    return () => {
      release();
      clearInterval(timer);
      void time.flush();
    };
  }, []);
}
