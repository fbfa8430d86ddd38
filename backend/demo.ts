/**
 * For development and checks, on this machine only:
 *
 *   POST /__demo/reset    {"scenario", "now"}   another world; turns all switches off
 *   POST /__demo/switch   {"name", "on"}
 *   GET  /__demo/recorded                       what outside services would have been handed
 *   GET  /__demo/indexes                        composite indexes that the hosted database needs for the queries so far
 *   GET  /__demo/people                         {people, choice?}: the account chooser's, the scenario's member
 *                                               first; `choice` "cancels" or "fails" ends this one choice so
 *
 * The chooser's provider token is plain JSON: {"sub": key, "email", "email_verified": true, "name"}.
 */
import type { IncomingMessage, ServerResponse } from 'http';

import { chooserPeople, isScenario } from './fillWorld';
import { HttpError, readJson, sendJson } from './http';
import type { CompositeIndex } from './indexes';
import type { Recorded } from './recorder';
import type { Store } from './store';
import { isSwitch } from './switches';
import type { Switches } from './switches';
import type { Scenario } from './types';

type Context = {
  store: Store;
  switches: Switches;
  recorded: () => Recorded[];
  indexes: () => CompositeIndex[];
  reset: (options: { scenario?: Scenario; now?: number }) => void;
};

const isHere = ({ socket }: IncomingMessage) => /^(::ffff:)?127\.|^::1$/.test(socket.remoteAddress ?? '');

export async function answerDemo(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  context: Context,
) {
  if (!isHere(request)) throw new HttpError(403, 'This part answers on its own machine only');
  const { store, switches, recorded, indexes, reset } = context;
  const call = `${request.method} ${url.pathname.slice('/__demo/'.length)}`;

  if (call === 'GET recorded') return sendJson(response, { recorded: recorded() });
  if (call === 'GET indexes') return sendJson(response, { indexes: indexes() });
  if (call === 'GET people') {
    const choice = ['cancels', 'fails'].find((end) => switches.on(`chooser-${end}`));
    if (choice) switches.set(`chooser-${choice}`, false);
    return sendJson(response, { people: chooserPeople(store), choice });
  }
  if (call === 'POST switch') {
    const { name, on = true } = await readJson(request);
    if (!isSwitch(name)) throw new HttpError(400, `There is no switch "${name}"`);
    switches.set(name, Boolean(on));
    return sendJson(response, { switches: switches.list() });
  }
  if (call === 'POST reset') {
    const { scenario, now } = await readJson(request);
    if (scenario !== undefined && !isScenario(scenario))
      throw new HttpError(400, `There is no scenario "${scenario}"`);
    const time = now === undefined || now === null ? undefined : new Date(now).getTime();
    if (Number.isNaN(time)) throw new HttpError(400, `Not a time: ${now}`);
    reset({ scenario, now: time });
    return sendJson(response, { people: chooserPeople(store) });
  }
  throw new HttpError(404, `There is no ${call}`);
}
