/*
 * Builds the logger that hub components use. The three log methods write to a console logger first
 * and then send the same record to the API, together with details about the device. The console
 * part lives in component state and is switched on and off by an effect, and the hook also reports
 * unhandled promise rejections.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { createLogger, type Logger, toJsonValue, useHostType, useOperatingSystem } from '~/page-kit';
import { browser } from '~/platform/browser';
import { deviceInfo } from '~/platform/deviceInfo';
import { redactSecrets } from '~/platform/secrets';
import { useAjax } from '../api/useAjax';
import { useSettings } from '../settings/SettingsProvider';

export type HubLogger = Logger & { logErrorBoundary: (error: unknown) => void };

export function useClientHints() {
  const platform = useOperatingSystem();
  const isPhone = useHostType() === 'phone';
  // On phones the spread value is false, which adds no fields, so the browser's hints are sent
  // only from other hosts.
  return {
    framework: { platform, platformVersion: deviceInfo.systemVersion },
    ...(!isPhone && browser.getClientHints()),
  };
}

/**
 * Falls back to null because JSON leaves out undefined fields, and the record would then lose its
 * `data`.
 */
const serialize = (detail: unknown) => toJsonValue(detail) ?? null;

/** Creates a console logger that is muted after the screen is unmounted, because errors are expected then. */
function createConsoleLogger() {
  let isEnabled = false;
  return {
    write(this: void, level: 'log' | 'warn' | 'error', message: string, detail?: unknown) {
      // An undefined detail is left out completely, so that the console doesn't print "undefined"
      // after the message.
      if (isEnabled) console[level](message, ...(detail === undefined ? [] : [redactSecrets(toJsonValue(detail))]));
    },
    /** Returns a function that disables the logger. */
    enable(this: void) {
      isEnabled = true;
      return () => {
        isEnabled = false;
      };
    },
  };
}

/** Returns a logger that writes to the console and the hub API. */
export function useLogger(): HubLogger {
  useSettings();
  useAuth();
  const { post } = useAjax();
  const clientHints = useClientHints();
  // The initializer runs once per mounted component, so `write` and `enable` keep sharing the same
  // `isEnabled` flag.
  const [{ write, enable }] = useState(createConsoleLogger);
  // `enable` returns its own cleanup. Messages logged before this effect runs are not printed, but
  // are still sent to the API.
  useEffect(enable, [enable]);
  const { logError, logWarning, logInfo } = createLogger({
    path: 'v1/log',
    post,
    getDetails: (detail) => ({ data: serialize(detail), clientHints }),
    // Writes to the console only. Sending this error to the API as well could fail again and
    // repeat without end.
    onFailure: (error) => write('error', 'A log record did not arrive', error),
  });

  // The effect below subscribes once, and the effect event lets that subscription use the latest
  // `logError` with the current client hints.
  const reportRejection = useEffectEvent((reason: unknown) => logError('Unhandled Promise Rejection', reason));
  useEffect(() => browser.onUnhandledRejection((reason) => reportRejection(reason)), []);

  return {
    logInfo(message, detail) {
      write('log', message, detail);
      logInfo(message, detail);
    },
    logWarning(message, detail) {
      write('warn', message, detail);
      logWarning(message, detail);
    },
    logError(message, detail) {
      write('error', message, detail);
      logError(message, detail);
    },
    // Calls the API's `logError` directly, so this method prints nothing to the console itself.
    logErrorBoundary: (error) => logError('Error caught at ErrorBoundary.', error),
  };
}
