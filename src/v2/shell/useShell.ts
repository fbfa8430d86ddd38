/*
 * Joins the parts that are created once with the diagnostic and the bookmarks, whose hooks run at
 * every render. The diagnostic opens its screens through the places among those parts, so they
 * must exist first.
 */
import { use, useState } from 'react';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useStable } from '@/hooks/useStable';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { createShell } from './createShell';
import { useBookmarks } from './useBookmarks';
import { useShellDiagnostic } from './useShellDiagnostic';
import { useShellMessages } from './useShellMessages';

/** The whole state of the redesigned interface: one owner, whose places read and change it. */
export function useShell() {
  const say = useShellMessages();
  const sendEvent = useStable(use(AnalyticsContext).sendEvent);
  const sound = use(TrackPlayerContext);
  // The initializer runs at the first render only: a later `sound` or `say` doesn't reach
  // `createShell`.
  const [parts] = useState(() => createShell(say, sound, (tab) => void sendEvent(EVENTS.tab_view({ tab }))));
  return {
    ...parts,
    diagnostic: useShellDiagnostic(parts.places, say),
    bookmarks: useBookmarks(),
  };
}

export type Shell = ReturnType<typeof useShell>;
