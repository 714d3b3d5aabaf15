import { OrderActionType, type OrderType, Side, ToastSeverity, useLocale } from '~/design-system';
import { getServerTime } from '~/platform/clock';
import { useAccount } from '../../data/account/AccountProvider';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { buildOrderRequest, type Levels } from '../../data/orders/buildOrderRequest';
import { useModifyOrderMutation, useModifyTradeMutation } from '../../data/orders/useOrderMutations';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';
import { type DisplayOrderConfirmation, type DisplayOrderError, type SpotEstimates } from './OrderConfirmationParams';
import { useRequestWithConfirmation } from './useRequestWithConfirmation';

type Props = {
  /** ID of the pending order, or of the trade if the order type is MARKET. */
  orderId?: string;
  selectedOrderType?: OrderType;
  selectedSide?: Side;
  symbol?: string;
  name?: string;
  /** Only displayed, not sent. */
  amount?: number;
  /** New order price, or the opening price of a trade. */
  price?: number;
  /** Expiry selected by the user, if any. */
  expiry?: OrderExpiryDate | null;
  /** Current expiry time, kept unless the user selects another one. */
  originalExpiryDate?: number | null;
  /** Offset added to the expiry time for some instruments, in milliseconds. */
  expirationTimeOffset?: number;
  displayPrecision?: number;
  /** Called with the new values just before they are sent. */
  onModify?: (values: Levels<number> & { price?: number }) => void;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Closes the screen after the order or trade has been modified. */
  onNavigationGoBack: () => void;
};

/** Asks for confirmation, then modifies a pending order, or an open trade's take profit and stop loss. */
export function useModifyOrder({
  orderId = '',
  selectedOrderType,
  selectedSide,
  symbol,
  name = symbol ?? '',
  amount,
  price,
  expiry,
  originalExpiryDate,
  expirationTimeOffset,
  displayPrecision,
  onModify,
  onDisplayConfirmationModal,
  onDisplayOrderErrorModal,
  onNavigationGoBack,
}: Props) {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  const displayExpiryText = useDisplayExpiryText();
  const isTrade = isMarketOrder(selectedOrderType);
  const experience = useAccount().experience ?? 'MARGIN';
  const isSpot = experience === 'SPOT';
  const { modifyOrder } = useModifyOrderMutation(['modify-order', experience.toLowerCase()], orderId);
  const { modifyTrade } = useModifyTradeMutation(['modify-trade', experience.toLowerCase()], orderId);
  const { confirm, isSending } = useRequestWithConfirmation(`${isTrade ? 'trade' : 'order'} ${orderId}`);

  /**
   * Opens the confirmation sheet. An existing take profit or stop loss that `levels` doesn't contain is removed.
   * `estimates` is only for spot orders.
   */
  const displayConfirmationModal = (levels: Levels<number>, estimates?: SpotEstimates) => {
    if (!amount || !symbol || !selectedSide || !selectedOrderType) {
      onDisplayOrderErrorModal({ message: 'Something went wrong with order modification.' });
      return;
    }
    const order = {
      instrument: symbol,
      orderType: selectedOrderType,
      side: selectedSide,
      price,
      expiry,
      expiryTime: originalExpiryDate,
      displayPrecision,
      ...levels,
    };
    const send = isTrade ? modifyTrade : modifyOrder;
    const requestOptions = { experience, expiryOffsetMs: expirationTimeOffset };

    const type = isTrade ? [] : [lang(selectedOrderType === 'LIMIT' ? 'limit' : 'stop')];
    const orderDescription = isSpot
      ? [amount, name, ...type]
      : [...type, name, lang(getVolumeMessageKeys(symbol).amount, { count: amount, amount })];
    const side = lang(selectedSide === Side.Buy ? 'buy' : 'sell');
    const toastMessage =
      isSpot && isTrade
        ? lang('risk_management_save')
        : [side, ...orderDescription, '-', lang(isTrade ? 'trade_modified' : 'order_modified')].join(' ');

    confirm({
      name,
      openConfirmation: (accept) =>
        onDisplayConfirmationModal({
          quantity: amount,
          side: selectedSide,
          name,
          symbol,
          orderAction: OrderActionType.Modify,
          orderType: selectedOrderType,
          orderParameters: {
            price,
            displayPrecision,
            expiry: displayExpiryText(expiry, originalExpiryDate),
            ...levels,
            ...estimates,
          },
          onConfirmButtonPress: accept,
        }),
      onAccepted: () => onModify?.({ price, ...levels }),
      send: () => send(buildOrderRequest('Modify', order, { ...requestOptions, now: getServerTime() })),
      getLatencyData: ({ id, transactionId }) => ({
        event: 'ModifyOrder',
        instrument: symbol,
        size: 0,
        type: selectedOrderType,
        orderId: id,
        transactionId,
        vwap: '0',
        requestedPrice: 0,
        engineAfterPreflightDuration: 0,
      }),
      successCallbacks: [() => toast(toastMessage, { severity: ToastSeverity.Success })],
      onDone: onNavigationGoBack,
      onFailed: (message) => onDisplayOrderErrorModal({ message }),
    });
  };
  return { displayConfirmationModal, displayExpiryText, mutationLoading: isSending };
}
