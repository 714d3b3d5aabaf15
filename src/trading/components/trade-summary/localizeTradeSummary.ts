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
  /** Money, in the account's currency. */
  profitLoss?: OptionalNumber;
  marginUsed?: OptionalNumber;
  profitLossPercentage?: OptionalNumber;
  /** Prices. */
  openPrice?: OptionalNumber;
  currentPrice?: OptionalNumber;
  takeProfitPrice?: OptionalNumber;
  stopLossPrice?: OptionalNumber;
  trailingStopPrice?: OptionalNumber;
  /** Distances, shown without a sign. */
  stopLossPips?: OptionalNumber;
  profitLossPips?: OptionalNumber;
  /** Decimals of the prices. */
  precision?: number;
  symbol?: string;
  minTradeSize?: number;
};

/** The figures of a trade as texts; nothing where there is no figure. */
export function localizeTradeSummary(values: TradeSummaryValues, { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>) {
  const { side, quantity, precision = DEFAULT_INSTRUMENT_PRECISION } = values;
  const write =
    (form: (value: number) => string) =>
    (value: OptionalNumber): string | undefined =>
      value == null ? undefined : form(value);
  const price = write((value) => num(value, precision));
  const pips = write((value) => num(Math.abs(value), DEFAULT_PIPS_DECIMALS));
  const signed = write((value) => num(value, DEFAULT_CURRENCY_DECIMALS, true));
  return {
    sideT: side && Object.values(Side).includes(side) ? lang(side) : undefined,
    quantityT: quantity && formatQuantity(quantity.value, values, num),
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

export const useLocalizedTradeSummaryData = (values: TradeSummaryValues): LocalizedTradeSummaryData =>
  localizeTradeSummary(values, useLocale());
