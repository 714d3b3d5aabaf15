import { useState } from 'react';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { type RefetchRecord } from '../../order-entry/modify-screen/useRefetchRecord';
import { useLatest } from '../../screen-kit/useLatest';
import { useIsMounted } from '~/platform/useIsMounted';
import { type CalculatedSpotOrder, hasInvalidField } from './useCalculatedSpotOrder';

/** Returns the order as calculated for the user's latest input, or undefined if the service doesn't respond. */
export type GetLatestSpotOrder = () => Promise<CalculatedSpotOrder | undefined>;

type CheckSpotOrderOptions = {
  /** Reloads an existing order before it is checked, because it may have been changed on another device. */
  refetchRecord?: RefetchRecord;
  getLatestOrder: GetLatestSpotOrder;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/**
 * Returns a function that checks the order when the user presses the button. It returns the latest calculated order if
 * it is valid. Otherwise, it returns undefined, and the confirmation must not be opened.
 */
export function useCheckSpotOrderBeforeConfirm({
  refetchRecord,
  getLatestOrder,
  onDisplayOrderErrorModal,
}: CheckSpotOrderOptions) {
  const [isChecking, setIsChecking] = useState(false);
  const isMounted = useIsMounted();
  const getLatestOrderRef = useLatest(getLatestOrder);
  const check: GetLatestSpotOrder = async () => {
    setIsChecking(true);
    if (refetchRecord && !(await refetchRecord())) {
      setIsChecking(false);
      return undefined;
    }
    const latestOrder = await getLatestOrderRef.current();
    setIsChecking(false);
    // The user may have left the screen while the order was being checked.
    if (!isMounted.current) return undefined;
    if (!latestOrder) onDisplayOrderErrorModal({ message: '' });
    return latestOrder && !hasInvalidField(latestOrder) ? latestOrder : undefined;
  };
  return { check, isChecking };
}
