import { SENTRY_DSN, SENTRY_ENV } from '@/defines';
import { getDeviceInfo } from '@/device/info';
import { RELEASE } from '@/projectConfig';
import { record } from './recorder';

export type CrashUser = {
  id: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  targetCampaign?: string;
  keloDeviceId?: string;
};

// Expo's build replaces `process.env.…` by its value only where the whole name is written out. Without an address the
// build then leaves Sentry's client out.
const sentry = process.env.EXPO_PUBLIC_SENTRY_DSN ? () => import('@sentry/react-native') : undefined;

const MINUTE = 60_000;
/** Errors that native libraries raise though nothing is wrong for the member. */
const IGNORED = [/deactivat\w* keep.?awake/i, /player has already been initialized/i];

const withFigures = <T extends { extra?: Record<string, unknown> }>(event: T): T => ({
  ...event,
  extra: { ...event.extra, ...getDeviceInfo() },
});

type Routes = { registerNavigationContainer: (container: unknown) => void };
let started: Promise<Routes | undefined> = Promise.resolve(undefined);

/** Called once, by the entry point. Without an address no report leaves the device. */
export function startCrashReports() {
  if (sentry) started = start(sentry);
}

/** Names the screen in what is reported from now on. */
export const followRoutes = async (container: unknown) =>
  (await started)?.registerNavigationContainer(container);

async function start(load: NonNullable<typeof sentry>): Promise<Routes> {
  const { init, reactNavigationIntegration, reactNativeTracingIntegration } = await load();
  const routes = reactNavigationIntegration();
  init({
    dsn: SENTRY_DSN,
    environment: SENTRY_ENV,
    release: RELEASE.version,
    dist: RELEASE.build,
    tracesSampleRate: 0.05,
    profilesSampleRate: 0,
    sessionTrackingIntervalMillis: 20 * MINUTE,
    appHangTimeoutInterval: 3,
    attachScreenshot: false,
    attachViewHierarchy: false,
    enableUserInteractionTracing: false,
    ignoreErrors: IGNORED,
    integrations: [reactNativeTracingIntegration(), routes],
    beforeSend: (event) => (event.level === 'fatal' || event.level === 'error' ? withFigures(event) : null),
    beforeSendTransaction: withFigures,
  });
  return routes;
}

/** Null: nobody. */
export async function setCrashUser(user: CrashUser | null): Promise<void> {
  if (sentry) (await sentry()).setUser(user);
  else await record('crashReports', 'setUser', [user]);
}

/** `area` names the part of the interface that failed. */
export async function reportCrash(error: unknown, area?: string): Promise<void> {
  const tags = area ? { error_boundary: area } : undefined;
  if (sentry) (await sentry()).captureException(error, { tags });
  else await record('crashReports', 'reportCrash', [String(error), tags]);
}

/** Files a measurement of one figure. */
export async function measure(name: string, figure: string, value: number): Promise<void> {
  if (sentry) (await sentry()).startSpan({ name, attributes: { [figure]: value } }, () => {});
  else await record('crashReports', 'measure', [name, figure, value]);
}

export type CrashMessage = {
  message: string;
  tags: Record<string, string>;
  /** A named block of details. */
  context: { name: string; values: Record<string, unknown> };
  /** Reports with the same ones are grouped. */
  fingerprint: string[];
};

/** Files a message at level "error". Never fails. */
export async function reportMessage(report: CrashMessage): Promise<void> {
  if (!sentry) {
    await record('crashReports', 'reportMessage', [report]);
    return;
  }
  try {
    const { captureMessage, withScope } = await sentry();
    withScope((scope) => {
      scope.setLevel('error');
      scope.setTags(report.tags);
      scope.setContext(report.context.name, report.context.values);
      scope.setFingerprint(report.fingerprint);
      captureMessage(report.message);
    });
  } catch {
    // A failing report must not disturb what it reports on.
  }
}
