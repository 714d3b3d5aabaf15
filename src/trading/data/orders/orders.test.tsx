/*
 * Sends orders through the mutation hooks and runOrder to a simulated server whose faults can
 * refuse, delay or lose a request. The tests then compare the reported outcome with the requests
 * that the server recorded and with the portfolio on the client. Time is moved by hand to reach
 * timeouts and retries. The list of blocked accounts in runOrder lives at module level and
 * outlasts a rendered component, so tests with an unknown outcome wait for the block to end before
 * they finish.
 */
import { onlineManager } from '@tanstack/react-query';
import { useState } from 'react';
import { OrderType } from '~/design-system';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { type Fault } from '~sandbox';
import { useAccount } from '../account/AccountProvider';
import { useRefetchPortfolio } from '../portfolio/useRefetchPortfolio';
import { useFetchAllOpenPositions } from '../portfolio/useOpenPositions';
import { useOrderData } from '../portfolio/usePortfolioOrders';
import { useOrderClosedTransactionsQuery } from '../portfolio/transactions';
import { type LatencyData } from '../tracking/latency';
import { useOrderLatencyTracker } from '../tracking/useLatencyTracker';
import { type OrderBody } from './buildOrderRequest';
import { type ExecutionResult, NotSentError } from './ExecutionResult';
import { isOrderOutcomePending, type OrderOutcome, runOrder, useIsOrderOutcomePending } from './runOrder';
import {
  useCancelOrderMutation,
  useCloseTradeMutation,
  useCreateOrderMutation,
  useModifyTradeMutation,
} from './useOrderMutations';

const buy: OrderBody = {
  instrument: 'EURUSD',
  orderType: OrderType.Market,
  quantity: 0.1,
  direction: 'LONG',
  fillType: 'FOK',
  executionMode: 'MARKET',
};
const orders = '/api/gateway/*/orders';

/**
 * Renders one component that can send orders and exposes its state. useMore runs inside that
 * component, so a test can mount further hooks next to the order, and must follow the rules of
 * hooks.
 */
async function renderTicket(options?: Parameters<typeof setUpTradingDataTest>[0], useMore = () => {}) {
  const data = await setUpTradingDataTest(options);
  const { result } = data.render(() => {
    const refetchPortfolio = useRefetchPortfolio();
    const tracker = useOrderLatencyTracker();
    const account = useAccount();
    const { createOrder } = useCreateOrderMutation(['create-order', 'margin']);
    const positions = useFetchAllOpenPositions();
    useMore();
    // Until the account has loaded, both values are empty and runOrder refuses to send.
    const { id = '', server = '' } = account;
    // Only the order ID comes from the reply. The remaining fields are fixed values that satisfy
    // the type.
    const latency = ({ id: orderId }: ExecutionResult): LatencyData => ({
      event: 'SubmittedOrder',
      instrument: buy.instrument,
      size: 0.1,
      type: OrderType.Market,
      orderId,
      vwap: '',
      requestedPrice: 0,
      engineAfterPreflightDuration: 0,
    });
    const send = (body: OrderBody) =>
      runOrder({
        account: { id, server },
        // Wrapped in a function so that runOrder can refuse a blocked account before any request
        // is made.
        send: () => createOrder(body),
        refetchPortfolio,
        tracker,
        getLatencyData: latency,
      });
    return { account, createOrder, positions, send, isBlocked: useIsOrderOutcomePending(account) };
  });
  // Wait for the trades to be listed, so that counts taken before an order start from a loaded
  // portfolio.
  await data.waitFor(() => expect(result.current.positions.data).not.toEqual([]));
  // Counts only POST requests, because other methods on this path don't place an order.
  const sentOrders = () => data.control.calls(orders).filter(({ method }) => method === 'POST');
  return { ...data, result, sentOrders };
}

test('reports an executed order as successful even if marketing attribution fails', async () => {
  const { control, result, attributionEvents, sentOrders, waitFor } = await renderTicket();
  // Makes attribution throw after the server has executed the order. If this error reached the
  // caller, the user might place the same order again.
  jest.spyOn(attributionEvents, 'push').mockImplementation(() => {
    throw new Error('The host is unavailable');
  });
  const outcome = await result.current.send(buy);
  expect(outcome).toMatchObject({ kind: 'done', reply: { id: expect.any(String) } });
  expect(sentOrders()).toHaveLength(1);
  // runOrder doesn't wait for the latency report, so the request may arrive after the outcome. Its
  // order ID must be the one from the reply.
  await waitFor(() =>
    expect(control.calls('/api/gateway/*/tracking/latency')).toMatchObject([
      { body: { event: 'SubmittedOrder', orderId: (outcome as { reply: ExecutionResult }).reply.id, platform: 'ios' } },
    ]),
  );
});

