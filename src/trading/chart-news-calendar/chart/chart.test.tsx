/*
 * Tests the chart inside an opened ticket, with a mocked web view in place of the chart page. Each
 * test plays the part of the page: it fires `message` events at the web view, moves time forward
 * and then checks the replies to the page, the requests to the simulated server or the text on the
 * screen. The mock's `pages` object is shared by the whole file and collects what the app sends to
 * the page, so it is reset before each test, together with the storage.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTicket, pressButton } from '../../../../test/openTicket';
import * as webViews from 'react-native-webview';
import { type ChartMessage } from './messages/ChartMessage';

/**
 * The mock adds `pages` to the module. The library's own types don't know it, hence the double
 * cast.
 */
const { pages } = webViews as unknown as { pages: { receivedMessages: string[]; sendsInitialMessage: boolean } };
beforeEach(async () => {
  await AsyncStorage.clear();
  pages.receivedMessages = [];
  // One test turns this off to imitate a page that stays silent, so it must be turned on again
  // here.
  pages.sendsInitialMessage = true;
});

/**
 * Default sender of the simulated messages. A message from another address must be ignored, which
 * the first test checks.
 */
const chartPageUrl = 'file:///private/App.app/charts.bundle/index.html';
const includeHidden = { includeHiddenElements: true };

/** Opens the EUR/USD ticket. The test simulates the messages from its chart page. */
async function openTicketChart(options?: Parameters<typeof openTicket>[0]) {
  // The options come last, so a test can replace the default account.
  const app = await openTicket({ account: 'Practice USD', ...options });
  const sendMessage = async (message: ChartMessage | string, url = chartPageUrl) => {
    // The page is looked up anew for each message, because a retry or another ticket can replace
    // it. Hidden elements count too, as the page must be able to send while something covers it.
    const page = await screen.findByTestId('web-view', includeHidden);
    // Strings are passed on unchanged, which allows a test to send text that isn't JSON.
    const data = typeof message === 'string' ? message : JSON.stringify(message);
    await act(async () => {
      fireEvent(page, 'message', { nativeEvent: { data, url } });
    });
  };
  // Returns the messages of one type since the start of the test, oldest first. The counts
  // therefore add up over a test: one reply and then two more make three.
  const getMessagesToPage = (type: ChartMessage['type']) =>
    pages.receivedMessages
      .map((text) => JSON.parse(text) as ChartMessage<never>)
      .filter((message) => message.type === type);
  // Time moves on by 500 ms before each check, so that delayed replies and timers get their turn
  // between the attempts.
  const waitUntil = (check: () => void) =>
    waitFor(async () => {
      await app.forward(500);
      check();
    });
  return { ...app, sendMessage, getMessagesToPage, waitUntil };
}

const latestCandlesRequest = { chartFrom: 0, chartTo: 1_700_000_000_000, chartSymbol: 'EURUSD', chartInterval: 'H1' };
/**
 * Differs from the request above only by the count. The app treats the two differently under a
 * sheet: it holds back the one without a count and answers this one.
 */
const candleHistoryRequest = { ...latestCandlesRequest, chartCountBack: 300 };
const candlePath = '*/candles/*';

test('sends the requested price data to the chart page', async () => {
  const { control, sendMessage, getMessagesToPage, waitUntil } = await openTicketChart();
  await sendMessage({ type: 'REQUEST_CANDLES', payload: candleHistoryRequest, requestId: 'r1' });
  await waitUntil(() => expect(getMessagesToPage('CANDLE_PAYLOAD_DATA')).toHaveLength(1));
  expect(getMessagesToPage('CANDLE_PAYLOAD_DATA')[0]).toMatchObject({
    requestId: 'r1',
    payload: { payload: { length: 300 } },
  });
  expect(control.calls(candlePath)).toMatchObject([
    {
      path: '/api/gateway/v4/user/accounts/torvek-demo/7100001/candles/EURUSD',
      query: { granularity: 'H1', from: '0', to: '1700000000000', countback: '300' },
    },
  ]);

  // Concurrent requests aren't merged.
  control.fault({ path: candlePath, kind: 'slow', ms: 500, times: 2 });
  // The slow replies keep both requests open at the same time. If they were merged, one of the two
  // intervals would be missing from the calls below.
  for (const chartInterval of ['M1', 'M15'])
    await sendMessage({
      type: 'REQUEST_CANDLES',
      payload: { ...candleHistoryRequest, chartInterval },
      requestId: chartInterval,
    });
  await waitUntil(() => expect(getMessagesToPage('CANDLE_PAYLOAD_DATA')).toHaveLength(3));
  const requestedIntervals = control.calls(candlePath).map(({ query }) => query.granularity);
  // Sets are compared because the order in which the parallel requests arrive doesn't matter.
  expect(new Set(requestedIntervals)).toEqual(new Set(['H1', 'M1', 'M15']));

  // With nine failures in store, repeated attempts would fail as well, so the request can't
  // succeed in the end.
  control.fault({ path: candlePath, kind: 'status', status: 500, times: 9 });
  await sendMessage({
    type: 'REQUEST_CANDLES',
    payload: { ...candleHistoryRequest, chartInterval: 'M5' },
    requestId: 'r2',
  });
  // Index 3 is the fourth reply, after the three successful ones. A failure is reported with a
  // null payload and the same request ID, so the page can tell which of its requests failed.
  await waitUntil(() =>
    expect(getMessagesToPage('CANDLE_PAYLOAD_DATA')[3]).toEqual({
      type: 'CANDLE_PAYLOAD_DATA',
      payload: null,
      requestId: 'r2',
    }),
  );

  // None of the next three messages may reach the server: the first has an empty symbol, the
  // second comes from a foreign address and the third isn't JSON.
  const before = control.calls(candlePath).length;
  await sendMessage({
    type: 'REQUEST_CANDLES',
    payload: { ...candleHistoryRequest, chartSymbol: '' },
    requestId: 'r3',
  });
  await sendMessage(
    { type: 'REQUEST_CANDLES', payload: candleHistoryRequest, requestId: 'r4' },
    'https://elsewhere.example/charts.bundle/',
  );
  await sendMessage('no message');
  expect(control.calls(candlePath)).toHaveLength(before);
});

