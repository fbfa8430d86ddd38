/** What travels beside the services' protocols: media, the built application, switches, other origins. */
import * as fs from 'fs';
import * as http from 'http';
import * as os from 'os';
import * as path from 'path';

import { startBackend } from './startBackend';
import type { Backend } from './startBackend';
import { createMedia } from './media';
import { createTokens } from './tokens';

/**
 * A fixed start for the backend's clock; the expired address below is reckoned from the same
 * moment.
 */
const now = Date.parse('2027-03-19T10:00:00Z');
let backend: Backend;
let built: string;

beforeAll(async () => {
  built = fs.mkdtempSync(path.join(os.tmpdir(), 'kelo-built-'));
  fs.mkdirSync(path.join(built, '_expo'));
  fs.writeFileSync(path.join(built, 'index.html'), '<title>Kelo</title>');
  // The long name stands for a file whose name changes with its content, which is why it may be
  // cached for good. 6000 repetitive bytes give the compression something to do.
  fs.writeFileSync(path.join(built, '_expo', `index-${'a'.repeat(32)}.js`), 'one();'.repeat(1000));
  backend = await startBackend({ now, staticDir: built });
});
afterAll(async () => {
  // The backend goes first, as it serves from the folder that is removed next.
  await backend.close();
  fs.rmSync(built, { recursive: true });
});
// The tests share one backend, and some leave a switch on. Without this, 'media-dead' would spoil
// the media of the tests that follow.
afterEach(() => backend.switches.clear());

const get = (at: string, headers: Record<string, string> = {}, method = 'GET') =>
  fetch(backend.url + at, { method, headers });

/**
 * Signs with the secret from the backend's own store, so the server accepts the result without
 * having been asked for it. The origin is empty because `get` puts the backend's address in front.
 * Another clock makes an address that was signed at another time.
 */
function signed(name = 'steps.mp3', clock = backend.clock) {
  const tokens = createTokens(backend.store.get<{ value: string }>('settings/secret')!.value);
  return createMedia({ clock, switches: backend.switches, tokens }).sign('', name).url!;
}

describe('media', () => {
  it('answers parts of a file, and its length', async () => {
    const whole = Buffer.from(await (await get(signed())).arrayBuffer());
    const head = await get(signed(), {}, 'HEAD');
    expect([head.status, head.headers.get('content-length')]).toEqual([200, String(whole.length)]);
    const last = whole.length - 1;
    // Each row holds the header asked for and the first and last byte expected. For a file of 1000
    // bytes, 'bytes=-10' means the last ten, 990 to 999, and an end beyond the file is cut back to
    // 999.
    for (const [range, from, to] of [
      ['bytes=0-99', 0, 99],
      ['bytes=100-', 100, last],
      ['bytes=-10', last - 9, last],
      ['bytes=5-99999999', 5, last],
    ] as const) {
      const part = await get(signed(), { range });
      expect([part.status, part.headers.get('content-range')]).toEqual([
        206,
        `bytes ${from}-${to}/${whole.length}`,
      ]);
      // The range includes its last byte, `subarray` stops before its end; hence the 1.
      expect(Buffer.from(await part.arrayBuffer()).equals(whole.subarray(from, to + 1))).toBe(true);
    }
    // Starts one past the last byte, the nearest start that can't be satisfied.
    expect((await get(signed(), { range: `bytes=${whole.length}-` })).status).toBe(416);
  });

  it('opens to valid signatures only, and to nothing outside its folder', async () => {
    const address = signed();
    // Signed 25 hours before the backend's clock began, so it must have run out. `set` is there
    // only because a clock needs one.
    const longAgo = signed('steps.mp3', { now: () => now - 25 * 3600_000, set: () => undefined });
    // The first three change a valid address: another file, a later expiry, and no more than its
    // first parameter. The last two are signed correctly and still give 404, as a signature
    // doesn't make a file exist or open up a source file.
    const cases: [string, number][] = [
      [address.replace('steps', 'hours'), 403],
      [address.replace(/expires=\d/, 'expires=9'), 403],
      [address.replace(/&.*/, ''), 403],
      [longAgo, 403],
      [signed('missing.mp3'), 404],
      [signed('files.ts'), 404],
    ];
    // The address stands on both sides, so that a failure shows which case it was.
    for (const [at, status] of cases) expect([at, (await get(at)).status]).toEqual([at, status]);
    backend.switches.set('media-dead', true);
    // The same address would have worked before the switch was set, so the 404 comes from the
    // switch and not from the signature.
    expect((await get(address)).status).toBe(404);
  });
});

describe('the built application', () => {
  it('is compressed, kept by name, and opens at every address', async () => {
    const script = await get(`/_expo/index-${'a'.repeat(32)}.js`, { 'accept-encoding': 'br' });
    expect(script.headers.get('content-encoding')).toBe('br');
    expect(script.headers.get('cache-control')).toContain('immutable');
    // `fetch` unpacks the body by itself, so the text must equal the file although it travelled
    // compressed.
    expect(await script.text()).toBe('one();'.repeat(1000));
    const page = await get('/App/Library');
    expect([page.status, page.headers.get('cache-control'), await page.text()]).toEqual([
      200,
      'no-cache',
      '<title>Kelo</title>',
    ]);
    expect(page.headers.get('x-content-type-options')).toBe('nosniff');
    expect(page.headers.get('content-security-policy')).toContain("frame-ancestors 'self'");
    // Another address, the same page: the tag from the first answer still matches, and no body is
    // sent again.
    const again = await get('/DailyKelo', { 'if-none-match': page.headers.get('etag')! });
    expect(again.status).toBe(304);
    // A missing script must not be answered with the page, which the browser would then try to run
    // as code.
    expect((await get('/_expo/gone.js')).status).toBe(404);
    // Encoded steps out of the folder and a name of 400 letters end at the page like other unknown
    // addresses, instead of at a foreign file or an error.
    for (const odd of ['/..%2f..%2f..%2fetc/passwd', `/${'long'.repeat(100)}`])
      expect(await (await get(odd)).text()).toBe('<title>Kelo</title>');
  });
});

