import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { type Legs } from '../../data/orders/buildOrderRequest';
import { type LegSettings } from '../../order-entry/actions/legPrices';
import { useModifyOrder } from '../../order-entry/actions/useModifyOrder';
import { type SettleOptions } from '../levels/createLevelEditor';
import { type RiskManagementHandle } from '../RiskManagement';

type Options = Omit<Parameters<typeof useModifyOrder>[0], keyof LegSettings> & {
  levels: RefObject<RiskManagementHandle | null>;
  /** What the user is asked to confirm. */
  onModify: (values: Legs<number> & { price?: number }) => void;
};

/** Changes an order or trade, with its levels as the user entered them last. */
export function useModification({ levels, onModify, ...order }: Options, settling?: SettleOptions) {
  const [settled, setSettled] = useState<Legs<number>>();
  const { displayConfirmationModal, mutationLoading } = useModifyOrder({
    ...order,
    riskManagementEnabled: true,
    takeProfitEnabled: true,
    stopLossEnabled: true,
    takeProfitPrice: settled?.takeProfit,
    stopLossPrice: settled?.stopLoss,
  });

  const ask = useEffectEvent((prices: Legs<number>) => {
    onModify({ price: order.price, ...prices });
    displayConfirmationModal();
  });
  // Each press settles the levels anew, also when they come out the same.
  useEffect(() => {
    if (settled) ask(settled);
  }, [settled]);

  return {
    modify: async () => setSettled(await levels.current?.settle(settling)),
    isModifying: mutationLoading,
  };
}
