import { act, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { QuantityUnit } from '~/design-system';
import { setUpTradingDataTest } from '../../../../test/setUpTradingDataTest';
import { useAccount } from '../../data/account/AccountProvider';
import { LocaleProvider } from '../../data/locale/LocaleProvider';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$, storePrices } from '../../data/prices/priceStore';
import { LiveVintageTradeSummary } from './LiveVintageTradeSummary';
import { TradeSummary, type TradeSummaryProps } from './TradeSummary';

const trade: TradeSummaryProps = {
  symbol: 'EURGBP',
  instrumentName: 'EUR/GBP',
  direction: 'LONG',
  quantity: { type: QuantityUnit.Lots, value: 0.1 },
  openPrice: 0.85,
  precision: 5,
  pipLocation: -4,
  contractSize: 100_000,
  profitCurrency: 'GBP',
  stopLossPrice: 0.84,
  takeProfitPrice: 0,
  swap: -0.5,
  testID: 'card',
};

const price = { instrument: 'EURGBP', timestamp: 1, bids: [{ price: 0.851 }], offers: [{ price: 0.8512 }] };
const homeConversion = { bid: 1, offer: 1, bidGain: 1.2, bidLoss: 1.3, offerGain: 1.4, offerLoss: 1.5 };
const convertedPrice = { ...price, homeConversion };

async function renderCard(card: ReactElement, market: InstrumentPrice | undefined) {
  const { Wrapper } = await setUpTradingDataTest();
  priceStore$.clear();
  render(
    <Wrapper>
      <LocaleProvider>{card}</LocaleProvider>
    </Wrapper>,
  );
  await screen.findByTestId('card');
  act(() => storePrices(market ? [market] : []));
}

const Card = (props: TradeSummaryProps) => useAccount().currency && <TradeSummary {...props} />;

test.each<[string, Partial<TradeSummaryProps>, InstrumentPrice | undefined, string[]]>([
  [
    'a long trade, valued at the bid price',
    {},
    convertedPrice,
    ['0.85100', '110.0 PIPS', '+12.00 USD', '+0.12 %', 'SWAP: -0.5 USD'],
  ],
  [
    'a short trade, valued at the offer price',
    { direction: 'SHORT' },
    convertedPrice,
    ['0.85120', '112.0 PIPS', '-18.00 USD'],
  ],
  ['a trade whose profit cannot be converted, with only the percentage', {}, price, ['- USD', '+0.12 %']],
  ['a trade whose profit is already in the account currency', { profitCurrency: 'USD' }, price, ['+10.00 USD']],
  [
    'a trade whose instrument is no longer listed, with only the profit percentage',
    { isUnlisted: true },
    convertedPrice,
    ['- USD', '+0.12 %'],
  ],
  ['a trade without a market price, with dashes for the profit', {}, undefined, ['- USD', '- %']],
  [
    'an order, with its distances from the market price and the stop loss',
    { isOrderTicket: true },
    convertedPrice,
    ['0.85120', '12.0 Pips', '100.0 PIPS'],
  ],
  ['a trade inside an order form', { isOrderTicket: true, hideInstrumentHeader: true }, convertedPrice, ['+12.00 USD']],
])('shows live values, such as the profit, on the summary card for %s', async (_title, props, market, texts) => {
  await renderCard(<Card {...trade} {...props} />, market);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('the older trade card shows only the profit percentage if the instrument is no longer listed', async () => {
  const { symbol: instrument, direction, openPrice } = trade;
  const openTrade = { id: '7', instrument, direction, price: openPrice!, quantity: 0.1, creationTime: 0 };
  await renderCard(<LiveVintageTradeSummary trade={openTrade} testID="card" />, convertedPrice);
  expect(screen.getByTestId('card')).toHaveTextContent(/0\.1 Lots-.*0\.85100-.*\+0\.12 ?%/);
});
