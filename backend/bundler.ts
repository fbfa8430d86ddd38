/** Hands on what a running development server makes, so that application and backend share one address. */
import * as http from 'http';
import type { IncomingMessage, ServerResponse } from 'http';

export function createBundlerFiles(address: string) {
  return (request: IncomingMessage, response: ServerResponse, { pathname, search }: URL) =>
    new Promise<void>((resolve, reject) => {
      const { host } = new URL(address);
      const asked = http.get(address + pathname + search, { headers: { ...request.headers, host } });
      asked.on('error', reject).on('response', (answer) => {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response).on('finish', resolve);
      });
    });
}
