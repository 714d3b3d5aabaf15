import { redactSecrets } from '~/platform/secrets';

type LogFunction = (message: string, detail?: unknown) => void;
export type Logger = Record<'logError' | 'logWarning' | 'logInfo', LogFunction>;

type LoggerOptions = {
  /** Where the log's addresses begin: its levels follow. */
  path: string;
  post: (path: string, body: unknown) => Promise<unknown>;
  /** What the back end gets to know beside the message. */
  describe: (detail: unknown) => Record<string, unknown>;
  onFailure?: (error: unknown) => void;
};

/** The log of funding and hub. Nobody waits for it, and its own failures lead nowhere. */
export function createLogger({ path, post, describe, onFailure = () => undefined }: LoggerOptions): Logger {
  const logAs =
    (level: string): LogFunction =>
    (message, detail) =>
      void post(`${path}/${level}`, redactSecrets({ message, ...describe(detail) })).catch(onFailure);
  return { logError: logAs('error'), logWarning: logAs('warning'), logInfo: logAs('info') };
}
