import { useState } from 'react';
import { type SheetProps } from '../../frame/sheets/openSheet';
import { type OrderConfirmationParams } from '../actions/OrderConfirmationParams';

/** The buttons of a confirmation. It stays while the request is on its way, and then closes itself. */
export function useAccept({
  onConfirmButtonPress,
  onModalClose,
}: Pick<OrderConfirmationParams, 'onConfirmButtonPress'> & SheetProps) {
  const [isAccepted, setIsAccepted] = useState(false);
  return {
    acceptButtonDisabled: isAccepted,
    onPressCancel: onModalClose,
    onPressSubmitOrder: () => {
      setIsAccepted(true);
      void onConfirmButtonPress().finally(onModalClose);
    },
  };
}
