import { ProjectErrorMessage } from './errorMessages';

/** Why a service could not do what it was asked. `refused` is the only one that trying again won't change. */
export type FailureKind = 'offline' | 'refused' | 'notFound' | 'timeout' | 'failed';

/** What every data call gives in place of its answer when it fails. Test for it with `isProjectError`. */
export type ProjectError = {
  code?: string;
  /** The text for the member. */
  message: string;
  /** For logs only. */
  details?: unknown;
  /** There when the failure came from a service. */
  kind?: FailureKind;
  getUserMessage: () => string;
};

function messageFor(code: unknown): string {
  return typeof code === 'string' && Object.hasOwn(ProjectErrorMessage, code)
    ? ProjectErrorMessage[code as keyof typeof ProjectErrorMessage]
    : ProjectErrorMessage.generic;
}

export function getProjectErrorForCode(code?: string, details?: unknown): ProjectError {
  const message = messageFor(code);
  return { code, message, details, getUserMessage: () => message };
}

/** Wraps a caught failure. Its own words stay in `details`: they never reach the member. */
export function getProjectErrorFromRawError(rawError: unknown, category?: string): ProjectError {
  const { message: details, kind } = (rawError ?? {}) as { message?: string; kind?: FailureKind };
  const message = kind === 'offline' ? ProjectErrorMessage.offline : ProjectErrorMessage.generic;
  return { code: category || 'custom', message, details, kind, getUserMessage: () => message };
}

/**
 * Whether a call gave an error in place of its data. It really gives the error itself or `undefined`; its type says
 * true or false, because only then does TypeScript narrow the value.
 */
export const isProjectError = ((value: unknown) =>
  typeof value === 'object' && value !== null && 'getUserMessage' in value
    ? value
    : undefined) as unknown as (value: unknown) => value is ProjectError;
