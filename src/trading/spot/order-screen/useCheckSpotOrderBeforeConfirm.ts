import { useState } from 'react';
import { type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { type RefetchRecord } from '../../order-entry/modify-screen/useRefetchRecord';
import { useLatest } from '../../screen-kit/useLatest';
import { useIsMounted } from '~/platform/useIsMounted';
import { type CalculatedSpotOrder, hasInvalidField } from './useCalculatedSpotOrder';

/** Gives the figures of the order exactly as it is typed now; nothing when nobody tells them. */
export type GetLatestSpotOrder = () => Promise<CalculatedSpotOrder | undefined>;

type CheckSpotOrderOptions = {
  /** For what may change elsewhere: it's read once more before it is judged. */
  refetchRecord?: RefetchRecord;
  getLatestOrder: GetLatestSpotOrder;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/** The way from the press on a button to the confirmation: it opens only for figures that are those of the form and in order. */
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
    // The user may have left meanwhile.
    if (!isMounted.current) return undefined;
    if (!latestOrder) onDisplayOrderErrorModal({ message: '' });
    return latestOrder && !hasInvalidField(latestOrder) ? latestOrder : undefined;
  };
  return { check, isChecking };
}
