/*
 * Connects the order form to the margin calculations. The hooks read the instrument's bid, offer
 * and home conversion, pass them with the user's input to plain calculation functions, and turn
 * the validation results into translated messages. The price check is a hook of its own, so it can
 * also be used without an amount.
 */
import { type OrderType, type Side, useLocale } from '~/design-system';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { useHomeConversion, usePriceAsk, usePriceBid } from '../prices/usePrices';
import {
  calculateOnePipValue,
  calculatePriceValidation,
  calculateTradeValue,
  calculateVolumeValidation,
} from './marginOrderCalculations';
import { isMarketOrder } from './orderUtilities';
import { generatePriceValidationMessage, generateVolumeValidationMessage } from './validationMessages';
import { noValidation } from './validators';

type Order = {
  amount?: number | null;
  price?: number | null;
  orderType?: OrderType;
  side?: Side;
  instrument: InstrumentDetails;
};

function usePriceValidation({ price, orderType, side, instrument }: Omit<Order, 'amount'>) {
  const { lang } = useLocale();
  const bid = usePriceBid(instrument.id);
  const offer = usePriceAsk(instrument.id);
  // Market orders have no price of their own to check. The test is by truthiness, so an empty or
  // zero price, or a missing quote, gives "nothing to validate yet" and an empty message, not an
  // error.
  const canValidate = side && price && orderType && !isMarketOrder(orderType) && bid && offer;
  const priceValidation = canValidate
    ? calculatePriceValidation({ price, orderType, side, instrument, bid, offer })
    : noValidation();
  return { priceValidation, priceValidationMessage: generatePriceValidationMessage({ priceValidation, lang }) };
}

/** Returns the values and validation messages that the order form shows while the user types. */
export function useOrderCalculations({ amount, price, orderType, side, instrument }: Order) {
  const { lang } = useLocale();
  const homeConversion = useHomeConversion(instrument.id);
  const bid = usePriceBid(instrument.id);
  const offer = usePriceAsk(instrument.id);

  // Until a side is chosen, the amount is withheld from the three calculations that share this
  // object.
  const order = { amount: side ? amount : undefined, instrument, homeConversion, side };
  // Calculated before the return because both the result and its message use it.
  const volumeValidation = calculateVolumeValidation(order);
  return {
    onePipValue: calculateOnePipValue(order),
    tradeValue: calculateTradeValue({ ...order, price, orderType, bid, offer }),
    volumeValidation,
    volumeValidationMessage: generateVolumeValidationMessage({ volumeValidation, instrumentId: instrument.id, lang }),
    ...usePriceValidation({ price, orderType, side, instrument }),
  };
}

export const useSpotPriceCalculation = usePriceValidation;
