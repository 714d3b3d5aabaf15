/*
 * Renders the spot order hook with a stored price and the locale provider, then checks the
 * messages a user would see. One quote is stored before the cases run and removed afterwards. Each
 * case edits either the coin quantity or the cash amount and leaves the hook to derive the other.
 */
import { renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { AppConfig } from '~/app-shell/trading-config';
import { OrderType, Side } from '~/design-system';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { LocaleProvider } from '../locale/LocaleProvider';
import { priceStore$, storePrices } from '../prices/priceStore';
import { useSpotOrderCalculation } from './useSpotOrderCalculation';

/**
 * The minimum of 0.002 coins is worth 0.002 * 39,000 = 78 GBP, the boundary that the first two
 * cases test.
 */
const instrument = {
  id: 'BTCUSD',
  displayPrecision: 2,
  minTradeSize: 0.002,
  maxTradeSize: 10,
  maxPositionSize: 10,
} as InstrumentDetails;

const wrapper = ({ children }: { children: ReactNode }) => (
  <AppConfig {...({} as AppConfig)}>
    <LocaleProvider>{children}</LocaleProvider>
  </AppConfig>
);

beforeAll(() => {
  // Bid and offer are equal, so buys and sales both use 50,000 * 0.78 = 39,000 GBP per coin.
  const best = [{ price: 50_000 }];
  storePrices([{ instrument: 'BTCUSD', bids: best, offers: best, homeConversion: { bid: 0.78, offer: 0.78 } }]);
});
afterAll(() => priceStore$.clear());

// The account has 1,000 GBP and half a coin. A coin costs 39,000 GBP, and the fee of 10 USD is 7.80 GBP.
test.each([
  ['cash for exactly the minimum quantity', /^$/, Side.Buy, OrderType.Market, 'CURRENCY', 78],
  ['a penny less than the minimum quantity costs', /0\.002.* 10/, Side.Buy, OrderType.Market, 'CURRENCY', 77.99],
  ['all the cash except the fee', /^$/, Side.Buy, OrderType.Limit, 'CURRENCY', 992.2],
  ['a limit order that costs more than the available cash', /3,907\.80 GBP/, Side.Buy, OrderType.Limit, 'UNIT', 0.1],
  ['a market order, whose cost is not compared with the available cash', /^$/, Side.Buy, OrderType.Market, 'UNIT', 0.1],
  ['a sale of more coins than the account holds', /0\.5 Bitcoin/, Side.Sell, OrderType.Limit, 'UNIT', 0.6],
] as const)(
  'if the user enters %s, the error message of a crypto order matches %p',
  (_name, message, side, orderType, field, value) => {
    // The fee is in USD while the balance is in GBP, so available cash is 1,000 - 7.80 = 992.20
    // GBP. Buying 0.1 coins costs 3,900 + 7.80 = 3,907.80 GBP.
    const limits = { spotBalance: 1000, spotPosition: 0.5, estimatedFee: 10 };
    const reciprocator = { field, value, ...limits, instrumentDisplayName: 'Bitcoin', homeCurrency: 'GBP' };
    // Without a price, the hook has to fall back to the stored quote.
    const price = orderType === OrderType.Limit ? 50_000 : undefined;
    const { result } = renderHook(() => useSpotOrderCalculation({ side, orderType, price, instrument, reciprocator }), {
      wrapper,
    });
    // Joining both messages means that `^$` passes only if neither field has an error.
    expect(result.current.volumeValidationMessage + result.current.amountValidationMessage).toMatch(message);
  },
);
