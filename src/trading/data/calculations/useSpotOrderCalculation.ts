/*
 * Checks a spot order whose coin quantity and cash amount are two views of the same value. The
 * hook derives a conversion rate from the quotes and the home currency, and uses it to turn the
 * edited field into coins. Pending orders then have both fields validated as a pair, while other
 * orders get only a quantity check. Finally, the trade value is calculated so that the cash
 * message can show the full cost.
 */
import { DEFAULT_CRYPTO_PRECISION, type OrderType, type Side, useLocale } from '~/design-system';
import { type UnitToCurrencyField } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { useHomeConversion, usePriceAsk, usePriceBid } from '../prices/usePrices';
import { getHomeConversion } from './getHomeConversion';
import {
  calculateTradeValue,
  calculateUnitToCurrencyPairValidations,
  calculateVolumeValidation,
  getHomeRate,
} from './marginOrderCalculations';
import { getCurrencyAndUnitValues, isMarketOrder, isSideBuy, numberFixedDecimals } from './orderUtilities';
import { calculateSpotOrderEstimates, type SpotOrder } from './calculateSpotOrderEstimates';
import { generateAmountValidationMessage, generateVolumeValidationMessage } from './validationMessages';
import { noValidation } from './validators';

export const useSpotOrderEstimates = (order: SpotOrder) => calculateSpotOrderEstimates(order);

/** Linked inputs for the coin quantity and cash amount, with their limits. */
type Reciprocator = {
  /** Input that the user is editing. */
  field: UnitToCurrencyField;
  /**
   * In coins or in the home currency, depending on `field`.
   */
  value: number;
  /**
   * Available cash in the home currency, before the fee is deducted.
   */
  spotBalance: number;
  /**
   * Number of coins held, which limits a sale.
   */
  spotPosition: number;
  /** In the instrument's quote currency. */
  estimatedFee?: number;
  instrumentDisplayName: string;
  homeCurrency: string;
};

type Input = {
  /** Debounced number of coins. */
  volumeLotsDebounced?: number;
  price?: number | null;
  orderType?: OrderType;
  side?: Side;
  instrument?: InstrumentDetails;
  reciprocator: Reciprocator;
};

/**
 * Validates a spot order's coin quantity and cash value, regardless of which one the user edits. For market orders,
 * only the instrument's quantity limits are checked.
 */
export function useSpotOrderCalculation({
  volumeLotsDebounced = 0,
  price,
  orderType,
  side,
  instrument,
  reciprocator,
}: Input) {
  const { lang, num } = useLocale();
  const id = instrument?.id ?? '';
  const priceConversion = useHomeConversion(id);
  const bid = usePriceBid(id);
  const offer = usePriceAsk(id);

  const {
    field,
    value,
    spotBalance,
    spotPosition,
    estimatedFee = 0,
    instrumentDisplayName,
    homeCurrency,
  } = reciprocator;
  const homeConversion = getHomeConversion(priceConversion, instrument?.profitCurrency, homeCurrency);
  const homeRate = side && getHomeRate(side, homeConversion);
  // An empty or zero price falls back to the quote for the side: the offer for buys, otherwise the
  // bid.
  const effectivePrice = price || (isSideBuy(side) ? offer : bid);
  // Quote currency per unit of home currency, the inverse of `homeRate`: 0.78 GBP per USD gives
  // about 1.282. It stays undefined without a side, a rate or a positive price, which also avoids
  // dividing by zero.
  const conversionRate = homeRate && effectivePrice > 0 ? 1 / homeRate : undefined;

  // For example, 78 GBP at a rate of 1 / 0.78 is 100 USD, or 0.002 coins at a price of 50,000.
  const typedCoins = conversionRate
    ? getCurrencyAndUnitValues(field, value, effectivePrice, conversionRate).unitToCurrencyUnitField
    : null;
  // Uses the debounced quantity if the typed value can't be converted to a finite number of coins.
  const coins =
    typedCoins !== null && Number.isFinite(typedCoins)
      ? numberFixedDecimals(typedCoins, DEFAULT_CRYPTO_PRECISION)
      : volumeLotsDebounced;

  // Null for market orders and while the instrument, rate or order type is missing. The fee is
  // passed in the quote currency, together with the rate needed to compare it with the home
  // currency balance.
  const pair =
    instrument && conversionRate && orderType && !isMarketOrder(orderType)
      ? calculateUnitToCurrencyPairValidations({
          unitToCurrencyField: field,
          unitToCurrencyValue: value,
          price: effectivePrice,
          conversionRate,
          side,
          instrument,
          bid,
          orderType,
          balance: spotBalance,
          position: spotPosition,
          estimatedFee,
        })
      : null;

  const volumeValidation = pair?.unit ?? calculateVolumeValidation({ amount: side && coins, instrument });
  // Without a pair, the cash amount counts as not validated, so its message stays empty even if
  // the order costs more than the balance.
  const currencyValidation = pair?.currency ?? noValidation();
  const tradeValue = calculateTradeValue({
    amount: side && coins,
    price,
    orderType,
    instrument,
    homeConversion,
    side,
    bid,
    offer,
  });

  // The buy total is calculated for sales too, but only the available cash message uses it.
  // Dividing the fee by the rate converts it: 10 USD / 1.282 is 7.80 GBP. A missing trade value
  // counts as zero.
  return {
    volumeValidation,
    volumeValidationMessage: generateVolumeValidationMessage({
      volumeValidation,
      instrumentId: id,
      lang,
      convCurrency: instrumentDisplayName,
    }),
    currencyValidation,
    amountValidationMessage: generateAmountValidationMessage({
      currencyValidation,
      lang,
      num,
      homeCurrency,
      instrumentName: instrumentDisplayName,
      // In the home currency, like the available cash.
      estimatedTotalBuyCash: (tradeValue ?? 0) + (conversionRate ? estimatedFee / conversionRate : 0),
    }),
  };
}
