import { DEFAULT_INSTRUMENT_PRECISION, type OrderType, type Side } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useLiveAccountValue } from '../../data/account/accountUpdateStore';
import { getHomeRate } from '../../data/calculations/marginOrderCalculations';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import {
  calculateSpotOrderEstimates,
  type SpotOrderEstimates,
} from '../../data/calculations/calculateSpotOrderEstimates';
import { useSpotPriceCalculation } from '../../data/calculations/useOrderCalculations';
import { useSpotOrderCalculation } from '../../data/calculations/useSpotOrderCalculation';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useHomeConversion, usePriceAsk, usePriceBid } from '../../data/prices/usePrices';
import { getHomeConversion } from '../../data/calculations/getHomeConversion';
import { calculateCoinsAndCash, type CoinsAndCash } from './coinsAndCash';

export type SpotOrderInput = CoinsAndCash & {
  side: Side;
  orderType: OrderType;
  /** Of a limit or stop order. */
  price?: number;
};

type FieldValidation = { valid: boolean | null; message: string };

/** What a form shows of a spot order, whoever works it out. */
export type CalculatedSpotOrder = CoinsAndCash & {
  /** In the account's currency. */
  estimates: SpotOrderEstimates;
  checks: Record<'coins' | 'cash' | 'price', FieldValidation>;
  /** What the refresh button of the price fills in. */
  marketPrice?: number;
};

/** Whether one of the fields keeps the order from being sent. */
export const hasInvalidField = ({ checks }: CalculatedSpotOrder): boolean =>
  Object.values(checks).some(({ valid }) => valid === false);

/** What the account has of the coin. */
export type SpotHolding = {
  quantity: number;
  /** What this very order holds back already, in the account's currency. */
  reservedByThisOrder?: number;
};

/** A spot order that is worked out on the device, anew with each key and each price. */
export function useCalculatedSpotOrder(
  input: SpotOrderInput,
  instrument: InstrumentDetails,
  holding: SpotHolding,
): CalculatedSpotOrder {
  const { side, orderType } = input;
  const { id, name, profitCurrency, commission, contractSize } = instrument;
  const displayPrecision = instrument.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION;
  const { currency = '' } = useAccount();
  const availableCash = useLiveAccountValue(({ spot }) => spot?.freeEquity) ?? 0;
  const [bid, offer] = [usePriceBid(id), usePriceAsk(id)];
  const homeRate = getHomeRate(side, getHomeConversion(useHomeConversion(id), profitCurrency, currency));

  const marketPrice = isSideBuy(side) ? offer : bid;
  // A price that was entered for another type of order means nothing at the market.
  const price = isMarketOrder(orderType) ? undefined : input.price;
  const { coins, cash, source } = calculateCoinsAndCash(input, {
    price: price || marketPrice,
    homeRate,
    contractSize,
    displayPrecision,
  });

  const order = {
    volume: coins,
    orderType,
    side,
    bid,
    offer,
    price,
    displayPrecision,
    contractSize,
    instrumentCommissionPercent: commission,
  };
  const estimates = calculateSpotOrderEstimates(homeRate ? { ...order, homeRate } : { ...order, volume: undefined });
  const validation = useSpotOrderCalculation({
    volumeLotsDebounced: coins,
    price,
    orderType,
    side,
    instrument,
    reciprocator: {
      field: source ?? 'UNIT',
      value: (source === 'CURRENCY' ? cash : coins) ?? 0,
      spotBalance: availableCash + (holding.reservedByThisOrder ?? 0),
      spotPosition: holding.quantity,
      estimatedFee: calculateSpotOrderEstimates(order).estimatedFee,
      instrumentDisplayName: name,
      homeCurrency: currency,
    },
  });
  const { priceValidation, priceValidationMessage } = useSpotPriceCalculation({ price, orderType, side, instrument });
  return {
    coins,
    cash,
    source,
    estimates,
    checks: {
      coins: { valid: validation.volumeValidation.valid, message: coins ? validation.volumeValidationMessage : '' },
      cash: { valid: validation.currencyValidation.valid, message: validation.amountValidationMessage },
      price: { valid: priceValidation.valid, message: priceValidationMessage },
    },
    marketPrice: marketPrice || undefined,
  };
}
