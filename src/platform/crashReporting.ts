import { now } from './clock';
import { deviceInfo } from './deviceInfo';
import { getServiceUrls } from './environments';
import { redactSecrets } from './secrets';

export type CrashReport = {
  at: number;
  platform: string;
  /** Version of the app, which identifies the source map for the stack trace. */
  version: string;
  level: 'error' | 'warning' | 'info';
  message: string;
  stack?: string;
  /** User ID, never a name or an address. */
  user?: string;
  extra?: Record<string, unknown>;
  /** Preceding events, oldest first. */
  breadcrumbs: Breadcrumb[];
};
export type Breadcrumb = { at: number; message: string };

function post(report: CrashReport) {
  const headers = { 'Content-Type': 'application/json' };
  const options = { method: 'POST', headers, body: JSON.stringify(report) };
  fetch(getServiceUrls().crashReports, options).catch(() => undefined);
}

let send: (report: CrashReport) => void = post;
let user: string | undefined;
let breadcrumbs: Breadcrumb[] = [];

/** Replaces the function that sends the reports, for tests and for apps with their own crash reporting library. */
export function installCrashReporter(sender: (report: CrashReport) => void = post) {
  send = sender;
  breadcrumbs = [];
}

type ReportOptions = { level?: CrashReport['level']; stack?: string; extra?: Record<string, unknown> };

function sendCrashReport(message: string, { level = 'error', stack, extra }: ReportOptions) {
  const { platform, appVersion: version } = deviceInfo;
  try {
    send(redactSecrets({ at: now(), platform, version, level, message, stack, user, extra, breadcrumbs }));
  } catch {
    // A failure to report an error must not cause another one.
  }
}

export const crashReporting = {
  captureException(error: unknown, extra?: Record<string, unknown>) {
    const failure = error instanceof Error ? error : undefined;
    sendCrashReport(failure?.message ?? String(error), { stack: failure?.stack, extra });
  },
  captureMessage(message: string, level: CrashReport['level'] = 'info', extra?: Record<string, unknown>) {
    sendCrashReport(message, { level, extra });
  },
  addBreadcrumb(message: string) {
    breadcrumbs = [...breadcrumbs.slice(-49), { at: now(), message }];
  },
  /** Sets the user ID for later reports. Pass undefined to remove it. */
  setUser(id: string | undefined) {
    user = id;
  },
};
