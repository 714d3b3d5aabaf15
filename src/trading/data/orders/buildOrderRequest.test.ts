/*
 * Compares the bodies that buildOrderRequest returns for placing, modifying, cancelling and
 * closing with exact expectations. Each table case overlays a few changes on one shared form and
 * uses a margin account and a fixed time. The comparison is strict, so a key that is present but
 * undefined fails a case just as a wrong value does. Spot accounts differ in their execution mode,
 * which has its own test.
 */
import { OrderType, Side } from '~/design-system';
import { buildOrderRequest, type OrderAction, type OrderBody, type OrderForm } from './buildOrderRequest';

/**
 * Numbers are given as strings, as a form may hold them, and must come out as numbers. With five
 * decimals, the price 1.0856200001 becomes 1.08562. IOC comes first, so a market order gets it
 * instead of the default FOK.
 */
const form: OrderForm = {
  instrument: 'EURUSD',
  orderType: OrderType.Limit,
  side: Side.Sell,
  quantity: '0.5',
  price: '1.0856200001',
  displayPrecision: 5,
  fillTypes: ['IOC', 'FOK'],
};
/**
 * The extra 700 ms make rounding visible: one week later is 1736769600700, but the expected expiry
 * is 1736769600000.
 */
const now = Date.UTC(2025, 0, 6, 12, 0, 0, 700);

test.each<[string, OrderAction, Partial<OrderForm>, OrderBody]>([
  [
    'a market order, without a price and expiry',
    'New',
    { orderType: OrderType.Market, side: Side.Buy, expiry: 'OneWeek' },
    {
      instrument: 'EURUSD',
      orderType: OrderType.Market,
      quantity: 0.5,
      direction: 'LONG',
      fillType: 'IOC',
      executionMode: 'MARKET',
    },
  ],
  [
    'a pending order that expires after a week, rounded down to the second',
    'New',
    { expiry: 'OneWeek', takeProfit: '', stopLoss: 1.09 },
    {
      instrument: 'EURUSD',
      orderType: OrderType.Limit,
      quantity: 0.5,
      direction: 'SHORT',
      fillType: 'RETURN',
      stopLoss: 1.09,
      price: 1.08562,
      expiryTime: 1736769600000,
    },
  ],
  [
    'a modified order, with its previous expiry unless a new one is selected',
    'Modify',
    { expiryTime: 1736700000000, takeProfit: 1.08 },
    {
      instrument: 'EURUSD',
      orderType: OrderType.Limit,
      direction: 'SHORT',
      price: 1.08562,
      takeProfit: 1.08,
      expiryTime: 1736700000000,
    },
  ],
  [
    'a modified order whose expiry the user has removed',
    'Modify',
    { expiryTime: 1736700000000, expiry: 'NoExpiry' },
    { instrument: 'EURUSD', orderType: OrderType.Limit, direction: 'SHORT', price: 1.08562 },
  ],
  [
    'a modified trade, with 0 for a stop loss that the user has removed',
    'Modify',
    { orderType: OrderType.Market, takeProfit: 1.08 },
    { takeProfit: 1.08, stopLoss: 0, instrument: 'EURUSD' },
  ],
  [
    'cancelling an order, with only the instrument, type and direction',
    'Cancel',
    {},
    { instrument: 'EURUSD', orderType: OrderType.Limit, direction: 'SHORT' },
  ],
  [
    'closing a share CFD without fill types, with IOC by default',
    'Close',
    { instrument: 'AAPL_CFD.US', fillTypes: [] },
    { quantity: 0.5, instrument: 'AAPL_CFD.US', direction: 'SHORT', fillType: 'IOC' },
  ],
])('includes only the applicable fields in the request for %s', (_name, action, changes, expected) => {
  expect(buildOrderRequest(action, { ...form, ...changes }, { experience: 'MARGIN', now })).toStrictEqual(expected);
});

test('uses the execution mode EXCHANGE for all spot orders', () => {
  // On a margin account, the market order would get MARKET and the limit order no execution mode.
  const modes = [OrderType.Market, OrderType.Limit].map(
    (orderType) => buildOrderRequest('New', { ...form, orderType }, { experience: 'SPOT', now }).executionMode,
  );
  expect(modes).toEqual(['EXCHANGE', 'EXCHANGE']);
});
