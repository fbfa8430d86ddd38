/** One connection of one member: its session, its one-time operations and its live queries. */
import type { WebSocket } from 'ws';

import { SocialError } from '../../social-client/SocialError';
import type { Switches } from '../switches';
import { type Args, invalid, record } from './args';
import { readList, type Reach } from './lists';
import * as operations from './operations';
import { createOutbox } from './outbox';
import { type Sessions, unregisterPush } from './sessions';
import type { World } from './world';

/**
 * `reach` is how far a list has been read, `more` asks for one further page, and `sent` is the
 * text of the last answer, kept to recognise an unchanged one.
 */
type Query = { name: string; args: Args; reach: Reach; more: boolean; sent?: string };

/** What concerns the session itself is answered under this id. */
const sessionId = 0;

/**
 * Only a `SocialError` is told in its own words. Anything else goes to the log, and the client
 * gets a general message.
 */
const failure = (error: unknown) => {
  if (error instanceof SocialError) return { kind: error.kind, message: error.message };
  console.error('A social operation failed', error);
  return { kind: 'failed', message: 'Something went wrong' };
};

export type Connection = ReturnType<typeof createConnection>;

/**
 * The access token and the open queries live in this closure, so each connection has its own and
 * they end with it.
 */
export function createConnection(socket: WebSocket, world: World, sessions: Sessions, switches: Switches) {
  const outbox = createOutbox(socket, () => Number(switches.values('slow')[0] ?? 0));
  const queries = new Map<number, Query>();
  let access: unknown;

  const isSilent = () => switches.values('hang').includes('all');
  const send = (message: object) => {
    if (!isSilent() && socket.readyState === socket.OPEN) outbox.send(message);
  };

  /** The member, or nobody: then the session is over, and the client hears why. */
  function present() {
    if (access === undefined) return undefined;
    const me = sessions.memberOf(access);
    if (me !== undefined) return me;
    // The reason is asked for while the token is still known. Forgetting the token afterwards
    // makes this notice go out once, since later calls return at the first line.
    send({ id: sessionId, error: failure(sessions.reason(access)) });
    access = undefined;
    return undefined;
  }

  function member() {
    const me = present();
    if (me === undefined) throw new SocialError('notSignedIn', 'There is no session');
    return me;
  }

  function work(me: string, query: Query) {
    const list = operations.lists.get(query.name);
    if (list) return readList(list(world, me, query.args), query.reach, query.more);
    const read = operations.records.get(query.name);
    if (!read) throw invalid(`There is no query "${query.name}"`);
    return { data: read(world, me, query.args) };
  }

  function answer(id: number, query: Query) {
    let message: { answer: ReturnType<typeof work> } | { error: ReturnType<typeof failure> };
    try {
      const answer = work(member(), query);
      // The place is kept so that a refresh reads up to it again. `more` counts for one answer
      // only: left on, each refresh would add another page.
      if ('reach' in answer) query.reach = answer.reach;
      query.more = false;
      message = { answer };
    } catch (error) {
      message = { error: failure(error) };
    }
    const text = JSON.stringify(message);
    // Silence returns before `sent` is set, so an answer held back counts as unsent and a later
    // refresh can still deliver it.
    if (text === query.sent || isSilent()) return;
    query.sent = text;
    send({ id, ...message });
  }

  // From here on the connection acts under the new token, without the client having to send it
  // first.
  function signIn(granted: { access: string; seconds: number }) {
    access = granted.access;
    return granted;
  }

  function run(name: string, args: Args): unknown {
    if (name === 'ping') return true;
    if (name === 'login') return signIn(sessions.login(args));
    if (name === 'renew') return signIn(sessions.renew(access));
    // The operations up to here come before `member()`, so they also work when nobody is signed
    // in.
    if (name === 'unregisterPush') return world.write(() => unregisterPush(world, args));
    const me = member();
    const read = operations.reads.get(name);
    if (read) return read(world, me, args);
    const write = operations.writes.get(name);
    const operation = write ?? operations.quietWrites.get(name);
    if (!operation) throw invalid(`There is no operation "${name}"`);
    // Quiet writes leave the switch alone. It turns itself off, so exactly one write is refused
    // and the next one goes through.
    if (write && switches.on('social-next-write-fails')) {
      switches.set('social-next-write-fails', false);
      throw new SocialError('failed', 'The write was refused');
    }
    return world.write(() => operation(world, me, args));
  }

  function call(id: unknown, name: string, args: Args) {
    try {
      const result = run(name, args);
      // JSON drops properties that are undefined; null keeps `answer` in the message.
      send({ id, answer: result === undefined ? null : result });
    } catch (error) {
      send({ id, error: failure(error) });
    }
  }

  function receive(text: string) {
    const message = record(JSON.parse(text));
    const { id, token, open, close, call: name } = message;
    // A token needs no id. Everything after it does, and a message without a numeric id is
    // ignored.
    if (token !== undefined) {
      access = token;
      present();
    } else if (typeof id !== 'number') return;
    else if (close) queries.delete(id);
    else if (typeof name === 'string') call(id, name, record(message.args));
    else if (open) {
      const { name: asked, args, reach, more } = record(open);
      const query = { name: String(asked), args: record(args), reach: reach as Reach, more: more === true };
      // Opening under an id already in use replaces that query. The new one has no `sent`, so its
      // first answer is not held back as unchanged.
      queries.set(id, query);
      answer(id, query);
    }
  }

  socket.on('message', (data) => {
    try {
      receive(String(data));
    } catch {
      // The message is none of our client's. It must not end the backend, so only the connection is closed.
      socket.close(1003);
    }
  });
  socket.on('error', () => socket.terminate());
  socket.on('close', outbox.close);

  return {
    /** Works out all open queries anew and sends what changed. */
    refresh: () => {
      // Asked once before the loop: when the session is over, the client gets one notice instead
      // of an error for each query, and the queries stay open for the next token.
      if (present() !== undefined) queries.forEach((query, id) => answer(id, query));
    },
    end: () => socket.terminate(),
  };
}