test('keeps loading candles for the price chart after the device clock is set back', async () => {
  const { control, sendMessage, getMessagesToPage, waitUntil } = await openTicketChart();
  // Read before `Date.now` is mocked, so both rounds of the loop set the clock to the same time,
  // one hour back.
  const currentTime = Date.now();
  for (const requestId of ['before', 'after']) {
    await sendMessage({ type: 'REQUEST_CANDLES', payload: latestCandlesRequest, requestId });
    await waitUntil(() => expect(getMessagesToPage('CANDLE_PAYLOAD_DATA').at(-1)).toMatchObject({ requestId }));
    jest.spyOn(Date, 'now').mockReturnValue(currentTime - 3_600_000);
  }
  jest.restoreAllMocks();
  // The two requests are identical apart from their ID. Two calls show that the second one reached
  // the server, although the clock now shows an earlier time than at the first reply.
  expect(control.calls(candlePath)).toHaveLength(2);
});

test('does not refresh the price chart while a sheet covers it', async () => {
  const { control, sendMessage, getMessagesToPage, waitUntil, forward } = await openTicketChart();
  await sendMessage({ type: 'DATA_LOADED' });
  await pressButton('Interval 1D');
  await screen.findByRole('radio', { name: '15 minutes' });
  await sendMessage({ type: 'REQUEST_CANDLES', payload: latestCandlesRequest, requestId: 'refresh' });
  await sendMessage({ type: 'REQUEST_CANDLES', payload: candleHistoryRequest, requestId: 'older' });
  // The sheet is open now. The request for older candles is answered, while the refresh sent
  // before it has neither a reply nor a call to the server.
  await waitUntil(() => expect(getMessagesToPage('CANDLE_PAYLOAD_DATA')).toMatchObject([{ requestId: 'older' }]));
  expect(control.calls(candlePath)).toHaveLength(1);
  await forward(1000);
  fireEvent.press(screen.getByRole('radio', { name: '15 minutes' }));
  // Once an interval is chosen, the refresh that was held back gets its reply too, which makes
  // two.
  await waitUntil(() => expect(getMessagesToPage('CANDLE_PAYLOAD_DATA')).toHaveLength(2));
  expect(getMessagesToPage('CANDLE_SIZE_RESPONSE')).toEqual([
    { type: 'CANDLE_SIZE_RESPONSE', payload: { symbol: 'EURUSD', interval: 'M15', label: '15M' } },
  ]);

  // The next chart starts with the selected interval.
  await pressButton('Cancel');
  fireEvent.press(await screen.findByText('EUR/USD'));
  await sendMessage({ type: 'SYMBOL_REQUEST', requestId: 'r9' });
  await waitUntil(() =>
    expect(getMessagesToPage('SYMBOL_RESPONSE')).toMatchObject([{ payload: { interval: 'M15', label: '15M' } }]),
  );
  await sendMessage({ type: 'DATA_LOADED' });
  expect(screen.getByRole('button', { name: 'Interval 15M' })).toBeOnTheScreen();
});

test('sends the loading time of a chart to the tracking service only once', async () => {
  const { control, sendMessage, waitUntil } = await openTicketChart();
  await sendMessage({ type: 'SYMBOL_REQUEST' });
  // Four requests, one more than the threshold: the threshold event must report 3 and the final
  // event 4.
  for (const requestId of ['a', 'b', 'c', 'd'])
    await sendMessage({ type: 'REQUEST_CANDLES', payload: candleHistoryRequest, requestId });
  // Sent twice on purpose. The second message must not lead to another `Ready` event, so the total
  // stays at three.
  await sendMessage({ type: 'DATA_LOADED' });
  await sendMessage({ type: 'DATA_LOADED' });
  // The app may track other events as well, so only those of the chart are kept.
  const events = () =>
    control
      .calls('/api/tracking*')
      .map(({ body }) => body as { event: string; properties: object })
      .filter(({ event }) => event.startsWith('Chart | '));
  await waitUntil(() => expect(events()).toHaveLength(3));
  expect(events()).toMatchObject([
    { event: 'Chart | Initiated', properties: { symbol: 'EURUSD', assetClass: 'CURRENCY', interval: '1D' } },
    { event: 'Chart | RequestThresholdReached', properties: { numberOfRequests: 3 } },
    { event: 'Chart | Ready', properties: { numberOfRequests: 4, fullScreen: false, localWebCharts: true } },
  ]);
  // The durations depend on the run, so only their type is checked. Reaching the threshold isn't a
  // loading step and adds no entry here.
  expect(control.calls('*/tracking/rendering').map(({ body }) => body)).toEqual([
    { durationMs: expect.any(Number), component: 'ChartInitiated' },
    { durationMs: expect.any(Number), component: 'ChartReady' },
  ]);
});

