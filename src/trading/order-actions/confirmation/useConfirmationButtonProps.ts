import { useState } from 'react';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';

/** The buttons of a confirmation. It stays while the request is on its way, and goes at the outcome. */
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
