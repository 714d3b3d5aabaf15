import { OrderType, Side } from '~/design-system';
import { buildOrderRequest, type OrderAction, type OrderBody, type OrderForm } from './buildOrderRequest';

const form: OrderForm = {
  instrument: 'EURUSD',
  orderType: OrderType.Limit,
  side: Side.Sell,
  quantity: '0.5',
  price: '1.0856200001',
  displayPrecision: 5,
  fillTypes: ['IOC', 'FOK'],
};
const now = Date.UTC(2025, 0, 6, 12, 0, 0, 700);

test.each<[string, OrderAction, Partial<OrderForm>, OrderBody]>([
  [
    'a market order carries neither price nor expiry',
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
    'a pending order rests for a week, counted from the whole second',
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
    'a changed order keeps its end when nobody chose another',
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
    'a changed order without an end names none',
    'Modify',
    { expiryTime: 1736700000000, expiry: 'NoExpiry' },
    { instrument: 'EURUSD', orderType: OrderType.Limit, direction: 'SHORT', price: 1.08562 },
  ],
  [
    'a level that is gone from a trade is 0',
    'Modify',
    { orderType: OrderType.Market, takeProfit: 1.08 },
    { takeProfit: 1.08, stopLoss: 0, instrument: 'EURUSD' },
  ],
  [
    'a cancelled order is named',
    'Cancel',
    {},
    { instrument: 'EURUSD', orderType: OrderType.Limit, direction: 'SHORT' },
  ],
  [
    'a share CFD without fill types closes at once or in part',
    'Close',
    { instrument: 'AAPL_CFD.US', fillTypes: [] },
    { quantity: 0.5, instrument: 'AAPL_CFD.US', direction: 'SHORT', fillType: 'IOC' },
  ],
])('%s', (_name, action, changes, expected) => {
  expect(buildOrderRequest(action, { ...form, ...changes }, { experience: 'MARGIN', now })).toStrictEqual(expected);
});

test('every spot order is for the exchange', () => {
  const modes = [OrderType.Market, OrderType.Limit].map(
    (orderType) => buildOrderRequest('New', { ...form, orderType }, { experience: 'SPOT', now }).executionMode,
  );
  expect(modes).toEqual(['EXCHANGE', 'EXCHANGE']);
});