test('shows a retry button if a chart reports an error or does not respond', async () => {
  const { sendMessage, forward, waitUntil } = await openTicketChart();
  await sendMessage({ type: 'THROW_ERROR', payload: 'No candles' });
  expect(screen.getByText('This could not be loaded')).toBeOnTheScreen();
  // Takes effect for the page that the retry opens: it sends nothing, so only the time limit can
  // end the loading.
  pages.sendsInitialMessage = false;
  await pressButton('Try again');
  expect(screen.queryByText('This could not be loaded')).toBeNull();
  // After 9 seconds the chart must still be loading. The step after that moves time on until the
  // limit is reached and the error appears.
  await forward(9000);
  expect(screen.queryByText('This could not be loaded')).toBeNull();
  await waitUntil(() => expect(screen.getByText('This could not be loaded')).toBeOnTheScreen());
  await pressButton('Try again');
  // The mock is still silent at this point, so this message alone tells the app that the page has
  // loaded.
  await sendMessage({ type: 'DATA_LOADED' });
  expect(screen.getByRole('button', { name: 'Interval 1D' })).toBeOnTheScreen();
});

test('masks the access token in the chart log', async () => {
  const { sendMessage, getMessagesToPage, waitUntil } = await openTicketChart({ sandbox: { scene: 'staff' } });
  await sendMessage({ type: 'AUTH_DATA_REQUEST', requestId: '3f2504e0-4f89-11d3-9a0c-0305e82c3301' });
  await waitUntil(() => expect(getMessagesToPage('AUTH_DATA_RESPONSE')).toHaveLength(1));
  // The page itself receives the real token. The test keeps it to make sure at the end that this
  // very text isn't in the log.
  const { authToken } = getMessagesToPage('AUTH_DATA_RESPONSE')[0]!.payload as unknown as { authToken: string };
  expect(authToken).toMatch(/^sbx_/);
  // Five taps on the instrument's name open the chart log.
  for (let tap = 0; tap < 5; tap++) fireEvent.press(screen.getByRole('heading', { name: 'EUR/USD' }));
  await screen.findByText('AUTH_DATA_RESPONSE');
  // The request and its response carry the same ID, so its last eight characters appear once on
  // each of the two entries.
  expect(screen.getAllByText('↔ e82c3301')).toHaveLength(2);
  fireEvent.press(screen.getByText('AUTH_DATA_RESPONSE'));
  expect(screen.getByText(/"authToken": "•••"/)).toBeOnTheScreen();
  expect(screen.queryByText(new RegExp(authToken))).toBeNull();
  await pressButton('Close');
  expect(screen.queryByText('AUTH_DATA_RESPONSE')).toBeNull();
});

test('hides messages on a full-screen chart after a few seconds', async () => {
  const { waitUntil, forward } = await openTicketChart();
  await pressButton('Cancel');
  await forward(500);
  fireEvent.press(await screen.findByText('Apple'));
  // The helper from `openTicketChart` expects a single web view and fails if there are several.
  // This one takes a position instead, where -1 means the view that comes last.
  const sendMessage = async (page: number, type: ChartMessage['type']) => {
    const views = await screen.findAllByTestId('web-view', includeHidden);
    await act(async () => {
      fireEvent(views.at(page)!, 'message', { nativeEvent: { data: JSON.stringify({ type }), url: chartPageUrl } });
    });
  };
  await sendMessage(-1, 'DATA_LOADED');
  await pressButton('Enlarge');
  await waitUntil(() => expect(screen.getByText(/prices for Share CFDs are delayed/)).toBeOnTheScreen());
  await sendMessage(-1, 'LAYOUT_LIMIT_EXCEED');
  expect(screen.getByText('You can create up to 5 layouts')).toBeOnTheScreen();
  // Longer than the 5 seconds for which each of the two messages is shown.
  await forward(5500);
  expect(screen.queryByText('You can create up to 5 layouts')).toBeNull();
  expect(screen.queryByText(/prices for Share CFDs are delayed/)).toBeNull();
  expect(screen.queryByRole('button', { name: /^Interval/ })).toBeNull();
  // The page asks to leave the full screen. The ticket is then back, which its interval button
  // proves.
  await sendMessage(-1, 'MINIMIZE_CHART_REQUEST');
  await screen.findByRole('button', { name: 'Interval 1D' });
});
