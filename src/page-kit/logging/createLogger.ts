import { redactSecrets } from '~/platform/secrets';

type LogFunction = (message: string, detail?: unknown) => void;
export type Logger = Record<'logError' | 'logWarning' | 'logInfo', LogFunction>;

type LoggerOptions = {
  /** Base path of the log requests, to which the log level is appended. */
  path: string;
  post: (path: string, body: unknown) => Promise<unknown>;
  /** Returns the details that are sent with the message. */
  getDetails: (detail: unknown) => Record<string, unknown>;
  onFailure?: (error: unknown) => void;
};

/**
 * Creates a logger for the funding or hub pages. Callers don't wait for it, and its errors are only passed to
 * `onFailure`.
 */
export function createLogger({ path, post, getDetails, onFailure = () => undefined }: LoggerOptions): Logger {
  const logAs =
    (level: string): LogFunction =>
    (message, detail) =>
      void post(`${path}/${level}`, redactSecrets({ message, ...getDetails(detail) })).catch(onFailure);
  return { logError: logAs('error'), logWarning: logAs('warning'), logInfo: logAs('info') };
}