// Each row holds a description, the fault, changes to the order and the expected outcome. The
// first fault delays by 0 ms, so the refusal comes from the simulated server itself, because of
// the quantity of 50. Status 500 alone decides nothing: MARKET_CLOSED is a known, conclusive code
// and means refused, whereas SERVER_ERROR is known but inconclusive and stays unknown.
test.each<[string, Partial<Fault>, Partial<OrderBody>, OrderOutcome]>([
  [
    'refuses it because of insufficient funds',
    { times: 1, kind: 'slow', ms: 0 },
    { quantity: 50 },
    { kind: 'refused', code: 'NO_MONEY' },
  ],
  ['responds with an HTML page', { kind: 'status', status: 200, body: '<html>' }, {}, { kind: 'unknown' }],
  ['responds without an ID', { kind: 'status', status: 200, body: {} }, {}, { kind: 'unknown' }],
  ['fails with status 502', { kind: 'status', status: 502 }, {}, { kind: 'unknown' }],
  [
    'fails with an unknown error code',
    { kind: 'status', status: 500, body: { message: 'INTERNAL_SERVER_ERROR' } },
    {},
    { kind: 'unknown' },
  ],
  [
    'refuses it with status 500',
    { kind: 'status', status: 500, body: { message: 'MARKET_CLOSED' } },
    {},
    { kind: 'refused', code: 'MARKET_CLOSED' },
  ],
  ['executes it, but the connection is lost', { kind: 'lose' }, {}, { kind: 'unknown' }],
  ...['INTERNAL_ERROR', 'DEADLINE_EXCEEDED', 'UNKNOWN', 'SERVER_ERROR'].map(
    (message): [string, Partial<Fault>, Partial<OrderBody>, OrderOutcome] => [
      `executes the order and responds with ${message}`,
      { kind: 'lose', status: 500, body: { message } },
      {},
      { kind: 'unknown' },
    ],
  ),
])(
  'returns whether an order was refused or its outcome is unknown if the server %s',
  async (_name, fault, changes, expected) => {
    const { control, result, attributionEvents, sentOrders, waitFor } = await renderTicket();
    control.fault({ path: orders, method: 'POST', ...fault } as Fault);
    // Copied, because comparing the live array with itself would pass even if an event had been
    // added.
    const before = [...attributionEvents];
    await expect(result.current.send({ ...buy, ...changes })).resolves.toEqual(expected);
    // Orders that may not have been executed must not be reported to attribution.
    expect(attributionEvents).toEqual(before);
    // An order must not be retried automatically, since the first attempt may have been executed.
    expect(sentOrders()).toHaveLength(1);
    // Passes at once for refused orders. After an unknown outcome, it waits until the reload has
    // lifted the block.
    await waitFor(() => expect(isOrderOutcomePending(result.current.account)).toBe(false));
  },
);

test('after an order with an unknown outcome, blocks further orders until the portfolio has been reloaded', async () => {
  const { control, forward, result, sentOrders, waitFor } = await renderTicket();
  const before = result.current.positions.data.length;
  // The server executes this order, but its response never arrives.
  control.fault({ path: orders, method: 'POST', kind: 'lose' });
  // Failing requests for the trades keep the account blocked long enough to observe it.
  control.fault({ path: '/api/gateway/*/trades', kind: 'status', status: 404, times: 2 });
  await expect(result.current.send(buy)).resolves.toEqual({ kind: 'unknown' });
  await waitFor(() => expect(result.current.isBlocked).toBe(true));
  // Refused by runOrder itself, before sending, which is why there is no error code and only one
  // recorded POST at the end.
  await expect(result.current.send(buy)).resolves.toEqual({ kind: 'refused' });

  // The first retry delay is 1000 ms before jitter, so time has to move before the portfolio is
  // requested again.
  await forward(1000);
  await waitFor(() => expect(isOrderOutcomePending(result.current.account)).toBe(false));
  // The reload reveals that the lost order was in fact executed.
  await waitFor(() => expect(result.current.positions.data).toHaveLength(before + 1));
  expect(sentOrders()).toHaveLength(1);
});

