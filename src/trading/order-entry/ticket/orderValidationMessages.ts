import { type LocaleRecord, OrderType } from '~/design-system';
import {
  calculatePriceValidation,
  calculateVolumeValidation,
  getMaxVolume,
} from '../../data/calculations/marginOrderCalculations';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { calculateAddPipsToPrice, FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import {
  generatePriceValidationMessage,
  generateVolumeValidationMessage,
} from '../../data/calculations/validationMessages';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type TicketFormState } from './TicketFormState';

type OrderFormValues = Pick<
  TicketFormState,
  'selectedSide' | 'selectedOrderType' | 'amount' | 'price' | 'isIncomplete'
>;
type Market = { bid?: number; offer?: number };
type Translate = LocaleRecord['lang'];

/**
 * Whether the order is a market order that can't be placed yet because the market is closed. False until the user
 * selects a side.
 */
export const isWaitingForMarketOpen = (
  { selectedSide, selectedOrderType }: OrderFormValues,
  isMarketOpen: boolean,
): boolean => Boolean(selectedSide) && isMarketOrder(selectedOrderType) && !isMarketOpen;

export const getVolumeLimitsMessage = (instrument: InstrumentDetails, lang: Translate): string =>
  lang(getVolumeMessageKeys(instrument.id).outOfRange, { min: instrument.minTradeSize, max: getMaxVolume(instrument) });

/** Returns the error message for the volume, or an empty string. */
export function getVolumeErrorMessage(
  { selectedSide, amount, isIncomplete }: OrderFormValues,
  instrument: InstrumentDetails,
  lang: Translate,
) {
  if (!selectedSide) return '';
  if (!amount) return isIncomplete ? getVolumeLimitsMessage(instrument, lang) : '';
  const volumeValidation = calculateVolumeValidation({ amount, instrument });
  return generateVolumeValidationMessage({ volumeValidation, instrumentId: instrument.id, lang });
}

/** Returns the error message for the price of a limit or stop order, or an empty string. */
export function getPriceErrorMessage(
  form: OrderFormValues,
  instrument: InstrumentDetails,
  { bid, offer }: Market,
  lang: Translate,
) {
  const { selectedSide: side, selectedOrderType: orderType, price, isIncomplete } = form;
  if (!side || isMarketOrder(orderType)) return '';
  if (price === undefined) return isIncomplete ? lang('price_missing') : '';
  if (price <= 0) return lang('negative_price');
  if (!bid || !offer) return '';
  const priceValidation = calculatePriceValidation({ price, orderType, side, instrument, bid, offer });
  return generatePriceValidationMessage({ priceValidation, lang });
}

/** Returns a suggested price for a limit or stop order, at twice the minimum distance from the market price. */
export function getSuggestedEntryPrice(
  { selectedSide: side, selectedOrderType }: OrderFormValues,
  { pipLocation = FALLBACK_PIP_LOCATION, minStopDistance = 0 }: InstrumentDetails,
  { bid, offer }: Market,
): number | undefined {
  const market = isSideBuy(side) ? offer : bid;
  if (!side || !market) return undefined;
  const isBelow = isSideBuy(side) === (selectedOrderType === OrderType.Limit);
  return calculateAddPipsToPrice(market, pipLocation, (isBelow ? -2 : 2) * minStopDistance);
}
