import { withoutSecrets } from '~/platform/secrets';

type Log = (message: string, detail?: unknown) => void;
export type Logger = Record<'logError' | 'logWarning' | 'logInfo', Log>;

type Options = {
  /** Where the log's addresses begin: its levels follow. */
  path: string;
  post: (path: string, body: unknown) => Promise<unknown>;
  /** What the back end gets to know beside the message. */
  describe: (detail: unknown) => Record<string, unknown>;
  onFailure?: (error: unknown) => void;
};

/** The log of funding and hub. Nobody waits for it, and its own failures lead nowhere. */
export function createLogger({ path, post, describe, onFailure = () => undefined }: Options): Logger {
  const logAs =
    (level: string): Log =>
    (message, detail) =>
      void post(`${path}/${level}`, withoutSecrets({ message, ...describe(detail) })).catch(onFailure);
  return { logError: logAs('error'), logWarning: logAs('warning'), logInfo: logAs('info') };
}