// Depends on the cap for the retry delay. Without jitter, the delays are 1, 2, 4, 5 and then 5
// seconds again. If they kept doubling, retries would fall at 31 and 63 seconds, so an outage
// ending after 50 seconds would block the account for another 13.
test('accepts new orders within five seconds after the end of a long server outage', async () => {
  const { control, forward, result, waitFor } = await renderTicket();
  control.fault({ path: orders, method: 'POST', kind: 'lose' });
  control.fault({ path: '/api/gateway/*/trades', kind: 'status', status: 503, times: 1000 });
  await expect(result.current.send(buy)).resolves.toEqual({ kind: 'unknown' });
  await forward(50_000, 1000);
  expect(isOrderOutcomePending(result.current.account)).toBe(true);
  control.endFaults();
  await forward(5000);
  await waitFor(() => expect(isOrderOutcomePending(result.current.account)).toBe(false));
});

test('after an order with an unknown outcome, accepts new orders even if the order history cannot be loaded', async () => {
  // These queries are mounted while the order is sent, so they can take part in the reload. Their
  // failure must not make refetchPortfolio reject, or the account would stay blocked.
  const { control, result, waitFor } = await renderTicket({}, function useHistoryAndOrder() {
    useOrderClosedTransactionsQuery('1');
    useOrderData('gone');
  });
  control.fault({ path: orders, method: 'POST', kind: 'lose' });
  control.fault({ path: '/api/gateway/*/transactions', kind: 'status', status: 400, times: 100 });
  await expect(result.current.send(buy)).resolves.toEqual({ kind: 'unknown' });
  await waitFor(() => expect(isOrderOutcomePending(result.current.account)).toBe(false));
});

test('adds a new trade to the list of open trades even if the live updates do not report it', async () => {
  const { forward, result, waitFor } = await renderTicket();
  const before = result.current.positions.data.length;
  // After a successful order, runOrder starts no reload, so the new trade has to reach the list by
  // another route.
  await result.current.send(buy);
  await forward(100);
  await waitFor(() => expect(result.current.positions.data).toHaveLength(before + 1));
});

test.each([
  ['arrives too late because the device was asleep', (sleep: () => Promise<void>) => sleep()],
  ['cannot be loaded', () => Promise.reject(new Error('Credentials not available!'))],
])('does not send an order if its access token %s', async (_, getToken) => {
  // Starts without a delay, because the account must load before the order can be tested.
  let delay = () => Promise.resolve();
  const data = await setUpTradingDataTest({
    getAccessToken: async () => {
      await delay();
      // Reads data, which is only assigned once the setup has finished, so the token must not be
      // requested earlier.
      return data.control.token().accessToken;
    },
  });
  const { result } = data.render(() => ({ ...useCreateOrderMutation(['create-order']), account: useAccount() }));
  await data.waitFor(() => expect(result.current.account.id).toBeDefined());
  // From here on, the token fails or takes 60 seconds, well beyond the limit of 10 seconds in
  // getTokenWithTimeout.
  delay = () => getToken(() => data.forward(60_000, 60_000));
  await expect(result.current.createOrder(buy)).rejects.toBeInstanceOf(NotSentError);
  expect(data.control.calls(orders)).toEqual([]);
});

test('an order that the user confirms while offline is not sent later', async () => {
  const { control, forward, result, sentOrders } = await renderTicket();
  // By default, TanStack Query pauses mutations while offline and sends them after reconnecting.
  // An order must fail immediately instead, because the price may have moved by then.
  onlineManager.setOnline(false);
  control.fault({ path: orders, method: 'POST', kind: 'drop' });
  await expect(result.current.createOrder(buy)).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  // Also restores the global online state for later tests.
  onlineManager.setOnline(true);
  await forward(60_000, 2000);
  // The only request is the failed attempt, so reconnecting didn't send the order again.
  expect(sentOrders()).toHaveLength(1);
});

