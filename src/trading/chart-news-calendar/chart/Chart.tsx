/*
 * Runs the chart page in a web view and answers its messages. Incoming text goes through
 * `useChartMessages` to a table of handlers, which reply with `postMessage`, load candles or call
 * the parent. A single state decides which layer is visible: the placeholder until the page
 * reports its data as loaded, then the page, or a banner after a failure. Retrying starts over
 * with a new web view.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useLocale, useTheme } from '~/design-system';
import { runAfter } from '~/platform/clock';
import { deviceInfo } from '~/platform/deviceInfo';
import { crashReporting } from '~/platform/crashReporting';
import { openUrl } from '~/platform/opener';
import { WebView, type WebViewFailure } from '~/platform/webView';
import { type CandlesInterval } from '../../data/enumerations/candles';
import { ChartMode } from '../../data/enumerations/trading';
import { useFlag } from '../../data/flags/useFlag';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { ChartButtons } from './ChartButtons';
import { ChartCloseButton } from './ChartCloseButton';
import { ChartLoader } from './loader/ChartLoader';
import { ChartLogList } from './log/ChartLogList';
import { useChartLogging } from './log/useChartLogging';
import { type ChartCandleRequest, type ChartMessage, createAction } from './messages/ChartMessage';
import { createIntervalLabel } from './messages/createIntervalLabel';
import { useChartMessages } from './messages/useChartMessages';
import { usePostMessage } from './messages/usePostMessage';
import { useCandleInterval } from './useCandleInterval';
import { useCandleService } from './useCandleService';
import { useChartTracking } from './useChartTracking';
import { useWaitUntilScreenActive } from './useWaitUntilScreenActive';

/** Folder in the app package that contains the chart page. */
const CHART_PAGE_FOLDER = 'charts.bundle';
/** Loading fails if the chart page doesn't send a message within this time. */
const FIRST_MESSAGE_TIMEOUT_MS = 10_000;

/**
 * Receives the current interval and a callback. The chart changes its interval only once that
 * callback is called.
 */
export type DisplayCandleIntervalSelector = (selector: {
  handleCandleIntervalChange: (interval: CandlesInterval) => void;
  selectedCandleInterval: CandlesInterval;
}) => void;

/**
 * The callbacks are optional. If one is left out, the page's matching request has no effect.
 */
export type ChartProps = {
  symbol: string;
  chartMode: ChartMode;
  /** Only affects the placeholder that is shown while a full-screen chart loads. */
  isPortrait?: boolean;
  /** Called when the user tries to exceed the maximum number of chart layouts. */
  handleDisplayToast?: () => void;
  onDisplayCandleIntervalSelectorModal?: DisplayCandleIntervalSelector;
  handleFullScreen?: () => void;
  handleMinimizePress?: () => void;
  isShowingChartLogs?: boolean;
  onCloseChartLogs?: () => void;
};

