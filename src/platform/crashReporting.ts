import { now } from './clock';
import { deviceInfo } from './deviceInfo';
import { getServiceUrls } from './environments';
import { redactSecrets } from './secrets';

export type CrashReport = {
  at: number;
  platform: string;
  /** The app's: it names the source map that translates the stack. */
  version: string;
  level: 'error' | 'warning' | 'info';
  message: string;
  stack?: string;
  /** The user's id, never a name or an address. */
  user?: string;
  extra?: Record<string, unknown>;
  /** What happened before, oldest first. */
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

/** For tests, and for an app that brings a crash kit of its own. */
export function installCrashReporter(sender: (report: CrashReport) => void = post) {
  send = sender;
  breadcrumbs = [];
}

type ReportOptions = { level?: CrashReport['level']; stack?: string; extra?: Record<string, unknown> };

function report(message: string, { level = 'error', stack, extra }: ReportOptions) {
  const { platform, appVersion: version } = deviceInfo;
  try {
    send(redactSecrets({ at: now(), platform, version, level, message, stack, user, extra, breadcrumbs }));
  } catch {
    // A report that can't be made must not become a second failure.
  }
}

export const crashReporting = {
  captureException(error: unknown, extra?: Record<string, unknown>) {
    const failure = error instanceof Error ? error : undefined;
    report(failure?.message ?? String(error), { stack: failure?.stack, extra });
  },
  captureMessage(message: string, level: CrashReport['level'] = 'info', extra?: Record<string, unknown>) {
    report(message, { level, extra });
  },
  addBreadcrumb(message: string) {
    breadcrumbs = [...breadcrumbs.slice(-49), { at: now(), message }];
  },
  /** Names the user by id in later reports; nothing ends that. */
  setUser(id: string | undefined) {
    user = id;
  },
};