test('treats the outcome of an order as unknown after 30 seconds without a response', async () => {
  const { control, forward, result, sentOrders, waitFor } = await renderTicket();
  control.fault({ path: orders, method: 'POST', kind: 'hang' });
  const outcome = result.current.send(buy);
  // The request must be under way before time moves, or the 30 seconds would not be measured from
  // it.
  await waitFor(() => expect(sentOrders()).toHaveLength(1));
  await forward(29_500);
  // The race returns "waiting" only if the outcome is still unsettled after 29.5 seconds. The next
  // 500 ms complete the 30.
  await expect(Promise.race([outcome, Promise.resolve('waiting')])).resolves.toBe('waiting');
  await forward(500);
  await expect(outcome).resolves.toEqual({ kind: 'unknown' });
  await waitFor(() => expect(isOrderOutcomePending(result.current.account)).toBe(false));
});

test('reports that an order was cancelled even if its row has disappeared from the screen', async () => {
  const { control, getAccountByName, render, attributionEvents, waitFor } = await setUpTradingDataTest();
  const { pendingOrders } = control.books(getAccountByName('Practice USD').id) as { pendingOrders: { id: string }[] };
  const { id } = pendingOrders[0]!;
  const { result, unmount } = render(() => ({
    account: useAccount(),
    cancelWithId: useCancelOrderMutation(['cancel-pending-order-margin'], id),
    cancelWithoutId: useCancelOrderMutation(['cancel-pending-order-margin'], ''),
  }));
  await waitFor(() => expect(result.current.account.id).toBeDefined());
  const body = { instrument: 'EURUSD', orderType: OrderType.Limit, direction: 'LONG' } as const;
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  // Without an order ID, nothing can be sent, so the error must be a NotSentError.
  result.current.cancelWithoutId.cancelPendingOrder(body, { onError });
  result.current.cancelWithId.cancelPendingOrder(body, { onSuccess });
  // Unmounts before the response arrives. TanStack Query skips callbacks passed to mutate once the
  // component is gone, so onSuccess must be called in a way that doesn't depend on it.
  unmount();
  await waitFor(() => expect(onSuccess).toHaveBeenCalledWith(expect.objectContaining({ id })));
  expect(onError).toHaveBeenCalledWith(expect.any(NotSentError));
  // The added wildcard also matches paths that continue with an order ID. One call means that only
  // the cancellation with an ID was sent.
  expect(control.calls(`${orders}*`)).toHaveLength(1);
  expect(attributionEvents).toMatchObject([{ ...body, action: 'Cancel', units: null, assetType: null }]);
});

test('shows the new take profit after a trade is modified', async () => {
  const { render, result, waitFor } = await renderTicket();
  await result.current.send(buy);
  const tradeList = render(() => {
    const positions = useFetchAllOpenPositions();
    const [trade] = positions.data;
    return { trade, ...useModifyTradeMutation(['modify-trade', 'margin'], trade?.id) };
  }).result;
  // Called straight after rendering, before this component has an account, so it must reject.
  await expect(tradeList.current.modifyTrade({ instrument: 'EURUSD' })).rejects.toThrow('No account is selected');
  await waitFor(() => expect(tradeList.current.trade).toBeDefined());
  // A stop loss of 0 means that the trade has none.
  await tradeList.current.modifyTrade({ instrument: 'EURUSD', takeProfit: 1.5, stopLoss: 0 });
  await waitFor(() => expect(tradeList.current.trade).toMatchObject({ takeProfit: 1.5 }));
});

test('removes a closed trade from the list even if another trade is selected before the response arrives', async () => {
  const { control, render, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    // Selecting another row changes the ID passed to the mutation hook while a request is still
    // running.
    const [row, selectRow] = useState(0);
    const { data } = useFetchAllOpenPositions();
    return { data, selectRow, ...useCloseTradeMutation(['close-trade', 'margin'], data[row]?.id) };
  });
  await waitFor(() => expect(result.current.data.length).toBeGreaterThan(1));
  const [first, second] = result.current.data;
  const ids = () => result.current.data.map(({ id }) => id);

  // Holds the response back until the clock is moved, which leaves time to select the other trade.
  control.fault({ path: '/api/gateway/*/trades/*', method: 'DELETE', kind: 'slow', ms: 1 });
  const closing = result.current.closeTrade({ instrument: first!.instrument, quantity: first!.quantity });
  result.current.selectRow(1);
  await waitFor(() => expect(control.calls('/api/gateway/*/trades/*')).toHaveLength(1));
  await control.clock({ forward: 1 });
  await closing;
  // The trade to remove is the one that was selected when closing began. Using the latest ID would
  // remove the second trade instead.
  await waitFor(() => expect(ids()).not.toContain(first!.id));
  expect(ids()).toContain(second!.id);
});
