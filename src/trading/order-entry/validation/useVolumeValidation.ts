import { type MessageKey, useLocale } from '~/design-system';
import { getValidationMessageKey, type ValidationErrorMessages } from '../../data/enumerations/validation';
import { type ValidatedField } from '../../data/graphql/Ticket';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';

type Ticket = {
  instrument?: { symbol: string } | null;
  orderQuantityField?: ValidatedField | null;
  pendingOrderPriceField?: ValidatedField | null;
};

/** The text for a pending order's price. */
export const getErrorMessage = (code: ValidationErrorMessages): MessageKey | undefined =>
  getValidationMessageKey(code, 'PRICE');

/** What the service finds wrong with the quantity and the price of a ticket, as texts; empty ones for nothing. */
export function useVolumeValidation(ticket: Ticket | null | undefined, amount: number | string | undefined) {
  const { lang } = useLocale();
  const { orderQuantityField: quantity, pendingOrderPriceField: price, instrument } = ticket ?? {};

  const volumeMessage = () => {
    if (!quantity?.errorMessage || !quantity.allowedRange) return '';
    const { min, max } = quantity.allowedRange;
    const value = Number(amount);
    const isWithin = value !== 0 && value >= min && value <= max;
    // Whatever the service says of a quantity outside the range, the range is what helps.
    const { outOfRange, overLimit } = getVolumeMessageKeys(instrument?.symbol);
    return min && max && !isWithin
      ? lang(outOfRange, { min, max })
      : lang(overLimit, { value: quantity.allowedValue ?? '' });
  };

  const priceKey = price?.errorMessage && getErrorMessage(price.errorMessage);
  return {
    volumeValidationMessage: volumeMessage(),
    priceValidationMessage: priceKey ? lang(priceKey, { value: price?.allowedValue ?? '' }) : '',
  };
}
