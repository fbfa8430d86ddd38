import { fastStore } from '@/device/storage';
import { ProjectConfig } from '@/projectConfig';
import { clock } from '@/utils/clock';
import { log } from '@/utils/log';
import { newId } from '@/utils/newId';
import { Failure, toFailure, withLimit } from './failure';

/** Every value is a text, also numbers, switches and JSON. */
export type RemoteValues = Record<string, string>;

const LIMIT = 15_000;
/** Shorter, when the last answer can stand in: the start waits for this one. */
const LIMIT_KEPT = 3000;
/** Values younger than this are taken without asking again. */
const FRESH_MS = 300_000;

const store = fastStore('remote-values');

function lastAnswer(): { at: number; values: RemoteValues } | undefined {
  try {
    return JSON.parse(store.getString('answer') ?? '');
  } catch {
    return undefined;
  }
}

/** The last answer, as it is kept on the device: for callers that can't wait for a new one. */
export const keptRemoteValues = () => lastAnswer()?.values;

function installation() {
  const known = store.getString('installation');
  const id = known ?? newId(22);
  if (!known) store.set('installation', id);
  return id;
}

async function ask(signal: AbortSignal): Promise<RemoteValues> {
  const { apiKey, appId, projectId, remoteConfigAddress } = ProjectConfig.firebase;
  const address = `${remoteConfigAddress}/v1/projects/${projectId}/namespaces/firebase:fetch?key=${apiKey}`;
  const answer = await fetch(address, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ app_id: appId, app_instance_id: installation() }),
    signal,
  }).catch((error) => {
    throw new Failure('offline', String(error?.message));
  });
  if (!answer.ok) throw new Failure('failed', `Remote values answered ${answer.status}`);
  const { entries = {} } = (await answer.json()) as { entries?: RemoteValues };
  return entries;
}

/** What the hosted table sets. Without an answer the last good one holds; without any it throws a `Failure`. */
export async function remoteValues(): Promise<RemoteValues> {
  const last = lastAnswer();
  const age = last ? clock.now() - last.at : Infinity;
  // The local backend's switches should show at once.
  const fresh = process.env.EXPO_PUBLIC_LOCAL_BACKEND ? 0 : FRESH_MS;
  if (last && age >= 0 && age < fresh) return last.values;
  const abort = new AbortController();
  try {
    const values = await withLimit(last ? LIMIT_KEPT : LIMIT, ask(abort.signal));
    store.set('answer', JSON.stringify({ at: clock.now(), values }));
    return values;
  } catch (error) {
    const failure = toFailure(error);
    if (!last) throw failure;
    log('[REMOTE-CONFIG]', 'The last values hold:', failure.kind);
    return last.values;
  } finally {
    abort.abort();
  }
}
