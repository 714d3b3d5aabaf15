import { renderHook } from '@testing-library/react-native';
import { OrderType, Side } from '~/design-system';
import { ThemeAndLocaleProvider } from '../../../../test/ThemeAndLocaleProvider';
import { useLocalTicketValidation } from './useLocalTicketValidation';
import { useVolumeValidation } from './useVolumeValidation';

const ticket = {
  symbol: 'EURUSD',
  type: OrderType.Market,
  side: Side.Buy,
  bid: 1.1,
  offer: 1.1002,
  numberOfUnits: 10_000,
  conversionRate: 1,
  pipsMultiplier: 0.0001,
  digits: 5,
  accountBalance: 1000,
  takeProfitField: 'PRICE',
  stopLossField: 'PRICE',
} as const;

// Expected values: pips, price, price error, amount, percentage of the balance.
test.each([
  ['entered as a price', { takeProfitValue: 1.105 }, [50, 1.105, null, 50, 5]],
  ['within the spread', { takeProfitValue: 1.1001 }, [1, 1.1001, 'TOO_LOW_TAKE_PROFIT_PRICE', 1, 0.1]],
  [
    'entered in pips for a sell order',
    { side: Side.Sell, takeProfitField: 'PIPS', takeProfitValue: 20 },
    [20, 1.0982, null, 20, 2],
  ],
  ['for a limit order', { type: OrderType.Limit, price: 1.09, takeProfitValue: 1.095 }, [50, 1.095, null, 50, 5]],
  ['without an account balance', { takeProfitValue: 1.105, accountBalance: 0 }, [50, 1.105, null, 50, null]],
  ['not entered', {}, [null, null, null, null, null]],
  ['without a market price', { bid: 0 }, undefined],
] as const)('validates the take profit of a new order (%s)', (_name, change, expected) => {
  const levels = renderHook(() => useLocalTicketValidation({ ...ticket, ...change })).result.current?.ticket;
  expect(
    levels && [
      levels.takeProfitPipsField.value,
      levels.takeProfitPriceField.value,
      levels.takeProfitPriceField.errorMessage,
      levels.takeProfitProfitField.value,
      levels.takeProfitBalanceField.value,
    ],
  ).toEqual(expected);
});

test.each([
  ['150', 1, 'The volume must be between 1 and 100 share CFDs.'],
  ['0', 1, 'The volume must be between 1 and 100 share CFDs.'],
  ['50', 1, "Your exposure to this instrument can't exceed 40 share CFDs."],
  ['150', 0, "Your exposure to this instrument can't exceed 40 share CFDs."],
])('explains why an order volume of %s is rejected if the minimum is %d', (amount, min, volumeValidationMessage) => {
  const validatedTicket = {
    instrument: { symbol: 'AAPL_CFD.US' },
    orderQuantityField: { errorMessage: 'INVALID_VOLUME', allowedRange: { min, max: 100 }, allowedValue: 40 },
    pendingOrderPriceField: { errorMessage: 'TOO_LOW_LIMIT_ORDER_PRICE', allowedValue: 222.5 },
  } as const;
  const { result } = renderHook(() => useVolumeValidation(validatedTicket, amount), {
    wrapper: ThemeAndLocaleProvider,
  });
  expect(result.current).toEqual({
    volumeValidationMessage,
    priceValidationMessage: 'The price must be 222.5 or higher.',
  });
});
