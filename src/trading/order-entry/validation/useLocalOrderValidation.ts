import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { useOrderCalculations } from '../../data/calculations/useOrderCalculations';
import { useLatest } from '../../screen-kit/useLatest';
import { type ValidateOrder, type ValidationFailure } from './useCheckOrderBeforeConfirm';

/** Values and error messages for the current order, calculated on the device or by the GraphQL service. */
export type ValidatedOrder = {
  onePipValue?: number;
  tradeValue?: number;
  volumeMessage: string;
  priceMessage: string;
  /** First invalid field. */
  invalidField?: ValidationFailure;
  /** Validates the order again before it is confirmed. */
  validateOrder: ValidateOrder;
};

/** Validates an order on the device after each keystroke and price update. */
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
