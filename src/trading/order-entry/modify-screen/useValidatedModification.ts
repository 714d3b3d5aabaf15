import { useModifyOrder } from '../../order-actions/actions/useModifyOrder';
import { type SettleLevelsOptions } from '../../risk-management/levels/createLevelEditor';
import { useLatest } from '../../screen-kit/useLatest';
import { useCheckOrderBeforeConfirm } from '../validation/useCheckOrderBeforeConfirm';

type ModificationOptions = Parameters<typeof useModifyOrder>[0] & Parameters<typeof useCheckOrderBeforeConfirm>[0];

/** Changes an order or trade, with its levels as the user entered them last. */
export function useValidatedModification(order: ModificationOptions, settleOptions?: SettleLevelsOptions) {
  const { displayConfirmationModal, mutationLoading } = useModifyOrder(order);
  const { check, isChecking } = useCheckOrderBeforeConfirm(order);
  // The form may be edited while an engine on a server is waited for.
  const latestConfirm = useLatest(displayConfirmationModal);
  return {
    modify: async () => {
      const prices = await check(settleOptions);
      if (prices) latestConfirm.current(prices);
    },
    isModifying: mutationLoading,
    /** The change is still being judged; meanwhile the user may do something else. */
    isChecking,
  };
}
