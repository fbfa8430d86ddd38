/** Serves the built application: compressed, and kept by the browser as long as a name stands for its content. */
import * as fs from 'fs';
import type { IncomingMessage, ServerResponse } from 'http';
import * as path from 'path';
import { promisify } from 'util';
import * as zlib from 'zlib';

import { contentTypes } from './media';

const types: Record<string, string> = {
  ...contentTypes,
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.ico': 'image/x-icon',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.wasm': 'application/wasm',
};
const shrinks = /\.(html|js|css|json|webmanifest|txt|map|svg|ttf|otf|wasm|ico)$/;

const brotli = promisify<zlib.InputType, zlib.BrotliOptions, Buffer>(zlib.brotliCompress);
const gzip = promisify<zlib.InputType, Buffer>(zlib.gzip);

async function compress(bytes: Buffer, encoding: string) {
  if (encoding === 'gzip') return gzip(bytes);
  // Brotli's highest quality, 11, is far slower, and the first request for a file waits while it
  // is compressed.
  return brotli(bytes, { params: { [zlib.constants.BROTLI_PARAM_QUALITY]: 9 } });
}

const encodingFor = (request: IncomingMessage, file: string) => {
  const accepted = String(request.headers['accept-encoding'] ?? '');
  if (!shrinks.test(file)) return undefined;
  // Brotli wins when the browser takes both.
  return /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : undefined;
};

function isFile(file: string) {
  try {
    return fs.statSync(file).isFile();
  } catch {
    // There is none, or its name is longer than any file's can be.
    return false;
  }
}

/** `isPlain`: for a browser on the same machine, which gets a file sooner than it is compressed. */
export function createBuiltFiles(folder: string, { isPlain = false } = {}) {
  const root = path.resolve(folder);
  const done = new Map<string, Promise<Buffer>>();

  function locate(pathname: string) {
    // The slash in front makes `normalize` drop any `..` that would climb above the root:
    // `/a/..%2f..%2fx` decodes to `/a/../../x` and becomes `/x` inside the folder.
    const file = path.join(root, path.normalize(`/${decodeURIComponent(pathname)}`));
    if (isFile(file)) return file;
    // A missing script must fail; every other unknown path is a screen of the application.
    return /^\/(_expo|assets)\//.test(pathname) ? undefined : path.join(root, 'index.html');
  }

  return async (request: IncomingMessage, response: ServerResponse, url: URL) => {
    const file = locate(url.pathname);
    // `locate` doesn't check that `index.html` exists, so a folder without a build ends here too.
    if (!file || !fs.existsSync(file)) {
      response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
      return;
    }
    const { mtimeMs, size } = fs.statSync(file);
    const encoding = isPlain ? undefined : encodingFor(request, file);
    // Size and time of change in base 36, then the encoding, because compressed and plain bytes
    // need different tags. A file of 1296 bytes has a tag that starts with `100-`.
    const version = `"${size.toString(36)}-${Math.floor(mtimeMs).toString(36)}-${encoding ?? 'plain'}"`;
    // A name with 32 hex digits before its extension is taken to change along with the content, so
    // the browser may keep it for a year. Anything else, such as `index.html`, is asked for again
    // each time and answered with 304 while it is unchanged.
    const hasHash = /[.-][0-9a-f]{32}\.\w+$/.test(file);
    response.setHeader('cache-control', hasHash ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('etag', version);
    response.setHeader('vary', 'accept-encoding');
    if (request.headers['if-none-match'] === version) {
      response.writeHead(304).end();
      return;
    }
    const key = `${file} ${version}`;
    const make = async () => {
      const bytes = await fs.promises.readFile(file);
      return encoding ? compress(bytes, encoding) : bytes;
    };
    const ready = done.get(key) ?? make();
    // The promise is kept before it is done, so requests that arrive meanwhile share one
    // compression. The key holds the version, so a changed file is read anew.
    done.set(key, ready);
    const bytes = await ready;
    response.writeHead(200, {
      'content-type': types[path.extname(file)] ?? 'application/octet-stream',
      'content-length': bytes.length,
      ...(encoding && { 'content-encoding': encoding }),
    });
    // HEAD gets the same headers, length included, without the content.
    response.end(request.method === 'HEAD' ? undefined : bytes);
  };
}