/** Price chart for an instrument. Displays a web page from the app package and handles the page's requests. */
export function Chart({
  symbol,
  chartMode,
  isPortrait,
  handleDisplayToast,
  onDisplayCandleIntervalSelectorModal,
  handleFullScreen,
  handleMinimizePress,
  isShowingChartLogs = false,
  onCloseChartLogs,
}: ChartProps) {
  const { lang } = useLocale();
  const isDebugging = useFlag('chartDebug');
  const { interval, loadInterval, selectInterval } = useCandleInterval();
  // The query takes a list, so the symbol is wrapped and the first result used. Until the details
  // arrive, tracking uses "UNDEFINED" as asset class and the title shows the symbol.
  const instrument = useInstrumentsDetailsQuery([symbol]).data?.[0];
  const { logs, logMessage } = useChartLogging(isShowingChartLogs);
  const { postMessage, webViewRef } = usePostMessage(logMessage);
  const candles = useCandleService();
  const waitUntilActive = useWaitUntilScreenActive();
  const { startTimer, incrementNumberOfRequests, chartInitiated, chartReady } = useChartTracking({
    fullScreen: chartMode === ChartMode.FullScreen,
    localWebCharts: true,
    assetClass: instrument?.category ?? 'UNDEFINED',
    symbol,
    interval: createIntervalLabel(interval),
  });

  const [attempt, setAttempt] = useState(0);
  // Starts as "waiting", becomes "loading" with the page's first message and "shown" with
  // `DATA_LOADED`. The timeout, a page error or a web view failure leads to "failed", which only a
  // retry leaves.
  const [state, setState] = useState<'waiting' | 'loading' | 'shown' | 'failed'>('waiting');
  const isWaiting = state === 'waiting';
  // The effect event calls the latest `startTimer` without making it a dependency. Otherwise a new
  // function could restart the measurement on a render where neither symbol nor attempt changed.
  const startMeasuring = useEffectEvent(startTimer);
  useEffect(() => startMeasuring(), [symbol, attempt]);
  // The timeout covers only the wait for the first message. Leaving "waiting" runs the returned
  // cleanup, so a slow load after that message doesn't count as a failure here.
  useEffect(
    () => (isWaiting ? runAfter(FIRST_MESSAGE_TIMEOUT_MS, () => setState('failed')) : undefined),
    [isWaiting, attempt],
  );

  const createIntervalPayload = (newInterval: CandlesInterval) => ({
    symbol,
    interval: newInterval,
    label: createIntervalLabel(newInterval),
  });
  const displaySelector = () =>
    onDisplayCandleIntervalSelectorModal?.({
      // Passes `newInterval` on explicitly because `interval` in this closure still has the old
      // value until the next render.
      handleCandleIntervalChange: (newInterval) => {
        selectInterval(newInterval);
        postMessage(createAction('CANDLE_SIZE_RESPONSE', createIntervalPayload(newInterval)));
      },
      selectedCandleInterval: interval,
    });

  // Answers a candle request from the page. The request ID is returned with the response, so the
  // page can match answers that arrive in a different order.
  const sendCandles = async ({ payload, requestId }: ChartMessage) => {
    const { chartFrom, chartTo, chartSymbol, chartInterval, chartCountBack } = (payload ??
      {}) as Partial<ChartCandleRequest>;
    // Comparing with `null` lets a timestamp of 0 through, while an empty symbol or interval ends
    // the request.
    if (chartFrom == null || chartTo == null || !chartSymbol || !chartInterval) return;
    incrementNumberOfRequests();
    // Requests without a candle count only refresh the chart, so they can wait until the user looks at it.
    if (chartCountBack === undefined) await waitUntilActive();
    const request = {
      from: chartFrom,
      to: chartTo,
      symbol: chartSymbol,
      interval: chartInterval,
      countBack: chartCountBack,
    };
    // A failed request becomes `null` instead of a rejection, so the page still gets an answer.
    // Loaded candles are wrapped as `{ payload: data }`.
    const response = await candles.getCandles(request).then(
      (data) => ({ payload: data }),
      () => null,
    );
    postMessage(createAction('CANDLE_PAYLOAD_DATA', response, requestId));
  };

  // Rebuilt on each render, so the handlers use the current props, interval and instrument.
  const messageHandlers: Partial<Record<ChartMessage['type'], (message: ChartMessage) => void>> = {
    // Waits for `loadInterval` and sends its result, because the `interval` of this render may
    // differ from the loaded one.
    SYMBOL_REQUEST: async () => {
      chartInitiated();
      postMessage(createAction('SYMBOL_RESPONSE', createIntervalPayload(await loadInterval())));
    },
    CANDLE_SIZE_REQUEST: displaySelector,
    DATA_LOADED: () => {
      chartReady();
      setState('shown');
    },
    // Also applies after the chart was shown, in which case the banner replaces it.
    THROW_ERROR: () => setState('failed'),
    FULL_SCREEN_REQUEST: () => handleFullScreen?.(),
    MINIMIZE_CHART_REQUEST: () => handleMinimizePress?.(),
    LAYOUT_LIMIT_EXCEED: () => handleDisplayToast?.(),
    REQUEST_CANDLES: sendCandles,
    // Replies with `null` while the instrument details are missing, so the page isn't left without
    // an answer.
    REQUEST_SYMBOL_INFO: ({ requestId }) =>
      postMessage(createAction('SYMBOL_PAYLOAD_DATA', { payload: instrument ?? null }, requestId)),
  };
  const { onMessage } = useChartMessages({
    postMessage,
    // Message types without an entry in the table are ignored.
    onMessageHandler: (message) => messageHandlers[message.type]?.(message),
    logMessage,
    symbol,
    loadInterval,
    chartMode,
    enableChartsDebugMode: isDebugging,
  });

  // A failure carries either a status or a description. A status of 404, for example, is reported
  // as "status code: 404".
  const reportFailure = (failure: WebViewFailure) => {
    const reason = 'status' in failure ? `status code: ${failure.status}` : `message: ${failure.description}`;
    crashReporting.captureMessage(`Chart webview loading failed with ${reason}`, 'error', {
      url: `${CHART_PAGE_FOLDER}/index.html`,
    });
    setState('failed');
  };
  // The attempt number is the web view's key, so raising it from 0 to 1 discards the failed page
  // and loads a new one. Returning to "waiting" starts the timeout again.
  const retry = () => {
    setState('waiting');
    setAttempt(attempt + 1);
  };

  return (
    <>
      <Modal
        visible={isShowingChartLogs}
        animationType="slide"
        presentationStyle="formSheet"
        onRequestClose={onCloseChartLogs}
      >
        <ChartLogList logs={logs} onClose={() => onCloseChartLogs?.()} />
      </Modal>
      <View style={styles.area}>
        {deviceInfo.platform === 'web' && chartMode === ChartMode.FullScreen && state !== 'shown' && (
          // Once loaded, the chart page has its own close button.
          <ChartCloseButton onPress={() => handleMinimizePress?.()} />
        )}
        <ChartLayer isHidden={state === 'shown' || state === 'failed'}>
          <ChartLoader chartMode={chartMode} isPortrait={isPortrait} />
        </ChartLayer>
        <ChartLayer isHidden={state !== 'shown'} isRemoved={state === 'failed'}>
          {state === 'shown' && chartMode !== ChartMode.FullScreen && (
            <ChartButtons
              label={createIntervalLabel(interval)}
              onCandleSizePress={displaySelector}
              onFullScreenPress={() => handleFullScreen?.()}
            />
          )}
          <WebView
            key={attempt}
            ref={webViewRef}
            title={`${lang('chart')} ${instrument?.name ?? symbol}`}
            source={{ folder: CHART_PAGE_FOLDER }}
            scrolls={false}
            isInspectable={isDebugging}
            onMessage={(text) => {
              // Must run before the message is handled. If the first message is an error, its
              // handler then sets "failed" last, and "loading" can't overwrite it.
              if (isWaiting) setState('loading');
              void onMessage(text);
            }}
            onNavigate={(url) => void openUrl(url)}
            onError={reportFailure}
            style={styles.page}
          />
        </ChartLayer>
        {state === 'failed' && (
          <ChartLayer>
            <View style={styles.failure}>
              <LoadFailedBanner onRetry={retry} />
            </View>
          </ChartLayer>
        )}
      </View>
    </>
  );
}

/**
 * `isHidden` makes a layer transparent and closed to touch and screen readers but keeps its size.
 * `isRemoved` also takes it out of the layout, though its children stay mounted.
 */
type ChartLayerProps = { isHidden?: boolean; isRemoved?: boolean; children: ReactNode };

/** Layer that fills the chart area. Hidden layers stay mounted, so that the page can load behind the placeholder. */
function ChartLayer({ isHidden = false, isRemoved = false, children }: ChartLayerProps) {
  const { backgroundPrimary } = useTheme().colors;
  return (
    <View
      aria-hidden={isHidden}
      pointerEvents={isHidden ? 'none' : 'auto'}
      style={[
        StyleSheet.absoluteFill,
        { backgroundColor: backgroundPrimary, opacity: isHidden ? 0 : 1 },
        isRemoved && { display: 'none' },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  page: { flex: 1, backgroundColor: 'transparent' },
  failure: { flex: 1, justifyContent: 'center' },
});
