/*
 * Turns the raw numbers of a trade into texts for the current locale. A small wrapper adds the
 * handling of missing values to each number format, and the result has one key ending in T for
 * each formatted value. The main function takes the locale as an argument, so it also works inside
 * callbacks where hooks aren't allowed; the hook at the end supplies the locale for components.
 */
import {
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  DEFAULT_PIPS_DECIMALS,
  type LocaleRecord,
  Side,
  useLocale,
} from '~/design-system';
import { formatQuantity } from '../../data/formatting/formatQuantity';
import { type DisplayQuantity } from '../summary-card/formatQuantityWithUnit';

type OptionalNumber = number | null | undefined;

export type TradeSummaryValues = {
  side?: Side;
  quantity?: DisplayQuantity;
  /** In the account currency, like `marginUsed`. */
  profitLoss?: OptionalNumber;
  marginUsed?: OptionalNumber;
  profitLossPercentage?: OptionalNumber;
  openPrice?: OptionalNumber;
  currentPrice?: OptionalNumber;
  takeProfitPrice?: OptionalNumber;
  stopLossPrice?: OptionalNumber;
  trailingStopPrice?: OptionalNumber;
  /** Displayed without a sign, like `profitLossPips`. */
  stopLossPips?: OptionalNumber;
  profitLossPips?: OptionalNumber;
  /** Number of decimal places for prices. */
  precision?: number;
  symbol?: string;
  /**
   * Passed on with the rest of the values when the quantity is formatted, as is symbol.
   */
  minTradeSize?: number;
};

/** Formats a trade's values. Missing values remain undefined. */
export function localizeTradeSummary(values: TradeSummaryValues, { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>) {
  // The default applies only to undefined, so a precision of 0 is kept and gives prices without
  // decimals.
  const { side, quantity, precision = DEFAULT_INSTRUMENT_PRECISION } = values;
  // The loose comparison catches null and undefined together, but lets 0 through, so a profit of 0
  // is still written as a number.
  const formatOptional =
    (format: (value: number) => string) =>
    (value: OptionalNumber): string | undefined =>
      value == null ? undefined : format(value);
  const formatPrice = formatOptional((value) => num(value, precision));
  // With the sign removed, -7.5 and 7.5 give the same text. A caller that needs the direction has
  // to read the raw value.
  const formatPips = formatOptional((value) => num(Math.abs(value), DEFAULT_PIPS_DECIMALS));
  const formatSigned = formatOptional((value) => num(value, DEFAULT_CURRENCY_DECIMALS, true));
  return {
    sideT: side && Object.values(Side).includes(side) ? lang(side) : undefined,
    quantityT: quantity && formatQuantity(quantity.value, values, num),
    openPriceT: formatPrice(values.openPrice),
    currentPriceT: formatPrice(values.currentPrice),
    takeProfitPriceT: formatPrice(values.takeProfitPrice),
    stopLossPriceT: formatPrice(values.stopLossPrice),
    trailingStopPriceT: formatPrice(values.trailingStopPrice),
    profitLossT: formatSigned(values.profitLoss),
    profitLossPercentageT: formatSigned(values.profitLossPercentage),
    marginUsedT: formatOptional((value) => num(value, DEFAULT_CURRENCY_DECIMALS))(values.marginUsed),
    stopLossPipsT: formatPips(values.stopLossPips),
    profitLossPipsT: formatPips(values.profitLossPips),
  };
}

/**
 * Derived from the function, so a new text there appears in this type without a second edit.
 */
export type LocalizedTradeSummaryData = ReturnType<typeof localizeTradeSummary>;

export const useLocalizedTradeSummaryData = (values: TradeSummaryValues): LocalizedTradeSummaryData =>
  localizeTradeSummary(values, useLocale());
