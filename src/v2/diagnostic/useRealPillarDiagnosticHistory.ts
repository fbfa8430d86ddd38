import { use, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { getPillarDiagnosticHistory } from '@/api/diagnostic';
import { ProfileContext } from '@/contexts/ProfileContext';
import { watchAppPresence } from '@/device/appState';
import { useLoad } from '@/hooks/useLoad';
import { toDiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import {
  parseUnsent,
  sendUnsentDiagnostic,
  unsentDiagnosticText,
  watchUnsentDiagnostic,
} from '@/v2/lib/diagnostic/submitRealDiagnostic';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

/**
 * The member's check-ins, newest first, one that still waits on the device included. Whoever holds it also sends
 * that one: at the start, and whenever the application comes back to the front.
 */
export function useRealPillarDiagnosticHistory() {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { state, data, refresh } = useLoad(memberId, getPillarDiagnosticHistory, 40);
  const unsent = parseUnsent(
    useSyncExternalStore(watchUnsentDiagnostic, () => memberId && unsentDiagnosticText(memberId)),
  );

  const sendUnsent = useEffectEvent(async () => {
    if (!(await sendUnsentDiagnostic())) return;
    refresh();
    requestLevelRefresh();
  });
  useEffect(() => {
    if (!memberId) return;
    sendUnsent();
    return watchAppPresence((presence) => presence === 'active' && sendUnsent());
  }, [memberId]);

  const history = [...(unsent ? [unsent] : []), ...(data ?? [])];
  return {
    history,
    latestReal: history.length ? toDiagnosticScores(history[0].scores) : undefined,
    isLoading: !!memberId && state === 'loading',
    /** The check-ins could not be read: none shown doesn't mean that there are none. */
    hasFailed: state === 'failed',
    refresh,
  };
}
