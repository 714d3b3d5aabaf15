import { type AccountBooks } from './accountBooks';
import { round } from './money';
import { type DealTerms } from './accountPricing';
import { type AccountSummary } from './records';
import { sumQuantities } from './tradingRules';

/**
 * Margin levels at which the customer is warned and at which trades are closed. The margin level is the equity as a
 * percentage of the used margin.
 */
const MARGIN_WARNING_PERCENT = 100;
const STOP_OUT_PERCENT = 50;
const LEVERAGE = 30;

const sumAmounts = <Row>({ pricing }: AccountBooks, rows: Row[], getAmount: (row: Row) => number) =>
  pricing.money(rows.reduce((sum, row) => sum + getAmount(row), 0));

/** Returns an account's balance, equity and margin at current prices. */
export function getAccountSummary(books: AccountBooks): AccountSummary {
  const { account, balance, pricing, trades } = books;
  const unrealisedPL = sumAmounts(books, trades, (trade) => pricing.profit(trade));
  const common = { id: account.id, balance, unrealisedPL, bonus: 0, disabled: account.disabled };
  if (!books.isSpot) {
    const equity = pricing.money(balance + unrealisedPL);
    return { ...common, netAccountValue: equity, netAssetsValue: 0, margin: getMarginSummary(books, equity) };
  }
  const netAssetsValue = sumAmounts(books, trades, (trade) => pricing.value(pricing.getClosingDeal(trade)));
  const buys = books.pending.filter(({ direction }) => direction === 'LONG');
  const reservedAmount = sumAmounts(books, buys, (order) => getPurchaseCost(books, order));
  return {
    ...common,
    netAccountValue: pricing.money(balance + netAssetsValue),
    netAssetsValue,
    spot: { reservedAmount, freeEquity: pricing.money(balance - reservedAmount) },
  };
}

/** Calculates only what is necessary, because this function runs for every account on every tick. */
export function isBelowStopOutLevel({ balance, pricing, trades }: AccountBooks) {
  let [equity, marginUsed] = [balance, 0];
  for (const trade of trades) {
    equity += pricing.profit(trade);
    marginUsed += trade.marginUsed;
  }
  return marginUsed > 0 && calculateMarginLevel(equity, marginUsed) <= STOP_OUT_PERCENT;
}

const calculateMarginLevel = (equity: number, marginUsed: number) => round((equity / marginUsed) * 100, 2);

function getMarginSummary(books: AccountBooks, equity: number): AccountSummary['margin'] {
  const marginUsed = sumAmounts(books, books.trades, (trade) => trade.marginUsed);
  const common = { marginUsed, marginAvailable: books.pricing.money(equity - marginUsed), marginLeverage: LEVERAGE };
  if (marginUsed === 0) return { ...common, marginLevel: 0, marginCall: 'NONE', marginCloseoutPercent: 0 };
  const marginLevel = calculateMarginLevel(equity, marginUsed);
  return {
    ...common,
    marginLevel,
    marginCall: marginLevel > MARGIN_WARNING_PERCENT ? 'NONE' : marginLevel > STOP_OUT_PERCENT ? 'WARNING' : 'CLOSEOUT',
    marginCloseoutPercent: marginLevel > STOP_OUT_PERCENT ? round((marginUsed * STOP_OUT_PERCENT) / equity, 2) : 100,
  };
}

/** Returns the cost of a coin purchase, including commission. */
export const getPurchaseCost = ({ pricing }: AccountBooks, lot: DealTerms) =>
  pricing.money(pricing.value(lot) + pricing.commission(lot));

/** Returns the number of coins not reserved by pending sales. */
export function getSellableQuantity(books: AccountBooks, instrument: string) {
  const pendingSales = books.pending.filter((order) => order.instrument === instrument && order.direction === 'SHORT');
  return round(sumQuantities(books.getTrades(instrument)) - sumQuantities(pendingSales), 8);
}
