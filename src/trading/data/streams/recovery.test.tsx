/*
 * Tests that data on the screen catches up with changes that no live message delivered. The first
 * test interrupts the streams, changes the account meanwhile and compares the hooks with the
 * simulated server afterwards. The second opens a trade between loading the list and starting the
 * stream.
 */
import { render as renderTree } from '@testing-library/react-native';
import { OrderType } from '~/design-system';
import { connectOtherDevice } from '../../../../test/connectOtherDevice';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useAccountBalance, useLiveAccountValue } from '../account/accountUpdateStore';
import { useAccountUpdateV3 } from '../account/useAccountUpdateV3';
import { useCreateOrderMutation } from '../orders/useOrderMutations';
import { useFetchAllOpenPositions } from '../portfolio/useOpenPositions';
import { usePortfolioUpdate } from '../portfolio/usePortfolioUpdate';
import { useIsPriceConnectionLost } from '../prices/createConnectionMonitor';
import { usePriceQuery } from '../prices/usePriceQuery';
import { usePriceBid } from '../prices/usePrices';
import { usePriceStreamV3 } from '../prices/usePriceStreamV3';

const buy = {
  instrument: 'EURUSD',
  orderType: OrderType.Market,
  quantity: 0.1,
  direction: 'LONG',
  fillType: 'FOK',
  executionMode: 'MARKET',
} as const;

test('shows missed prices and trades within five seconds after an outage of the live updates ends', async () => {
  const { control, forward, getAccountByName, render, waitFor } = await setUpTradingDataTest();
  const { result } = render(() => {
    useAccountUpdateV3();
    usePortfolioUpdate(jest.fn(), { navigate: jest.fn() });
    usePriceStreamV3({ instruments: ['EURUSD'] });
    return {
      bid: usePriceBid('EURUSD'),
      balance: useAccountBalance(),
      marginUsed: useLiveAccountValue(({ margin }) => margin?.marginUsed),
      positions: useFetchAllOpenPositions().data,
      isLost: useIsPriceConnectionLost(),
      refetch: usePriceQuery(['EURUSD'], false).refetch,
      ...useCreateOrderMutation(['create-order', 'margin']),
    };
  });
  await waitFor(() => expect(result.current.bid).toBeGreaterThan(0));
  // Wait for the loaded positions, because the count taken next is the baseline for the final
  // comparison.
  await waitFor(() => expect(result.current.positions).not.toEqual([]));
  const { length: before } = result.current.positions;

  const streams = ['*/updates', '*/stream'].map((path) => `/api/gateway/${path}`);
  for (const path of streams) control.fault({ path, kind: 'cut', times: 3 });
  // Answering with 503 after the cuts makes reconnecting fail too, so the outage lasts until
  // `endFaults`.
  for (const path of streams) control.fault({ path, kind: 'status', status: 503, times: 100 });
  // The trade and the new balance both fall into the outage, so the streams can't report them as
  // they happen.
  await result.current.createOrder(buy);
  control.balance({ account: getAccountByName('Practice USD').id, balance: 12_345 });
  await forward(20_000);
  await waitFor(() => expect(result.current.isLost).toBe(true));

  control.endFaults();
  await forward(5000);
  // Take the expected margin from the server's own books instead of calculating it here.
  const books = control.books(getAccountByName('Practice USD').id) as {
    trades: unknown[];
    summary: { margin: { marginUsed: number } };
  };
  // Comparing one object requires all four values to be right in the same render.
  await waitFor(() => {
    const { balance, isLost, marginUsed, positions } = result.current;
    expect({ balance, isLost, marginUsed, count: positions.length }).toEqual({
      balance: 12_345,
      isLost: false,
      marginUsed: books.summary.margin.marginUsed,
      count: before + 1,
    });
  });
  // Fetch the current price separately, and expect the streamed bid to reach the same value.
  const { data: prices } = await result.current.refetch();
  await waitFor(() => expect(result.current.bid).toBe(prices?.[0]?.bids?.[0]?.price));
});

test('shows a trade that was opened after the list was loaded but before live updates started', async () => {
  const data = await setUpTradingDataTest();
  const { forward, waitFor, Wrapper } = data;
  let count = 0;
  const List = () => {
    count = useFetchAllOpenPositions().data.length;
    return null;
  };
  // The stream has its own component so that it can start later while `List` stays mounted with
  // its loaded rows.
  const Stream = () => {
    usePortfolioUpdate(jest.fn(), { navigate: jest.fn() });
    return null;
  };
  const renderScreen = (isStreamOpen: boolean) => (
    <Wrapper>
      <List />
      {isStreamOpen && <Stream />}
    </Wrapper>
  );
  const { rerender } = renderTree(renderScreen(false));
  await waitFor(() => expect(count).toBeGreaterThan(0));
  const before = count;
  // Another device sends the order, so no mutation hook in this tree is involved.
  await (await connectOtherDevice(data, 'Practice USD')).send('POST', 'orders', buy);
  // Only the stream is added here, so the extra row must result from starting it.
  rerender(renderScreen(true));
  await waitFor(async () => {
    // Each attempt moves the clock on by 50 ms, so that pending timers can run between checks.
    await forward(50);
    expect(count).toBe(before + 1);
  });
});
