import { useState } from 'react';
import { useLeave } from '../../frame/navigation/leaveRoute';
import { type SheetProps } from '../../frame/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';

/** The buttons of a confirmation. It stays while the request is on its way, and goes at the outcome. */
export function useAccept({
  onConfirmButtonPress,
  onModalClose,
}: Pick<OrderConfirmationParams, 'onConfirmButtonPress'> & SheetProps) {
  const [isAccepted, setIsAccepted] = useState(false);
  const leave = useLeave();
  return {
    acceptButtonDisabled: isAccepted,
    isSent: isAccepted,
    onPressCancel: onModalClose,
    onPressSubmitOrder: () => {
      setIsAccepted(true);
      onConfirmButtonPress(leave);
    },
  };
}
