import { createLogger, type Logger, toJsonValue, useOperatingSystem } from '~/page-kit';
import { browser } from '~/platform/browser';
import { useAjax } from '../api/useAjax';

/** Even a detail that can't be told leaves its message in the log. */
function toLogDetails(detail: unknown): Record<string, unknown> {
  try {
    return { details: toJsonValue(detail) };
  } catch (exception) {
    const error = String(exception);
    try {
      return { error, logData: String(detail) };
    } catch (textException) {
      return { error, stringParseError: String(textException) };
    }
  }
}

/** Tells the funding back end what went wrong on the user's screen. */
export function useLogger(): Logger {
  const { post } = useAjax();
  const platform = useOperatingSystem();
  return createLogger({
    path: '/api/v1/log',
    post,
    describe: (detail) => ({ data: { platform, ...browser.getBrowserInfo(), ...toLogDetails(detail) } }),
  });
}
