import { type RefObject, useState } from 'react';
import { type Levels } from '../../data/orders/buildOrderRequest';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { type SettleLevelsOptions } from '../../risk-management/levels/createLevelEditor';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { type RefetchRecord } from '../modify-screen/useRefetchRecord';
import { useIsMounted } from '~/platform/useIsMounted';

/** Reason why an order can't be confirmed. Either a field is invalid, or the service hasn't responded in time. */
export type ValidationFailure = 'volume' | 'price' | 'timeout';

/**
 * Validates the order as currently entered. Calls `settleLevels` to calculate the take profit and stop loss for the
 * same order.
 */
export type ValidateOrder = (settleLevels: () => Promise<void>) => Promise<ValidationFailure | undefined>;

type CheckOrderOptions = {
  /** Reloads an order or trade before validation, because it may have changed on another device. */
  refetchRecord?: RefetchRecord;
  levels: RefObject<RiskManagementHandle | null>;
  validateOrder?: ValidateOrder;
  focusInvalidField?: (field: 'volume' | 'price') => void;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/** Returns a function that validates an order before its confirmation opens. */
export function useCheckOrderBeforeConfirm({
  refetchRecord,
  levels,
  validateOrder,
  focusInvalidField,
  onDisplayOrderErrorModal,
}: CheckOrderOptions) {
  const [isChecking, setIsChecking] = useState(false);
  const isMounted = useIsMounted();

  /** Returns the take profit and stop loss to send, or `undefined` if the order can't be confirmed. */
  const check = async (settleOptions?: SettleLevelsOptions): Promise<Levels<number> | undefined> => {
    setIsChecking(true);
    if (refetchRecord && !(await refetchRecord())) {
      setIsChecking(false);
      return undefined;
    }
    let prices: Levels<number> | undefined;
    const settleLevels = async () => {
      prices = await levels.current?.settle(settleOptions);
    };
    if (!validateOrder) await settleLevels();
    const failure = await validateOrder?.(settleLevels);
    setIsChecking(false);
    // The user may have left the screen during the validation.
    if (!isMounted.current) return undefined;
    if (failure === 'timeout') onDisplayOrderErrorModal({ message: '' });
    else if (failure) focusInvalidField?.(failure);
    return failure ? undefined : prices;
  };
  return { check, isChecking };
}
