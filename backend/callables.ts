/** The envelope of the cloud functions. */
import type { IncomingMessage, ServerResponse } from 'http';

import { functions, openFunctions } from './functions';
import { HttpError, readJson, sendJson } from './http';
import { bareName } from './switches';
import { Refusal } from './types';
import type { FunctionContext } from './types';
import { validTimeZone } from './world/days';

/**
 * Project, region and function name: `/demo/us-central1/getPlan` gives `getPlan`.
 */
const address = /^\/([^/]+)\/([a-z]+-[a-z]+\d)\/(\w+)$/;

export const functionOf = (pathname: string) => address.exec(pathname)?.[3];

type Context = Omit<FunctionContext, 'uid' | 'timeZone'> & { uid?: string };

function failureBySwitch({ switches }: Context, name: string) {
  const failing = switches.values('fail').map((text) => text.split(':'));
  // A value is a name, compared with `bareName(name)`, and an optional code: `getPlan:full` fails
  // with `full`, `getPlan` alone with `generic`. No match leaves `found` undefined, and so the
  // result.
  const [found, code = 'generic'] = failing.find(([each]) => each === bareName(name)) ?? [];
  return found && new Refusal(code, `${name} fails, as a switch demands`);
}

export async function answerCall(
  request: IncomingMessage,
  response: ServerResponse,
  name: string,
  context: Context,
) {
  const { data } = await readJson(request);
  const { store, uid } = context;
  // Comes before the other checks, so a switch can fail even a function that doesn't exist here or
  // a call without a sign-in.
  const failure = failureBySwitch(context, name);
  if (failure) {
    sendJson(response, { result: { error: { code: failure.code, message: failure.message } } });
    return;
  }
  if (!Object.hasOwn(functions, name))
    throw new HttpError(501, `The cloud function "${name}" does not exist here`, 'UNIMPLEMENTED');
  if (!uid && !openFunctions.has(name)) throw new HttpError(401, `"${name}" needs a signed-in member`);

  const asked = data && typeof data === 'object' ? data : {};
  const timeZone = validTimeZone(asked.timezone);
  // The application's time zone is kept in the profile: streaks count days where the member lives.
  if (
    uid &&
    asked.timezone &&
    store.get(`profiles/${uid}`) &&
    store.get(`profiles/${uid}`)?.timezone !== timeZone
  )
    store.patch(`profiles/${uid}`, { timezone: timeZone });

  try {
    const result = await functions[name]({ ...context, uid: uid ?? '', timeZone }, asked);
    // JSON drops undefined, so a function without a result answers null to keep the `result`
    // field.
    sendJson(response, { result: result ?? null });
  } catch (error) {
    // A `Refusal` is part of a function's normal answers and travels inside `result`; any other
    // error goes on to whoever called.
    if (!(error instanceof Refusal)) throw error;
    sendJson(response, { result: { error: { code: error.code, message: error.message } } });
  }
}
