import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { useOrderCalculations } from '../../data/calculations/useOrderCalculations';
import { useLatest } from '../../screen-kit/useLatest';
import { type ValidateOrder, type ValidationFailure } from './useCheckOrderBeforeConfirm';

/** What a form shows of an order while it's typed, whoever works it out. */
export type ValidatedOrder = {
  onePipValue?: number;
  tradeValue?: number;
  volumeMessage: string;
  priceMessage: string;
  /** The first field whose value is refused. */
  invalidField?: ValidationFailure;
  /** For whoever goes on. */
  validateOrder: ValidateOrder;
};

/** An order that is judged on the device, anew with each key and each price. */
export function useLocalOrderValidation(order: Parameters<typeof useOrderCalculations>[0]): ValidatedOrder {
  const { orderType, price } = order;
  const { volumeValidation, volumeValidationMessage, priceValidation, priceValidationMessage, ...values } =
    useOrderCalculations(order);
  const findInvalidField = (): ValidationFailure | undefined => {
    if (volumeValidation.valid === false) return 'volume';
    const hasNoPrice = orderType && !isMarketOrder(orderType) && !price;
    return hasNoPrice || priceValidation.valid === false ? 'price' : undefined;
  };
  const invalidField = findInvalidField();
  const latestInvalidField = useLatest(invalidField);
  return {
    ...values,
    volumeMessage: order.amount ? volumeValidationMessage : '',
    priceMessage: priceValidationMessage,
    invalidField,
    validateOrder: async (settleLevels) => {
      await settleLevels();
      return latestInvalidField.current;
    },
  };
}
