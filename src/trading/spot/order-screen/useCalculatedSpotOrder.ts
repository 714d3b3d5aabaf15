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
  /** Price of a limit or stop order. */
  price?: number;
};

type FieldValidation = { valid: boolean | null; message: string };

/** Values and validation results of a spot order, calculated on the device or by the GraphQL service. */
export type CalculatedSpotOrder = CoinsAndCash & {
  /** Whether the values still belong to earlier input. Never true if they are calculated on the device. */
  isOutdated?: boolean;
  /** In the account's currency. */
  estimates: SpotOrderEstimates;
  checks: Record<'coins' | 'cash' | 'price', FieldValidation>;
  /** Price that the refresh button fills in. */
  marketPrice?: number;
};

/** Whether an invalid field prevents the order from being sent. */
export const hasInvalidField = ({ checks }: CalculatedSpotOrder): boolean =>
  Object.values(checks).some(({ valid }) => valid === false);

/** Holding of the coin that is bought or sold. */
export type SpotHolding = {
  quantity: number;
  /** Cash that this pending order already reserves, in the account's currency. */
  reservedByThisOrder?: number;
};

/** Calculates a spot order on the device. Updates with each keystroke and price change. */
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
  // The user may have entered a price for another order type. It doesn't apply to market orders.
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