it('welcomes another port of this machine with whatever headers it brings', async () => {
  const asked = { origin: 'http://localhost:8081', 'access-control-request-headers': 'x-one,x-two' };
  const { headers } = await get('/kelo/europe-west1/any', asked, 'OPTIONS');
  expect(headers.get('access-control-allow-origin')).toBe('http://localhost:8081');
  expect(headers.get('access-control-allow-headers')).toBe('x-one,x-two');
});

it.each([
  ['a website', { origin: 'https://example.com' }],
  ['a page without an origin of its own', { origin: 'null' }],
  ['a name that leads here', { host: 'example.com' }],
  ['an address of the network', { host: '192.0.2.7:4400' }],
])('answers nothing to %s', async (_, headers) => {
  // Gives the status, or undefined if the connection broke. It uses `http.get` to send the host
  // header exactly as given, and `resume` throws the body away so that the connection can finish.
  const answered = (at: string, more = {}) =>
    new Promise<number | undefined>((resolve) => {
      const request = http.get(backend.url + at, { headers: { ...headers, ...more } });
      request.on('response', (response) => resolve(response.resume().statusCode));
      request.on('error', () => resolve(undefined));
    });
  expect(await answered('/')).toBe(403);
  expect(await answered('/__demo/people')).toBe(403);
  const live = { connection: 'upgrade', upgrade: 'websocket' };
  // A refused upgrade gets no HTTP answer; the socket is simply destroyed.
  expect(await answered('/social/live', live)).toBeUndefined();
});

it('refuses what it cannot read, and keeps none of it', async () => {
  const post = async (at: string, body: string) =>
    (await fetch(backend.url + at, { method: 'POST', body })).status;
  const documents = '/v1/projects/kelo/databases/(default)/documents';
  // A complete write in which only `createdAt` varies, so a refusal can be put down to that value.
  // Its document is the one that must be absent at the end.
  const score = (value: object) =>
    JSON.stringify({
      writes: [
        {
          update: {
            name: `projects/kelo/databases/(default)/documents/lessonScoring/odd`,
            fields: { userId: { stringValue: 'anonymous' }, createdAt: value },
          },
        },
      ],
    });
  // Broken JSON, a wrong shape, a time that is no time, a number that is none, a query without
  // content, text instead of a list, and a percent sequence that stops halfway and can't be
  // decoded.
  const cases: [string, string][] = [
    [`${documents}:commit`, '{"writes":'],
    [`${documents}:commit`, '{"writes":[{"update":5}]}'],
    [`${documents}:commit`, score({ timestampValue: 'yesterday' })],
    [`${documents}:commit`, score({ integerValue: 'many' })],
    [`${documents}:runQuery`, '{"structuredQuery":{}}'],
    ['/search/multi-search', '{"queries":"river"}'],
    ['/pictures/%E0%A4%A', ''],
  ];
  for (const [at, body] of cases) expect([at, body, await post(at, body)]).toEqual([at, body, 400]);
  expect(backend.store.get('lessonScoring/odd')).toBeUndefined();
});

it('is out of reach while offline, but for its own files and the demo part', async () => {
  const post = (at: string, body: object) =>
    fetch(backend.url + at, { method: 'POST', body: JSON.stringify(body) });
  // Recorded before going offline, so that there is something to read through the demo part
  // afterwards. The list is compared as a whole: a test before this one that records something
  // would make it fail.
  await post('/recorder', { service: 'analytics', call: 'track', args: ['opened'] });
  expect((await post('/__demo/switch', { name: 'offline', on: true })).status).toBe(200);
  // Rejects instead of giving a status, because the backend drops the connection. Signing happens
  // in the test itself and needs no network.
  await expect(get(signed())).rejects.toThrow();
  await expect(post('/search/multi-search', { queries: [] })).rejects.toThrow();
  expect((await get('/')).status).toBe(200);
  const { recorded } = await (await get('/__demo/recorded')).json();
  expect(recorded).toEqual([
    { service: 'analytics', call: 'track', args: ['opened'], at: expect.any(Number) },
  ]);
  expect((await post('/__demo/switch', { name: 'no-such-switch' })).status).toBe(400);
  // The reset also clears the switches, which is why the media file below is reachable again
  // without 'offline' being turned off.
  const { people } = await (await post('/__demo/reset', { scenario: 'checklist' })).json();
  expect(people[0].key).toBe('member-checklist');
  expect((await get(signed())).status).toBe(200);
});

it('finds published groups by the beginnings of words, page by page', async () => {
  const search = async (q: string, page = 1) => {
    const query = { indexUid: 'collections', q, page, hitsPerPage: 20 };
    const response = await fetch(`${backend.url}/search/multi-search`, {
      method: 'POST',
      body: JSON.stringify({ queries: [query] }),
    });
    const [{ hits, totalHits }] = (await response.json()).results;
    return [hits.length, totalHits];
  };
  // 45 groups at 20 a page make pages of 20, 20 and 5, so page 3 has five hits while the total
  // stays 45. Capitals make no difference, and the middle of a word finds nothing.
  expect(await search('momen')).toEqual([20, 45]);
  expect(await search('MOMENTUM', 3)).toEqual([5, 45]);
  expect(await search('omentum')).toEqual([0, 0]);
});
