import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';

import { contentTypes } from '../backend/media';

const types: Record<string, string> = { ...contentTypes, '.html': 'text/html', '.js': 'text/javascript' };

/**
 * The release on a plain host, with the habits of some that are hard on us: it gives its page for every address that is no
 * file, missing scripts included, leads from `/index.html` to `/`, and lets browsers keep all but the page for good.
 */
export async function startHost(folder = process.env.KELO_RELEASE!) {
  /** Files that are not uploaded yet. */
  const missing = new Set<string>();
  const asked: string[] = [];
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url!, 'http://localhost');
    asked.push(pathname);
    if (pathname === '/index.html') return response.writeHead(308, { location: '/' }).end();
    const isThere = extname(pathname) && existsSync(join(folder, pathname)) && !missing.has(pathname);
    const file = isThere ? pathname : 'index.html';
    response.writeHead(200, {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      'cache-control': /^\/(_expo|assets)\//.test(pathname) ? 'max-age=31536000, immutable' : 'no-cache',
    });
    response.end(readFileSync(join(folder, file)));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    missing,
    asked,
    close: () => (server.closeAllConnections(), server.close()),
  };
}
