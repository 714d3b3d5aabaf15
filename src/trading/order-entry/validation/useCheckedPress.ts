import { type RefObject, useState } from 'react';
import { type Legs } from '../../data/orders/buildOrderRequest';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { type SettleOptions } from '../../risk-management/levels/createLevelEditor';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';
import { type LookAgain } from '../modify-screen/useLookAgain';
import { useIsThere } from '~/platform/useIsThere';

/** What keeps an order from being confirmed: one of its fields, or a service that doesn't answer. */
export type Obstacle = 'volume' | 'price' | 'silence';

/** Judges the order exactly as it is typed now, and has the levels settled for that very order. */
export type Judge = (settleLevels: () => Promise<void>) => Promise<Obstacle | undefined>;

type Options = {
  /** For what may change elsewhere: it's read once more before it is judged. */
  lookAgain?: LookAgain;
  levels: RefObject<RiskManagementHandle | null>;
  judge?: Judge;
  showFault?: (field: 'volume' | 'price') => void;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/** The way from the press on a button to the confirmation: it opens only for what has been found in order. */
export function useCheckedPress({ lookAgain, levels, judge, showFault, onDisplayOrderErrorModal }: Options) {
  const [isChecking, setIsChecking] = useState(false);
  const isThere = useIsThere();

  /** Gives the levels to send, and nothing for an order that can't be confirmed. */
  const check = async (settling?: SettleOptions): Promise<Legs<number> | undefined> => {
    setIsChecking(true);
    if (lookAgain && !(await lookAgain())) {
      setIsChecking(false);
      return undefined;
    }
    let prices: Legs<number> | undefined;
    const settleLevels = async () => {
      prices = await levels.current?.settle(settling);
    };
    if (!judge) await settleLevels();
    const obstacle = await judge?.(settleLevels);
    setIsChecking(false);
    // The user may have left meanwhile.
    if (!isThere.current) return undefined;
    if (obstacle === 'silence') onDisplayOrderErrorModal({ message: '' });
    else if (obstacle) showFault?.(obstacle);
    return obstacle ? undefined : prices;
  };
  return { check, isChecking };
}
