import { type MessageKey, useLocale } from '~/design-system';
import { getValidationMessageKey, type ValidationErrorMessages } from '../../data/enumerations/validation';
import { type ValidatedField } from '../../data/graphql/Ticket';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';

type Ticket = {
  instrument?: { symbol: string } | null;
  orderQuantityField?: ValidatedField | null;
  pendingOrderPriceField?: ValidatedField | null;
};

/** Returns the message key for an error in a pending order's price. */
export const getErrorMessage = (code: ValidationErrorMessages): MessageKey | undefined =>
  getValidationMessageKey(code, 'PRICE');

/** Returns the service's volume and price errors as translated messages, or empty strings if there are none. */
export function useVolumeValidation(ticket: Ticket | null | undefined, amount: number | string | undefined) {
  const { lang } = useLocale();
  const { orderQuantityField: quantity, pendingOrderPriceField: price, instrument } = ticket ?? {};

  const volumeMessage = () => {
    if (!quantity?.errorMessage || !quantity.allowedRange) return '';
    const { min, max } = quantity.allowedRange;
    const value = Number(amount);
    const isWithin = value !== 0 && value >= min && value <= max;
    // If the volume is out of range, the allowed range is more helpful than the service's error.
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
