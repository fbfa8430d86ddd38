import type { FailureKind } from '@/utils/errors';

/** What every service throws. Ask for its `kind`; its words are for the log. */
export class Failure extends Error {
  override name = 'Failure';
  constructor(
    readonly kind: FailureKind,
    message: string,
    /** The service's own code, such as "permission-denied" or "auth/wrong-password". */
    readonly code?: string,
  ) {
    super(message);
  }
}

const kinds: Record<string, FailureKind> = {
  'permission-denied': 'refused',
  'invalid-argument': 'refused',
  'failed-precondition': 'refused',
  'out-of-range': 'refused',
  'already-exists': 'refused',
  unimplemented: 'refused',
  'not-found': 'notFound',
  'deadline-exceeded': 'timeout',
  'network-request-failed': 'offline',
};

/**
 * The one place that reads the codes of outside services. Without a connection Firestore fails with the code "unknown",
 * so `online` has to say whether there was one.
 */
export function toFailure(error: unknown, online = true): Failure {
  if (error instanceof Failure) return error;
  const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown };
  const text = typeof message === 'string' ? message : String(error);
  if (typeof code !== 'string') return new Failure(online ? 'failed' : 'offline', text);
  const [service, name = service] = code.split('/');
  const kind = kinds[name] ?? (service === 'auth' && name !== 'internal-error' ? 'refused' : 'failed');
  return new Failure(kind === 'failed' && !online ? 'offline' : kind, text, code);
}

/** Gives up on a request that gets no answer; the request itself may still land. */
export function withLimit<T>(milliseconds: number, work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Failure('timeout', `No answer in ${milliseconds} ms`)), milliseconds);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}
