import { SENTRY_DSN, SENTRY_ENV } from '@/defines';
import { getDeviceInfo } from '@/device/info';
import { RELEASE } from '@/projectConfig';
import { record } from '@/services/recorder';

export type CrashUser = {
  id: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  targetCampaign?: string;
  keloDeviceId?: string;
};

const MINUTE = 60_000;
/** Known noise of the platform. */
const IGNORED = [/deactivat\w* keep.?awake/i, /player has already been initialized/i];

const withFigures = <T extends { extra?: Record<string, unknown> }>(event: T): T => ({
  ...event,
  extra: { ...event.extra, ...getDeviceInfo() },
});

type Routes = { registerNavigationContainer: (container: unknown) => void };
let started: Promise<Routes | undefined> = Promise.resolve(undefined);

/** Called once, by the entry point. Without an address no report leaves the device. */
export function startCrashReports() {
  if (SENTRY_DSN) started = start();
}

/** Names the screen in what is reported from now on. */
export const followRoutes = async (container: unknown) =>
  (await started)?.registerNavigationContainer(container);

async function start(): Promise<Routes> {
  const { init, reactNavigationIntegration, reactNativeTracingIntegration } =
    await import('@sentry/react-native');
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
  if (SENTRY_DSN) (await import('@sentry/react-native')).setUser(user);
  else await record('crashReports', 'setUser', [user]);
}

/** `area` names the part of the interface that failed. */
export async function reportCrash(error: unknown, area?: string): Promise<void> {
  const tags = area ? { error_boundary: area } : undefined;
  if (SENTRY_DSN) (await import('@sentry/react-native')).captureException(error, { tags });
  else await record('crashReports', 'reportCrash', [String(error), tags]);
}

/** Files a measurement of one figure. */
export async function measure(name: string, figure: string, value: number): Promise<void> {
  if (SENTRY_DSN)
    (await import('@sentry/react-native')).startSpan({ name, attributes: { [figure]: value } }, () => {});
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
  if (!SENTRY_DSN) {
    await record('crashReports', 'reportMessage', [report]);
    return;
  }
  try {
    const { captureMessage, withScope } = await import('@sentry/react-native');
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
