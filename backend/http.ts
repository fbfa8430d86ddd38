/** What every part of the backend needs of HTTP: bodies, answers, errors, other origins. */
import type { IncomingMessage, ServerResponse } from 'http';

export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
    /** Some answers carry a name for the error beside its number. */
    readonly code?: string,
  ) {
    super(message);
  }
}

const largestBody = 12_000_000;

export async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > largestBody) throw new HttpError(413, 'The request is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}

export async function readJson(request: IncomingMessage): Promise<any> {
  const text = await readBody(request);
  try {
    return JSON.parse(text || '{}') ?? {};
  } catch {
    throw new HttpError(400, 'The request is not JSON', 'INVALID_ARGUMENT');
  }
}

/** What the README's "Release" asks of the application's host too. */
export function protect(response: ServerResponse) {
  response.setHeader('x-content-type-options', 'nosniff');
  response.setHeader('referrer-policy', 'strict-origin-when-cross-origin');
  response.setHeader('content-security-policy', "frame-ancestors 'self'; base-uri 'self'; object-src 'none'");
}

/** The browser build may come from another port, and asks first whether its headers are welcome. */
export function allowOrigins(request: IncomingMessage, response: ServerResponse) {
  const { origin } = request.headers;
  response.setHeader('vary', 'origin');
  response.setHeader('access-control-allow-origin', origin ?? '*');
  response.setHeader('access-control-expose-headers', 'content-length, content-range, accept-ranges');
  if (request.method !== 'OPTIONS') return false;
  response.setHeader('access-control-allow-methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    request.headers['access-control-request-headers'] ?? '*',
  );
  response.setHeader('access-control-allow-private-network', 'true');
  response.setHeader('access-control-max-age', '600');
  response.writeHead(204).end();
  return true;
}

export function sendJson(response: ServerResponse, value: unknown, status = 200) {
  if (response.headersSent || response.destroyed) return;
  const text = JSON.stringify(value);
  response.writeHead(status, {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
  });
  response.end(text);
}

const names: Record<number, string> = {
  400: 'FAILED_PRECONDITION',
  401: 'UNAUTHENTICATED',
  403: 'PERMISSION_DENIED',
  404: 'NOT_FOUND',
  409: 'ABORTED',
  429: 'RESOURCE_EXHAUSTED',
  500: 'INTERNAL',
  503: 'UNAVAILABLE',
};

export function sendError(response: ServerResponse, error: unknown) {
  // Addresses that cannot be decoded.
  if (error instanceof URIError) error = new HttpError(400, 'This address cannot be read');
  // Whoever has closed the page in the middle of a request waits for no answer.
  if (response.destroyed) return;
  if (!(error instanceof HttpError)) console.error(error);
  const known = error instanceof HttpError ? error : new HttpError(500, 'The backend failed, see its output');
  const { status, message, code } = known;
  sendJson(
    response,
    { error: { code: status, message, status: code ?? names[status] ?? 'UNKNOWN' } },
    status,
  );
}

/** Throws for an address that can't be decoded, so that callers can rely on every part of it. */
export function urlOf({ url = '/' }: IncomingMessage) {
  const address = `http://localhost${url}`;
  if (
    !url.startsWith('/') ||
    !URL.canParse(address) ||
    decodeURIComponent(new URL(address).pathname).includes('\0')
  )
    throw new HttpError(400, 'This address cannot be read');
  return new URL(address);
}

/** The address that this request was sent to. */
export const originOf = (request: IncomingMessage) => {
  const host = request.headers.host ?? '';
  // It goes into answers as the beginning of addresses: nothing but a host belongs there.
  return `http://${/^[\w.:[\]-]+$/.test(host) ? host : 'localhost'}`;
};
