import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { createBuiltFiles } from '../backend/builtFiles';

/** The release on a plain host, which gives its page for every address that is no file. */
export async function startHost() {
  const files = createBuiltFiles(process.env.KELO_RELEASE!, { isPlain: true });
  const server = createServer(
    (request, response) => void files(request, response, new URL(request.url ?? '/', 'http://localhost')),
  );
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () => (server.closeAllConnections(), server.close()),
  };
}
