import { type RefObject, useState } from 'react';
import { type Levels } from '../../data/orders/buildOrderRequest';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { type SettleLevelsOptions } from '../../risk-management/levels/createLevelEditor';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { type RefetchRecord } from '../modify-screen/useRefetchRecord';
import { useIsMounted } from '~/platform/useIsMounted';

/** What keeps an order from being confirmed: one of its fields, or a service that doesn't answer. */
export type ValidationFailure = 'volume' | 'price' | 'timeout';

/** Judges the order exactly as it is typed now, and has the levels settled for that very order. */
export type ValidateOrder = (settleLevels: () => Promise<void>) => Promise<ValidationFailure | undefined>;

type CheckOrderOptions = {
  /** For what may change elsewhere: it's read once more before it is judged. */
  refetchRecord?: RefetchRecord;
  levels: RefObject<RiskManagementHandle | null>;
  validateOrder?: ValidateOrder;
  focusInvalidField?: (field: 'volume' | 'price') => void;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/** The way from the press on a button to the confirmation: it opens only for what has been found in order. */
export function useCheckOrderBeforeConfirm({
  refetchRecord,
  levels,
  validateOrder,
  focusInvalidField,
  onDisplayOrderErrorModal,
}: CheckOrderOptions) {
  const [isChecking, setIsChecking] = useState(false);
  const isMounted = useIsMounted();

  /** Gives the levels to send, and nothing for an order that can't be confirmed. */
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
    // The user may have left meanwhile.
    if (!isMounted.current) return undefined;
    if (failure === 'timeout') onDisplayOrderErrorModal({ message: '' });
    else if (failure) focusInvalidField?.(failure);
    return failure ? undefined : prices;
  };
  return { check, isChecking };
}
