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
  /** Of the pending order, or of the trade for the type MARKET. */
  orderId?: string;
  selectedOrderType?: OrderType;
  selectedSide?: Side;
  symbol?: string;
  name?: string;
  /** Is shown, not sent. */
  amount?: number;
  /** Of an order, to be changed; of a trade, at which it was opened. */
  price?: number;
  /** What the user has chosen, if anything. */
  expiry?: OrderExpiryDate | null;
  /** When the order ends unless another expiry is chosen. */
  originalExpiryDate?: number | null;
  /** In milliseconds. */
  expirationTimeOffset?: number;
  displayPrecision?: number;
  /** Gets what is about to be sent. */
  onModify?: (values: Levels<number> & { price?: number }) => void;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Leaves the screen after a success. */
  onNavigationGoBack: () => void;
};

/** Changes a pending order, or the levels of an open trade. */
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

  /** A level that isn't given is removed. The estimates are those of a spot order. */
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
      open: (accept) =>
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
      latency: ({ id, transactionId }) => ({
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
      after: [() => toast(toastMessage, { severity: ToastSeverity.Success })],
      onDone: onNavigationGoBack,
      onFailed: (message) => onDisplayOrderErrorModal({ message }),
    });
  };
  return { displayConfirmationModal, displayExpiryText, mutationLoading: isSending };
}
