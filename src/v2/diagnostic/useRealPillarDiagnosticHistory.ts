import { use, useSyncExternalStore } from 'react';

import { getPillarDiagnosticHistory, parseUnsentDiagnostic, unsentDiagnosticText } from '@/api/diagnostic';
import { watchUnsentCalls } from '@/api/unsentCalls';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useLoad } from '@/hooks/useLoad';
import { toDiagnosticScores } from '@/v2/lib/diagnostic/pillars';

/** The member's check-ins, newest first, one that still waits on the device included. */
export function useRealPillarDiagnosticHistory() {
  const memberId = use(ProfileContext).currentProfile?.id;
  const { state, data, retry } = useLoad(memberId, getPillarDiagnosticHistory, 40);
  const unsent = parseUnsentDiagnostic(
    useSyncExternalStore(watchUnsentCalls, () => memberId && unsentDiagnosticText(memberId)),
  );

  const history = [...(unsent ? [unsent] : []), ...(data ?? [])];
  return {
    history,
    latestReal: history.length ? toDiagnosticScores(history[0].scores) : undefined,
    isLoading: !!memberId && state === 'loading',
    /** The check-ins could not be read: none shown doesn't mean that there are none. */
    hasFailed: state === 'failed',
    refresh: retry,
  };
}
