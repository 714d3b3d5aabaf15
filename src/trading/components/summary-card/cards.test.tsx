/*
 * Renders each kind of summary card on its own and compares its visible texts with a table. A row
 * holds a title, the card, the texts that must appear and the patterns that must not. The fixtures
 * at the top build on each other through spreads, and the rows override what matters to them. A
 * change to a fixture therefore affects several rows.
 */
import { render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { type ReactTestRendererJSON } from 'react-test-renderer';
import { AppConfig } from '~/app-shell/trading-config';
import { OrderStatus, OrderType, QuantityUnit, ReasonForClosing, Side, TradeLabelType } from '~/design-system';
import { LocaleProvider } from '../../data/locale/LocaleProvider';
import { ActivitySummary, LegacyActivitySummary } from '../activity-summary/ActivitySummary';
import { ClosedTradeSummary } from '../closed-trade-summary/ClosedTradeSummary';
import { LegacyClosedTradeSummary } from '../closed-trade-summary/LegacyClosedTradeSummary';
import { HistoryCryptoOrderSummary } from '../order-summary/HistoryCryptoOrderSummary';
import { HistoryOrderSummary } from '../order-summary/HistoryOrderSummary';
import { OrderSummary } from '../order-summary/OrderSummary';
import { PendingCryptoOrderSummary } from '../order-summary/PendingCryptoOrderSummary';
import { PositionSummary } from '../position-summary/PositionSummary';
import { VintageTradeSummary } from '../trade-summary/VintageTradeSummary';

type Node = ReactTestRendererJSON | string | null;
/**
 * Collects texts in display order. The strings inside a Text element are joined, including those
 * of nested Text elements, because users see them as one text: a nested "-4.0" followed by " Pips"
 * becomes "-4.0 Pips". Other elements pass on their children's texts separately. Empty strings are
 * dropped, but a Text element without content still adds one empty string.
 */
const getTexts = (node: Node | Node[]): string[] => {
  if (Array.isArray(node)) return node.flatMap(getTexts);
  if (node === null || typeof node === 'string') return node ? [node] : [];
  const texts = getTexts(node.children ?? []);
  return node.type === 'Text' ? [texts.join('')] : texts;
};

/** Renders a card and returns its visible strings. */
function renderTexts(card: ReactElement): string[] {
  // The cast satisfies the type of the required props without setting any, so the cards are tested
  // without app-specific configuration.
  render(
    <AppConfig {...({} as AppConfig)}>
      <LocaleProvider>{card}</LocaleProvider>
    </AppConfig>,
  );
  return getTexts(screen.toJSON());
}

const lots = (value: number) => ({ type: QuantityUnit.Lots, value });
/**
 * Months start at 0, so this is 4 March. The time is noon in the local time zone, not in UTC, and
 * the rows expect it as "12:00".
 */
const noon = new Date(2026, 2, 4, 12).getTime();
const order = { id: '7', instrumentName: 'EUR/USD', symbol: 'EURUSD', side: Side.Buy, quantity: lots(0.5) };
/**
 * The execution and expiry dates are set on purpose: the row for the market order checks that the
 * card hides them.
 */
const pastOrder = { ...order, status: OrderStatus.FILLED, price: 1.1, executionDate: noon, expiryDate: noon };
/**
 * The close price of 0 and the loss of 0.5 are deliberate edge cases. The deposit row expects the
 * loss as "-0.50".
 */
const transaction = { id: 9, instrumentName: 'Balance', closePrice: 0, profitLoss: -0.5, refID: 'R1' };
/**
 * Overrides the instrument name of the order, but keeps its ID, side and quantity in lots. The
 * cards are expected to show the crypto quantity with eight decimal places, as "0.25000000".
 */
const coins = { ...order, instrumentName: 'Bitcoin', cryptoQuantity: 0.25, cryptoSymbol: 'BTC', currency: 'USD' };
/**
 * The amounts agree with each other: 0.25 coins at 60,000 are 15,000 USD. There is no expiry date,
 * so that one row can add it and another can test the text for a missing date.
 */
const pendingCryptoOrder = {
  ...coins,
  orderType: OrderType.Limit,
  price: 60_000,
  precision: 2,
  currencyQuantity: 15_000,
  isButtonVisible: false,
  onOrderPress: () => undefined,
};
/**
 * The long side has a quantity of 0, so its "Buy" badge must not appear. The short quantity is
 * negative, and the card has to show it as "3 Lots".
 */
const shortPosition = { longQuantity: lots(0), longAverageOpenPrice: 0, longCurrentPrice: 0, shortQuantity: lots(-3) };

/* oxlint-disable react/jsx-key -- the rows of this table are rendered one at a time */
test.each<[string, ReactElement, string[], (string | RegExp)[]]>([
  [
    'a market order, without the execution time, expiry and a take profit of 0',
    <HistoryOrderSummary {...pastOrder} orderType={OrderType.Market} creationDate={noon} takeProfitPrice={0} />,
    [
      expect.stringMatching(/^Market order EUR\/USD 0.5\sLots$/i),
      '@ 1.10000',
      'Filled',
      'Created: Mar 04, 2026, 12:00',
    ],
    [/Execution/, /Expiry/, /Take Profit/],
  ],
  [
    'a limit order, with its fill price',
    <HistoryOrderSummary {...pastOrder} orderType={OrderType.Limit} executionPrice={1.2} precision={3} />,
    ['@ 1.200', 'Execution: Mar 04, 2026, 12:00'],
    [],
  ],
  [
    'a CFD order, with its distance in points, or a dash without a market price',
    <OrderSummary {...order} symbol="AAPL_CFD.US" orderType={OrderType.Stop} entryPrice={200} precision={2} isGSLO />,
    ['EUR/USD  0.5 Share CFDs', 'STOP @ 200.00', '-', 'Points away', 'Stop Loss: G -', 'Expiry: -'],
    ['Pips away'],
  ],
  [
    'a deposit, with its reference',
    <ActivitySummary {...transaction} transactionType={TradeLabelType.Deposit} takeProfit={0} />,
    ['Balance', '-0.50', 'Deposit', '#R1', 'Deal ID: 9'],
    [/Take Profit/],
  ],
  [
    'a fill from the GraphQL service, with splits and a take profit of 0',
    <LegacyActivitySummary
      {...transaction}
      labelType={TradeLabelType.Buy}
      reason={ReasonForClosing.Split}
      closePrice={1.2345}
      takeProfit={0}
    />,
    ['Split', 'Buy', '@1.23450', 'Take Profit: 0.00000'],
    ['#R1'],
  ],
  [
    'a closed trade, without trailing zeros in its prices, and with a dash for an unknown profit',
    <ClosedTradeSummary
      id="7"
      type={ReasonForClosing.StopLoss}
      instrument="EUR/USD"
      instrumentSymbol="EURUSD"
      side={TradeLabelType.Sell}
      quantity={{ type: QuantityUnit.Units, value: -2 }}
      price={1.1}
      pricePosition={1.2000004}
      precision={5}
      creationTime={noon}
    />,
    ['Stop Loss EUR/USD', '-', 'Sell', '2 Units @1.1', 'Open Price: 1.2', 'Ticket: 7'],
    [/Deal ID/],
  ],
  [
    'a closed trade from the GraphQL service, with five decimal places by default',
    <LegacyClosedTradeSummary
      {...order}
      dealId="8"
      instrumentSymbol="GOLDF_CFD.ETF"
      reasonForClosing={ReasonForClosing.TradeClosed}
      profitLoss={-12.5}
      openPrice={1.2}
      closePrice={1.1}
      closeDate={noon}
    />,
    ['-12.50', 'Buy', '0.5 ETF CFDs @1.10000', 'Open Price: 1.20000', 'Deal ID: 8', 'Mar 04, 2026, 12:00'],
    [],
  ],
  [
    'a position, with only its open side and an unsigned quantity',
    <PositionSummary
      {...shortPosition}
      instrumentName="EUR/USD"
      isMarketClosed={false}
      shortAverageOpenPrice={1.1}
      shortCurrentPrice={1.2}
      profitLossPips={-4}
    />,
    ['3 Lots', 'Sell', '@ 1.10000', '1.20000', '-4.0 Pips', 'Margin: -'],
    ['Buy'],
  ],
  [
    'a trade in the older design, with unsigned distances, and dashes for missing values',
    <VintageTradeSummary {...order} openPrice={1.1} profitLossPips={-4} profitLoss={-20} hideMargin />,
    ['-20.00', '4.0 Pips', '- %', 'Take Profit: -', 'Ticket 7'],
    [/Margin/],
  ],
  [
    'a crypto order, with a fee of 0, but without missing amounts',
    <HistoryCryptoOrderSummary {...pastOrder} {...coins} orderType={OrderType.Market} fee={0} isExpandable />,
    ['0.25000000 Bitcoin', 'Fee: 0.00 USD'],
    [/Filled Amount/],
  ],
  [
    'a pending crypto order, with its expiry date and time on two lines',
    <PendingCryptoOrderSummary {...pendingCryptoOrder} expiryDate={noon} />,
    ['Expires: Mar 04, 2026', '12:00'],
    [/No Expiry/],
  ],
  [
    'a pending crypto order without an expiry date, with the text "No Expiry"',
    <PendingCryptoOrderSummary {...pendingCryptoOrder} />,
    ['Limit @ 60,000.00', '0.25000000 BTC', '15,000.00 USD', 'Expires: No Expiry'],
    [],
  ],
])('shows the relevant details on the summary card for %s', (_title, card, expected, missing) => {
  // Each row renders a single card, so a text can't come from the card of another row.
  const texts = renderTexts(card);
  // The order of the texts doesn't matter, and a card may show more than the row lists. An
  // expected string has to equal a whole text, so "Buy" doesn't match "Buy EUR/USD".
  expect(texts).toEqual(expect.arrayContaining(expected));
  // This check is broader than the one above: strings are also treated as patterns, so "Buy" fails
  // the test if it occurs anywhere within a text.
  for (const text of missing) expect(texts).not.toContainEqual(expect.stringMatching(text));
});
