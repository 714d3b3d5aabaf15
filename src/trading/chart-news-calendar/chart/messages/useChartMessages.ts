/*
 * Parses the text that arrives from the chart page, logs it, answers the requests that this hook
 * can serve and then hands the message on. Initial data is built from the account, locale, theme
 * and candle interval, and authentication data from a freshly requested access token. Both answers
 * repeat the `requestId` of their request, so that the page can match them. Text that isn't a JSON
 * object is dropped before it is logged or handled.
 */
import { useAuth } from '~/app-shell/auth';
import { useLocale, useTheme } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';
import { useAccount } from '../../../data/account/AccountProvider';
import { type CandlesInterval } from '../../../data/enumerations/candles';
import { type ChartMode } from '../../../data/enumerations/trading';
import { type LogMessage } from '../log/useChartLogging';
import { type ChartInitialData, type ChartMessage, createAction } from './ChartMessage';
import { chartThemeFromPembloPalette } from './chartTheme';
import { createIntervalLabel } from './createIntervalLabel';

type Options = {
  postMessage: (message: ChartMessage) => void;
  /** Called with every message, after this hook has sent its own response, if any. */
  onMessageHandler: (message: ChartMessage) => void;
  logMessage: LogMessage;
  symbol: string;
  /** Resolves to the current interval once the stored one has loaded. */
  loadInterval: () => Promise<CandlesInterval>;
  chartMode: ChartMode;
  enableChartsDebugMode: boolean;
};

/** Handles messages from the chart page. Responds to its requests for the account, the access token and the theme. */
export function useChartMessages(options: Options) {
  const { postMessage, onMessageHandler, logMessage, symbol, loadInterval, chartMode } = options;
  const account = useAccount();
  const { getAccessToken } = useAuth();
  const { locale } = useLocale();
  const { colors, type: theme } = useTheme();

  const createInitialData = (interval: CandlesInterval): ChartInitialData => ({
    server: account.server,
    accountId: account.id,
    chartTheme: chartThemeFromPembloPalette(colors),
    symbol,
    interval,
    intervalLabel: createIntervalLabel(interval),
    platform: deviceInfo.platform,
    locale,
    chartMode,
    theme,
    brokerEnabled: false,
    debug: options.enableChartsDebugMode,
  });

  // Other message types pass through without a response and are left to `onMessageHandler`.
  const respond = async ({ type, requestId }: ChartMessage) => {
    // Waiting for the interval keeps the page from starting with the default while the stored one
    // is still loading.
    if (type === 'INITIAL_DATA_REQUEST')
      postMessage(createAction('INITIAL_DATA_RESPONSE', createInitialData(await loadInterval()), requestId));
    if (type !== 'AUTH_DATA_REQUEST') return;
    // A failed token lookup is treated like a missing token: no response is sent, but
    // `onMessageHandler` still receives the request.
    const authToken = await getAccessToken().catch(() => undefined);
    if (!authToken) return;
    const payload = { authToken, account: account.id, type: account.type, fund: account.fund };
    postMessage(createAction('AUTH_DATA_RESPONSE', payload, requestId));
  };

  const onMessage = async (text: string) => {
    const message = parseChartMessage(text);
    if (!message) return;
    logMessage({ severity: 'DEBUG', direction: 'incoming', message: JSON.stringify(message) });
    // The handler waits for the response, so for an authentication request it runs only after the
    // token lookup has settled. Messages that arrive meanwhile aren't queued behind this one and
    // can reach the handler earlier.
    await respond(message);
    onMessageHandler(message);
  };
  return { onMessage };
}

/** Returns `undefined` if `text` isn't a JSON object. */
function parseChartMessage(text: string): ChartMessage | undefined {
  try {
    const message = JSON.parse(text) as ChartMessage | null;
    // `typeof null` is also `object`, so the text `null` needs its own check.
    return typeof message === 'object' && message !== null ? message : undefined;
  } catch {
    return undefined;
  }
}
