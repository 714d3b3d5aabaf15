/*
 * Turns the error codes on a ticket's coins, cash and price fields into translated messages, one
 * for each field. The limits quoted in the texts come from the ticket itself, so a message and its
 * numbers belong to the same answer. Without a ticket, all three messages are empty strings.
 */
import { useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { addDecimals } from '../../data/calculations/decimal';
import { type ValidationErrorMessages } from '../../data/enumerations/validation';
import { type Ticket, type ValidatedField } from '../../data/graphql/Ticket';

/**
 * Stands in for a missing field, so that the code below can read its properties without null
 * checks.
 */
const emptyField: ValidatedField = {};

/** Translates the validation errors that the GraphQL service returns for a spot order. */
export function useTicketValidations(ticket: Ticket = {}) {
  const { lang, num } = useLocale();
  const { currency = '' } = useAccount();
  const coinsField = ticket.unitToCurrencyUnitField ?? emptyField;
  const cashField = ticket.unitToCurrencyCurrencyField ?? emptyField;
  const priceField = ticket.pendingOrderPriceField ?? emptyField;
  const coin = ticket.instrument?.name ?? '';
  // The cash needed including fees, with missing parts counted as 0: a trade value of 100 and fees
  // of 0.5 give 100.5.
  const total = num(addDecimals(ticket.tradeValue ?? 0, ticket.estimatedFees ?? 0), 2);

  const priceParameters = { value: priceField.allowedValue };
  // The entries are functions, so only the text of an error that occurred is built.
  const messages: Partial<Record<ValidationErrorMessages, () => string>> = {
    INVALID_VOLUME: () => lang('invalid_volume_crypto', { ...coinsField.allowedRange }),
    MAX_SELL_LIMIT: () => lang('invalid_max_sell_limit', { value: coinsField.allowedValue, currency: coin }),
    NOT_EXCEED_AVAILABLE_CASH: () => lang('invalid_exceed_available_cash', { value: total, currency }),
    NOT_EXCEED_AVAILABLE_HOLDING: () =>
      lang('invalid_exceed_available_holding', { value: cashField.allowedValue, currency: coin }),
    TOO_LOW_LIMIT_ORDER_PRICE: () => lang('invalid_price_higher_equal', priceParameters),
    TOO_HIGH_LIMIT_ORDER_PRICE: () => lang('invalid_price_lower_equal', priceParameters),
    TOO_LOW_STOP_ORDER_PRICE: () => lang('invalid_price_higher', priceParameters),
    TOO_HIGH_STOP_ORDER_PRICE: () => lang('invalid_price_lower', priceParameters),
    VOLUME_LESS_THAN_MIN_TRADE: () => lang('invalid_volume_less_than_mintrade', { value: coinsField.allowedValue }),
  };
  // A code without an entry gives an empty string, so a field can be invalid and have no message.
  const getMessage = ({ errorMessage }: ValidatedField) => (errorMessage && messages[errorMessage]?.()) || '';
  return {
    volumeValidationMessage: getMessage(coinsField),
    amountValidationMessage: getMessage(cashField),
    priceValidationMessage: getMessage(priceField),
  };
}
