import { useState } from 'react';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';

/**
 * Returns the button props for a confirmation sheet. The sheet stays open while the request is in flight, and closes
 * once the outcome is known.
 */
export function useConfirmationButtonProps({
  onConfirmButtonPress,
  onModalClose,
}: Pick<OrderConfirmationParams, 'onConfirmButtonPress'> & SheetProps) {
  const [isAccepted, setIsAccepted] = useState(false);
  const closeSheet = useCloseScreen();
  return {
    acceptButtonDisabled: isAccepted,
    isSent: isAccepted,
    onPressCancel: onModalClose,
    onPressSubmitOrder: () => {
      setIsAccepted(true);
      onConfirmButtonPress(closeSheet);
    },
  };
}
