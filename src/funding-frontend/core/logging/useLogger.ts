import { createLogger, type Logger, toJsonValue, useOperatingSystem } from '~/page-kit';
import { browser } from '~/platform/browser';
import { useAjax } from '../api/useAjax';

/** Serialises log details. Never throws, so that the message is always logged. */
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

/** Returns a logger that sends its entries to the funding back end. */
export function useLogger(): Logger {
  const { post } = useAjax();
  const platform = useOperatingSystem();
  return createLogger({
    path: '/api/v1/log',
    post,
    getDetails: (detail) => ({ data: { platform, ...browser.getBrowserInfo(), ...toLogDetails(detail) } }),
  });
}
