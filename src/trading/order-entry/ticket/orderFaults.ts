import { type LocaleRecord, OrderType } from '~/design-system';
import {
  calculatePriceValidation,
  calculateVolumeValidation,
  largestVolume,
} from '../../data/calculations/marginOrder';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { calculateAddPipsToPrice, FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import {
  generatePriceValidationMessage,
  generateVolumeValidationMessage,
} from '../../data/calculations/validationMessages';
import { volumeTexts } from '../../data/formatting/volumeTexts';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type TicketFormState } from './TicketFormState';

type Form = Pick<TicketFormState, 'selectedSide' | 'selectedOrderType' | 'amount' | 'price' | 'isIncomplete'>;
type Market = { bid?: number; offer?: number };
type Lang = LocaleRecord['lang'];

/** Whether the order is one that only an open market takes, and the market is closed. */
export const waitsForMarket = ({ selectedSide, selectedOrderType }: Form, isMarketOpen: boolean): boolean =>
  Boolean(selectedSide) && isMarketOrder(selectedOrderType) && !isMarketOpen;

export const volumeLimitsMessage = (instrument: InstrumentDetails, lang: Lang): string =>
  lang(volumeTexts(instrument.id).outOfRange, { min: instrument.minTradeSize, max: largestVolume(instrument) });

/** What is wrong with the volume, or an empty text. */
export function volumeMessage({ selectedSide, amount, isIncomplete }: Form, instrument: InstrumentDetails, lang: Lang) {
  if (!selectedSide) return '';
  if (!amount) return isIncomplete ? volumeLimitsMessage(instrument, lang) : '';
  const volumeValidation = calculateVolumeValidation({ amount, instrument });
  return generateVolumeValidationMessage({ volumeValidation, instrumentId: instrument.id, lang });
}

/** What is wrong with the price of a limit or stop order, or an empty text. */
export function priceMessage(form: Form, instrument: InstrumentDetails, { bid, offer }: Market, lang: Lang) {
  const { selectedSide: side, selectedOrderType: orderType, price, isIncomplete } = form;
  if (!side || isMarketOrder(orderType)) return '';
  if (price === undefined) return isIncomplete ? lang('price_missing') : '';
  if (price <= 0) return lang('negative_price');
  if (!bid || !offer) return '';
  const priceValidation = calculatePriceValidation({ price, orderType, side, instrument, bid, offer });
  return generatePriceValidationMessage({ priceValidation, lang });
}

/** A price at a good distance from the market, for a limit or stop order without one. */
export function suggestedEntryPrice(
  { selectedSide: side, selectedOrderType }: Form,
  { pipLocation = FALLBACK_PIP_LOCATION, minStopDistance = 0 }: InstrumentDetails,
  { bid, offer }: Market,
): number | undefined {
  const market = isSideBuy(side) ? offer : bid;
  if (!side || !market) return undefined;
  const isBelow = isSideBuy(side) === (selectedOrderType === OrderType.Limit);
  return calculateAddPipsToPrice(market, pipLocation, (isBelow ? -2 : 2) * minStopDistance);
}
