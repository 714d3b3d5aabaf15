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
  /** Amounts in the account's currency. */
  profitLoss?: OptionalNumber;
  marginUsed?: OptionalNumber;
  profitLossPercentage?: OptionalNumber;
  /** Prices. */
  openPrice?: OptionalNumber;
  currentPrice?: OptionalNumber;
  takeProfitPrice?: OptionalNumber;
  stopLossPrice?: OptionalNumber;
  trailingStopPrice?: OptionalNumber;
  /** Distances, which are shown without a sign. */
  stopLossPips?: OptionalNumber;
  profitLossPips?: OptionalNumber;
  /** Number of decimals of the prices. */
  precision?: number;
  symbol?: string;
  minTradeSize?: number;
};

/** Formats the values of a trade. Missing values result in undefined. */
export function localizeTradeSummary(values: TradeSummaryValues, { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>) {
  const { side, quantity, precision = DEFAULT_INSTRUMENT_PRECISION } = values;
  const formatOptional =
    (format: (value: number) => string) =>
    (value: OptionalNumber): string | undefined =>
      value == null ? undefined : format(value);
  const formatPrice = formatOptional((value) => num(value, precision));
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

export type LocalizedTradeSummaryData = ReturnType<typeof localizeTradeSummary>;

export const useLocalizedTradeSummaryData = (values: TradeSummaryValues): LocalizedTradeSummaryData =>
  localizeTradeSummary(values, useLocale());
