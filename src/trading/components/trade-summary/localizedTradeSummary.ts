/*
 * Formats a trade's money, percentage, prices, distances and quantity for display. Each kind of
 * number has its own format, wrapped so that a missing input skips the formatting and stays out of
 * the result. Callers that already hold a locale use the plain function, and components can use
 * the hook, which reads the locale and calls it.
 */
import {
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  DEFAULT_PIPS_DECIMALS,
  type LocaleRecord,
  Side,
  useLocale,
} from '~/design-system';
import { quantityText } from '../../data/formatting/quantityText';
import { type DisplayQuantity } from '../summary-card/quantityLabel';

/**
 * Both null and undefined count as missing, so callers needn't convert one to the other.
 */
type Figure = number | null | undefined;

export type TradeSummaryValues = {
  side?: Side;
  quantity?: DisplayQuantity;
  /** Money, in the account's currency. */
  profitLoss?: Figure;
  marginUsed?: Figure;
  profitLossPercentage?: Figure;
  /** Prices. */
  openPrice?: Figure;
  currentPrice?: Figure;
  takeProfitPrice?: Figure;
  stopLossPrice?: Figure;
  trailingStopPrice?: Figure;
  /** Distances, shown without a sign. */
  stopLossPips?: Figure;
  profitLossPips?: Figure;
  /** Decimals of the prices. */
  precision?: number;
  /**
   * Not turned into a text itself, but handed to the quantity's formatter within the whole object.
   */
  symbol?: string;
  minTradeSize?: number;
};

/** The figures of a trade as texts; nothing where there is no figure. */
export function localizeTradeSummary(values: TradeSummaryValues, { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>) {
  const { side, quantity, precision = DEFAULT_INSTRUMENT_PRECISION } = values;
  // Takes a format and returns a version that accepts missing values. Testing for null instead of
  // falsiness matters, because 0 is a valid figure.
  const write =
    (form: (value: number) => string) =>
    (value: Figure): string | undefined =>
      value == null ? undefined : form(value);
  // All five prices share this one precision.
  const price = write((value) => num(value, precision));
  const pips = write((value) => num(Math.abs(value), DEFAULT_PIPS_DECIMALS));
  // Also used for the percentage, which therefore gets the currency's decimals and no percent
  // sign; the caller adds the unit.
  const signed = write((value) => num(value, DEFAULT_CURRENCY_DECIMALS, true));
  return {
    sideT: side && Object.values(Side).includes(side) ? lang(side) : undefined,
    quantityT: quantity && quantityText(quantity.value, values, num),
    openPriceT: price(values.openPrice),
    currentPriceT: price(values.currentPrice),
    takeProfitPriceT: price(values.takeProfitPrice),
    stopLossPriceT: price(values.stopLossPrice),
    trailingStopPriceT: price(values.trailingStopPrice),
    profitLossT: signed(values.profitLoss),
    profitLossPercentageT: signed(values.profitLossPercentage),
    marginUsedT: write((value) => num(value, DEFAULT_CURRENCY_DECIMALS))(values.marginUsed),
    stopLossPipsT: pips(values.stopLossPips),
    profitLossPipsT: pips(values.profitLossPips),
  };
}

export type LocalizedTradeSummaryData = ReturnType<typeof localizeTradeSummary>;

/**
 * Calls a hook, so it must be used at the top level of a component or another hook.
 */
export const useLocalizedTradeSummaryData = (values: TradeSummaryValues): LocalizedTradeSummaryData =>
  localizeTradeSummary(values, useLocale());
