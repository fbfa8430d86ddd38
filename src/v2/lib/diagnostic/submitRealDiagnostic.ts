import { submitPillarDiagnostic } from '@/api/diagnostic';
import type { DiagnosticSubmission } from '@/api/diagnostic/types';
import { fastStore } from '@/device/storage';
import { currentUser } from '@/services/auth';
import { clock } from '@/utils/clock';
import { toRealScores, type DiagnosticScores } from './pillars';

/** By member, the result that the backend has not taken yet. A newer one takes its place. */
const store = fastStore('unsent-diagnostic');
const underWay = new Map<string, Promise<boolean>>();

export function parseUnsent(text?: string): DiagnosticSubmission | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}

async function send(memberId: string, text: string) {
  const unsent = parseUnsent(text);
  const isTaken = !!unsent && (await submitPillarDiagnostic(unsent.scores)) !== undefined;
  // A newer result may be waiting by now.
  if (isTaken && store.getString(memberId) === text) store.delete(memberId);
  return isTaken;
}

/** At each start and return to the front. True: something waited, and the backend has it now. */
export function sendUnsentDiagnostic(): Promise<boolean> {
  const memberId = currentUser()?.uid;
  const text = memberId && store.getString(memberId);
  if (!text) return Promise.resolve(false);
  const key = `${memberId}/${text}`;
  const sending = underWay.get(key) ?? send(memberId, text).finally(() => underWay.delete(key));
  underWay.set(key, sending);
  return sending;
}

/** False: not sent. The result stays on the device and goes out later; say so to the member. */
export async function submitRealDiagnostic(scores: DiagnosticScores): Promise<boolean> {
  const memberId = currentUser()?.uid;
  if (!memberId) return false;
  store.set(memberId, JSON.stringify({ scores: toRealScores(scores), submittedAt: clock.now() }));
  return sendUnsentDiagnostic();
}

export const unsentDiagnosticText = (memberId: string) => store.getString(memberId);
export const watchUnsentDiagnostic = (listener: () => void) => store.subscribe(listener);
