import { useState } from 'react';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { type LookAgain } from '../../order-entry/modify-screen/useLookAgain';
import { useLatest } from '../../screen-kit/useLatest';
import { useIsThere } from '~/platform/useIsThere';
import { isWrong, type SpotFigures } from './useSpotOrder';

/** Gives the figures of the order exactly as it is typed now; nothing when nobody tells them. */
export type Settle = () => Promise<SpotFigures | undefined>;

type Options = {
  /** For what may change elsewhere: it's read once more before it is judged. */
  lookAgain?: LookAgain;
  settle: Settle;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/** The way from the press on a button to the confirmation: it opens only for figures that are those of the form and in order. */
export function useSettledPress({ lookAgain, settle, onDisplayOrderErrorModal }: Options) {
  const [isChecking, setIsChecking] = useState(false);
  const isThere = useIsThere();
  const latest = useLatest(settle);
  const check: Settle = async () => {
    setIsChecking(true);
    if (lookAgain && !(await lookAgain())) {
      setIsChecking(false);
      return undefined;
    }
    const figures = await latest.current();
    setIsChecking(false);
    // The user may have left meanwhile.
    if (!isThere.current) return undefined;
    if (!figures) onDisplayOrderErrorModal({ message: '' });
    return figures && !isWrong(figures) ? figures : undefined;
  };
  return { check, isChecking };
}
