import { type RefObject } from 'react';
import { type Legs } from '../../data/orders/buildOrderRequest';
import { useModifyOrder } from '../../order-actions/actions/useModifyOrder';
import { useLatest } from '../../screen-kit/useLatest';
import { type SettleOptions } from '../../risk-management/levels/createLevelEditor';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';

type Options = Parameters<typeof useModifyOrder>[0] & {
  levels: RefObject<RiskManagementHandle | null>;
  /** What the user is asked to confirm. */
  onModify: (values: Legs<number> & { price?: number }) => void;
};

/** Changes an order or trade, with its levels as the user entered them last. */
export function useModification({ levels, onModify, ...order }: Options, settling?: SettleOptions) {
  const { displayConfirmationModal, mutationLoading } = useModifyOrder(order);
  // The form may be edited while an engine on a server is waited for.
  const ask = useLatest((prices: Legs<number>) => {
    onModify({ price: order.price, ...prices });
    displayConfirmationModal(prices);
  });
  return {
    modify: async () => {
      const prices = await levels.current?.settle(settling);
      if (prices) ask.current(prices);
    },
    isModifying: mutationLoading,
  };
}
