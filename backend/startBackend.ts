/** One server on one port answers everything that the application asks of its hosted services. */
import * as http from 'http';
import type { IncomingMessage, ServerResponse } from 'http';
import type { AddressInfo } from 'net';
import * as path from 'path';
import type { Duplex } from 'stream';

import { createAuth, isSignInCall } from './auth';
import { createBuiltFiles } from './builtFiles';
import { createBundlerFiles } from './bundler';
import { answerCall, functionOf } from './callables';
import { createClock } from './clock';
import { isConfigCall, remoteValues } from './config';
import { claim, refuseSecond } from './dataFolder';
import { answerDemo } from './demo';
import { createDocuments, isDocumentCall } from './documents';
import { fillWorld, isFresh, secretOf, setPasswords } from './fillWorld';
import { openFunctions } from './functions';
import { HttpError, allowOrigins, originOf, protect, readJson, sendError, sendJson, urlOf } from './http';
import { createIndexes } from './indexes';
import { openLog } from './log';
import { createMedia, previewFilm, sendFile } from './media';
import { drawPicture, smallVersionOf } from './pictures/drawPicture';
import { createRecorder } from './recorder';
import { accessRules } from './rules';
import { multiSearch } from './search';
import { attachSocial } from './social/attachSocial';
import { fileTypeOf } from './social/fileTypes';
import { createStore } from './store';
import { bareName, createSwitches } from './switches';
import { createTokens } from './tokens';
import type { Scenario } from './types';
import { wireRecords } from './values';
import { createDoor } from './visitors';
import { answerPage } from './website';
import { createCatalogue } from './world/catalogue';
import { forgetMember } from './world/forgetMember';
import { noteWrite } from './world/noteWrite';

export type BackendOptions = {
  /** 0 picks a free one. */
  port?: number;
  host?: string;
  /** Where everything is kept; without it, in memory. */
  dataDir?: string;
  /** Where people find the application, if it is served elsewhere. */
  application?: string;
  /** The application, served beside everything else: a finished build, or a development server's address. */
  staticDir?: string;
  /** For a browser that nobody looks at: a finished build isn't compressed, and pictures are small. */
  isPlain?: boolean;
  /** Where the clock starts. */
  now?: number;
  /**
   * Used only if the store has to be filled at the start. A kept world that is still fresh stays
   * as it is; `reset` can change the scenario later.
   */
  scenario?: Scenario;
  switches?: readonly string[];
  /** Of the demo member who signs in by e-mail. */
  mailPassword?: string;
};

/**
 * Takes the port, opens the store, fills it if needed, builds the services on that one store,
 * clock and set of switches, and then attaches the handlers. The promise rejects if the folder is
 * in use or the port is taken.
 */
