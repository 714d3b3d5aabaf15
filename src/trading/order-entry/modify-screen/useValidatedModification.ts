import { useModifyOrder } from '../../order-actions/actions/useModifyOrder';
import { type SettleLevelsOptions } from '../../risk-management/levels/createLevelEditor';
import { useLatest } from '../../screen-kit/useLatest';
import { useCheckOrderBeforeConfirm } from '../validation/useCheckOrderBeforeConfirm';

type ModificationOptions = Parameters<typeof useModifyOrder>[0] & Parameters<typeof useCheckOrderBeforeConfirm>[0];

/**
 * Validates the changes to an order or trade, then opens the confirmation with the latest take profit and stop loss.
 */
export function useValidatedModification(order: ModificationOptions, settleOptions?: SettleLevelsOptions) {
  const { displayConfirmationModal, mutationLoading } = useModifyOrder(order);
  const { check, isChecking } = useCheckOrderBeforeConfirm(order);
  // Uses the latest input, because the user may edit the form while a server calculates the take profit and stop loss.
  const latestConfirm = useLatest(displayConfirmationModal);
  return {
    modify: async () => {
      const prices = await check(settleOptions);
      if (prices) latestConfirm.current(prices);
    },
    isModifying: mutationLoading,
    isChecking,
  };
}
