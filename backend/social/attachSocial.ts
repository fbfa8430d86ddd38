/** The members' network: everything under /social/, its live connections, and what cloud functions ask of it. */
import { WebSocketServer } from 'ws';

import type { AttachSocial } from '../types';
import { ownComment } from './comments';
import { createContents } from './contents';
import { type Connection, createConnection } from './live';
import { nextClosing } from './polls';
import { canReadPost } from './reading';
import { removePerson } from './removePerson';
import { createSessions } from './sessions';
import { createUploads } from './uploads';
import { commentsCount } from './views';
import { createWorld } from './world';

/**
 * A poll closes by the demo clock, which may be set at any time. So the next closing is looked up at least this often.
 */
const longestWait = 30_000;

export const attachSocial: AttachSocial = (context) => {
  const { store, switches, filesDir } = context;
  const world = createWorld(context);
  const sessions = createSessions(world, context);
  const contents = createContents(filesDir);
  const connections = new Set<Connection>();
  const server = new WebSocketServer({ noServer: true, maxPayload: 1_000_000 });
  let due: ReturnType<typeof setImmediate> | undefined;
  let closing: ReturnType<typeof setTimeout> | undefined;

  function refresh() {
    due = undefined;
    // Looked up first: a poll that closes while the connections are refreshed is still to be told.
    const next = nextClosing(world);
    connections.forEach((connection) => connection.refresh());
    clearTimeout(closing);
    const wait = Math.min(next - world.now(), longestWait);
    closing = setTimeout(refresh, Math.max(wait, 1));
    closing.unref();
  }
  /** Several changes at the same moment lead to one answer. */
  const refreshSoon = () => {
    due ??= setImmediate(refresh);
  };
  const endAll = () => connections.forEach((connection) => connection.end());

  const releases = [
    store.onCommit((changes, all) => {
      if (all) return;
      for (const { path, data } of changes)
        if (!data && path.startsWith('socialFiles/')) contents.remove(path.slice('socialFiles/'.length));
      if (changes.some(({ path }) => /^(social|networks\/)/.test(path))) refreshSoon();
    }),
    switches.onChange(() => {
      if (switches.on('offline')) endAll();
      refreshSoon();
    }),
  ];
  refreshSoon();

  return {
    request: createUploads(world, sessions, contents),
    upgrade: (request, socket, head) => {
      const isLive = /^\/social\/live(\?|$)/.test(request.url ?? '');
      if (!isLive || switches.on('offline')) {
        socket.destroy();
        return;
      }
      server.handleUpgrade(request, socket, head, (client) => {
        const connection = createConnection(client, world, sessions, switches);
        connections.add(connection);
        client.on('close', () => connections.delete(connection));
      });
    },
    commentsCounts: (uid, postIds) => {
      const readable = postIds.filter((id) => {
        const post = world.posts.get(id);
        return post && canReadPost(world, uid, post);
      });
      return Object.fromEntries(readable.map((id) => [id, commentsCount(world, id)]));
    },
    ownComment: (uid, commentId) => ownComment(world, uid, commentId),
    removePerson: (uid) => world.write(() => removePerson(world, uid)),
    reset: () => {
      contents.clear();
      world.restart();
      endAll();
      refreshSoon();
    },
    close: () => {
      releases.forEach((release) => release());
      if (due) clearImmediate(due);
      clearTimeout(closing);
      endAll();
      server.close();
    },
  };
};