export async function startBackend(options: BackendOptions = {}) {
  const { port = 0, host = '127.0.0.1', dataDir, staticDir, mailPassword = 'kelo-demo' } = options;
  const server = http.createServer();
  // Comes first: a second backend must fail before it touches the files of the one that runs.
  if (dataDir) await refuseSecond(dataDir);
  // Listens this early because the chosen port is part of `url` and of the claim on the folder.
  // Nothing is awaited between here and the handlers below, so no request can arrive before they
  // are attached. An `await` added in between would let early requests go unanswered.
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, host, resolve));
  const { port: chosen } = server.address() as AddressInfo;
  const reached = host === '0.0.0.0' || host === '::' ? '127.0.0.1' : host;
  const url = `http://${reached}:${chosen}`;
  const leaveFolder = dataDir
    ? claim(dataDir, { host: reached, port: chosen, application: options.application ?? url })
    : undefined;

  const clock = createClock(options.now);
  const switches = createSwitches(options.switches);
  const { record, all: recorded, clear: clearRecorded } = createRecorder(clock.now);
  const log = dataDir ? openLog(dataDir) : undefined;
  // What the log has kept is read into the store, and the same log then receives the new writes.
  const store = createStore(clock.now, { kept: log?.read(), keeper: log });
  const fill = (scenario: Scenario) =>
    fillWorld(store, { now: clock.now(), scenario, password: mailPassword });
  // A fresh world survives a restart; only the passwords are set again, as this start may have
  // been given another one.
  if (!isFresh(store, clock.now())) fill(options.scenario ?? 'established');
  else setPasswords(store, mailPassword);

  // Must come after the filling, because the secret is taken from the store.
  const tokens = createTokens(secretOf(store));
  const filesDir = dataDir && path.join(dataDir, 'files');
  const social = attachSocial({ store, clock, switches, tokens, filesDir, record });
  const auth = createAuth({
    store,
    switches,
    tokens,
    record,
    removed: (uid) => forgetMember(store, social, uid),
  });
  const media = createMedia({ clock, switches, tokens });
  // Made anew for each use, because the origin belongs to the request: the same server can be
  // reached under several addresses.
  const catalogueFor = (origin: string) => createCatalogue(store, clock.now, origin);
  const indexes = createIndexes();
  const documents = createDocuments({
    store,
    clock,
    switches,
    rules: accessRules,
    indexes,
    view: (at, data, origin) => catalogueFor(origin).view(at, data),
    written: (at, before, after) => noteWrite(store, clock, at, before, after),
  });
  const filesOf = (folder: string) =>
    folder.startsWith('http:')
      ? createBundlerFiles(folder)
      : createBuiltFiles(folder, { isPlain: options.isPlain });
  const builtFiles = staticDir ? filesOf(staticDir) : undefined;

  // The clock is set first, since `fill` builds the world around its present moment. Without a
  // scenario the one noted in the store is used again, and 'established' if there is none. The
  // social part is reset last, when the new world is in place.
  function reset({ scenario, now }: { scenario?: Scenario; now?: number }) {
    if (now !== undefined) clock.set(now);
    switches.clear();
    clearRecorded();
    fill(scenario ?? store.get<{ scenario: Scenario }>('settings/world')?.scenario ?? 'established');
    social.reset();
  }

  async function answerPicture(request: IncomingMessage, response: ServerResponse, url: URL) {
    const name = decodeURIComponent(url.pathname.slice('/pictures/'.length));
    // An '.mp4' name without a film isn't refused here; it goes on to the drawing and ends as 404
    // if nothing can be drawn either.
    const video = name.endsWith('.mp4') ? previewFilm(name) : undefined;
    const cache = 'public, max-age=86400';
    if (video) return sendFile(request, response, video, { type: 'video/mp4', cache });
    const bytes = await drawPicture(options.isPlain ? smallVersionOf(name) : name);
    if (!bytes) throw new HttpError(404, 'There is no such picture');
    // The type is read from the drawn bytes rather than from the name, with PNG for those not
    // recognised.
    return sendFile(request, response, { bytes }, { type: fileTypeOf(bytes)?.mime ?? 'image/png', cache });
  }

  /** The services, as opposed to the application's own files and the demo part, which always answer. */
  function serviceFor(request: IncomingMessage, response: ServerResponse, url: URL) {
    // Only picks the service and returns it as a function; undefined means that the path belongs
    // to the application's files. `answer` can so refuse, delay or hang a call before any of its
    // work, including the check of who is calling, has begun.
    const { pathname } = url;
    const { method } = request;
    const origin = originOf(request);
    if (pathname.startsWith('/media/')) return () => media.answer(request, response, url);
    if (pathname.startsWith('/pictures/')) return () => answerPicture(request, response, url);
    if (pathname.startsWith('/social/')) return () => social.request(request, response, url);
    if (pathname.startsWith('/website/'))
      return () => answerPage(response, pathname.slice('/website/'.length));
    // The services above see other methods too, such as GET for media. Those below are calls by
    // POST, so a GET for the same path goes to the built application.
    if (method !== 'POST') return undefined;
    if (isSignInCall(pathname)) return () => auth.answer(request, response, url);
    // Decoded first, because the path contains '(default)', which can also arrive as
    // '%28default%29'.
    if (isDocumentCall(decodeURIComponent(pathname)))
      return () => documents(request, response, url, { ...auth.who(request), origin });
    if (isConfigCall(pathname)) return () => sendJson(response, remoteValues(switches));
    if (pathname === '/search/multi-search')
      return async () => sendJson(response, multiSearch(catalogueFor(origin), await readJson(request)));
    if (pathname === '/recorder')
      return async () => {
        // `flat` accepts one call as well as a list of them.
        const calls = wireRecords([await readJson(request)].flat());
        for (const { service, call, args } of calls) record(String(service), String(call), args);
        sendJson(response, {});
      };
    const name = functionOf(pathname);
    if (!name) return undefined;
    const context = { store, clock, switches, origin, social, tokens, accounts: auth };
    const sign = (stored: string) => media.sign(origin, stored);
    // A function that is open to everybody also answers when the sign-in has expired.
    const caller = () => (openFunctions.has(name) ? auth.whoIfAnybody(request) : auth.who(request));
    return () => answerCall(request, response, name, { ...context, ...caller(), sign });
  }

  /** Live connections and answers under way, which a lost connection ends. */
  const open = new Set<Duplex | ServerResponse>();
  // Each one leaves the set when it closes, so the set holds only what can still be cut off.
  const track = (one: Duplex | ServerResponse) => {
    open.add(one);
    one.once('close', () => open.delete(one));
  };
  // A value of 'all' stops each service, another value just the function of that name. For paths
  // that aren't functions there is no name, so only 'all' applies.
  const hangs = (pathname: string) => {
    const name = functionOf(pathname);
    return switches.values('hang').some((each) => each === 'all' || (name && each === bareName(name)));
  };
  // Cuts what is already under way at the moment of going offline; `answer` and the upgrade
  // handler turn away what comes later.
  switches.onChange(() => {
    if (switches.on('offline')) open.forEach((one) => one.destroy());
  });

  const isWelcome = createDoor(host);

  async function answer(request: IncomingMessage, response: ServerResponse) {
    protect(response);
    // Stands before everything else, so the demo part and the application's files are closed to
    // strangers as well.
    if (!isWelcome(request)) throw new HttpError(403, 'The local backend answers its own machine only');
    const url = urlOf(request);
    // Answered before the switches are looked at and without being tracked. Otherwise the call
    // that turns 'offline' on would lose its own answer, and nothing could turn it off again.
    if (url.pathname.startsWith('/__demo/')) {
      if (!allowOrigins(request, response))
        await answerDemo(request, response, url, { store, switches, recorded, reset, indexes: indexes.list });
      return;
    }
    const isPreflight = request.method === 'OPTIONS';
    // A preflight comes as OPTIONS, for which `serviceFor` would find none of the POST calls, and
    // it would end as 404. The empty function lets it pass on to `allowOrigins`, which answers it.
    const service = isPreflight ? () => undefined : serviceFor(request, response, url);
    if (!service) {
      if (request.method !== 'GET' && request.method !== 'HEAD')
        throw new HttpError(404, 'Nothing answers here');
      if (builtFiles) await builtFiles(request, response, url);
      else
        response
          .writeHead(404, { 'content-type': 'text/plain' })
          .end('The backend is running. The application is served elsewhere.');
      return;
    }
    // Destroys the socket instead of sending a status, so the application sees what it would see
    // without a network. 'auth-off' does this to the sign-in calls alone.
    if (switches.on('offline') || (switches.on('auth-off') && isSignInCall(url.pathname))) {
      request.socket.destroy();
      return;
    }
    // Tracked before the delay, so that going offline also ends an answer that is still waiting.
    track(response);
    if (allowOrigins(request, response)) return;
    // The switch's first value is the delay in milliseconds: '1500' holds each service call back
    // for a second and a half. Without a value there is no wait.
    const [slow] = switches.values('slow');
    if (slow) await new Promise((resolve) => setTimeout(resolve, Number(slow)));
    // A hanging call gets neither an answer nor an error. Its response stays open until the caller
    // gives up, the switch 'offline' is set or the backend closes.
    if (!hangs(url.pathname)) await service();
  }

  server.on('request', (request, response) => {
    // `answer` is asynchronous, so whatever it or a service throws arrives here as a rejection and
    // becomes the error response.
    answer(request, response).catch((error) => sendError(response, error));
  });
  server.on('upgrade', (request, socket, head) => {
    // Attached first, because an 'error' event that nobody listens to would end the whole process.
    socket.on('error', () => socket.destroy());
    if (!isWelcome(request) || switches.on('offline') || !request.url?.startsWith('/social/')) {
      socket.destroy();
      return;
    }
    // Tracked before it is handed over, so 'offline' and `close` can end live connections too.
    track(socket);
    social.upgrade(request, socket, head);
  });

  return {
    port: chosen,
    url,
    store,
    clock,
    switches,
    recorded,
    reset,
    close: async () => {
      social.close();
      // Stops accepting first and waits afterwards, because the callback comes only when the
      // existing connections are gone. `closeAllConnections` ends the HTTP ones; sockets that were
      // upgraded aren't among them and are destroyed through `open`.
      const closed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      open.forEach((one) => one.destroy());
      await closed;
      // The log closes when nothing can write any more, and the folder is given up last, so that
      // another backend can't take it while this one still uses it.
      log?.close();
      leaveFolder?.();
    },
  };
}

export type Backend = Awaited<ReturnType<typeof startBackend>>;
