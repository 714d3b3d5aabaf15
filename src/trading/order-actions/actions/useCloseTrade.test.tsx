/*
 * Checks that the quantity sent by `useCloseTrade` is the smaller of the confirmed one and the
 * trade's latest one. The confirmation opens at 0.05, the quantity then changes, and only
 * afterwards does the test confirm and inspect the request.
 */
import { act } from '@testing-library/react-native';
import { Side } from '~/design-system';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useAccount } from '../../data/account/AccountProvider';
import { type OrderConfirmationParams } from './OrderConfirmationParams';
import { useCloseTrade } from './useCloseTrade';

// Grown: min(0.05, 0.2) = 0.05. Shrunk: min(0.05, 0.02) = 0.02.
test.each([
  ['grown', 0.2, 0.05],
  ['shrunk', 0.02, 0.02],
])(
  'does not close more of a trade than the user confirmed if the trade has %s since the confirmation opened',
  async (_, newQuantity, closedQuantity) => {
    const { control, getAccountByName, render, waitFor } = await setUpTradingDataTest();
    const { trades } = control.books(getAccountByName('Practice USD').id) as {
      trades: { id: string; instrument: string }[];
    };
    const { id: tradeId, instrument: symbol } = trades.find(({ instrument }) => instrument === 'EURUSD')!;
    // Read again by the render callback, so a reassignment reaches the hook on the next
    // `rerender`.
    let quantity = 0.05;
    let confirmation: OrderConfirmationParams | undefined;
    const { result, rerender } = render(() => ({
      account: useAccount(),
      ...useCloseTrade({
        tradeId,
        quantity,
        side: Side.Buy,
        symbol,
        fillType: 'FOK',
        onDisplayTradeCloseConfirmationModal: (opened) => {
          confirmation = opened;
        },
        onDisplayOrderErrorModal: ({ message }) => {
          throw new Error(message);
        },
      }),
    }));
    // The request uses the account from the render that opens the confirmation, so its server must
    // be known first.
    await waitFor(() => expect(result.current.account.server).toBeDefined());
    result.current.displayCloseTradeConfirmationModal();
    quantity = newQuantity;
    rerender(undefined);
    await act(async () => confirmation?.onConfirmButtonPress(() => undefined));
    // Keeps the bodies of DELETE calls only. Comparing with a one-element array also proves that
    // just one was sent.
    const sent = () => control.calls('*/trades/*').flatMap(({ method, body }) => (method === 'DELETE' ? [body] : []));
    await waitFor(() =>
      expect(sent()).toEqual([expect.objectContaining({ direction: 'LONG', quantity: closedQuantity })]),
    );
  },
);
