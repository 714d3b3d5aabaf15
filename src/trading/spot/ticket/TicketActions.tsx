import { useStore } from 'zustand';
import { ButtonType, DEFAULT_INSTRUMENT_PRECISION, type MessageKey, OrderType, useLocale } from '~/design-system';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { useCreateOrder } from '../../order-actions/actions/useCreateOrder';
import { FooterButton } from '../../order-entry/modify-screen/FooterButton';
import {
  type GetLatestSpotOrder,
  useCheckSpotOrderBeforeConfirm,
} from '../order-screen/useCheckSpotOrderBeforeConfirm';
import { type CalculatedSpotOrder, hasInvalidField } from '../order-screen/useCalculatedSpotOrder';
import { type SpotTicketFormState, type SpotTicketFormStore } from './spotTicketFormStore';

/** State of the order, calculated on the device or by the service. */
type TicketOrderStatus = {
  /** Whether the account may only close positions. */
  closeOnly: boolean;
  isMarketOpen: boolean;
  calculatedOrder: CalculatedSpotOrder;
  getLatestOrder: GetLatestSpotOrder;
};

export type TicketActionsProps = {
  formStore$: SpotTicketFormStore;
  instrument: Pick<InstrumentDetails, 'id' | 'name' | 'displayPrecision' | 'fillType'>;
  /** In milliseconds. */
  expirationTimeOffset?: number;
  /** Called after a limit or stop order has been placed. Closes the ticket. */
  onNavigationGoBack: () => void;
  /** Called after a market order has been placed. Closes the ticket. */
  onMarketOrderDone: () => void;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/**
 * Returns the reason why an order of this type can't be sent, or undefined if it can. Doesn't check the order's size.
 */
function getUnavailableReason(
  { selectedSide, selectedOrderType }: SpotTicketFormState,
  { closeOnly, isMarketOpen }: Pick<TicketOrderStatus, 'closeOnly' | 'isMarketOpen'>,
): MessageKey | undefined {
  if (selectedOrderType === OrderType.Stop && isSideBuy(selectedSide)) return 'stop_sell_orders_available';
  if (closeOnly) return 'only_close_modified_allowed';
  return isMarketOrder(selectedOrderType) && !isMarketOpen ? 'submit_market_closed' : undefined;
}

const isOrderComplete = ({ selectedOrderType, price }: SpotTicketFormState, { coins }: CalculatedSpotOrder) =>
  Boolean(coins && (isMarketOrder(selectedOrderType) || price));

/** Button that opens the confirmation. Shows why the order can't be sent, for example because the market is closed. */
export function TicketActions({
  formStore$,
  instrument,
  closeOnly,
  isMarketOpen,
  calculatedOrder,
  getLatestOrder,
  ...screen
}: TicketActionsProps & TicketOrderStatus) {
  const { lang } = useLocale();
  const { id: symbol, name, displayPrecision = DEFAULT_INSTRUMENT_PRECISION, fillType } = instrument;
  const form = useStore(formStore$);
  const { displayConfirmationModal, mutationLoading } = useCreateOrder({
    ...screen,
    ticket: formStore$,
    symbol,
    name,
    displayPrecision,
    fillType: fillType?.[0],
  });
  const { check, isChecking } = useCheckSpotOrderBeforeConfirm({ ...screen, getLatestOrder });
  useLoader(mutationLoading || isChecking);

  const unavailableReason = getUnavailableReason(form, { closeOnly, isMarketOpen });
  const isBuying = isSideBuy(form.selectedSide);
  const confirm = async () => {
    const latestOrder = await check();
    // The user may have changed the form while the order was being checked.
    const currentForm = formStore$.getState();
    if (
      !latestOrder ||
      getUnavailableReason(currentForm, { closeOnly, isMarketOpen }) ||
      !isOrderComplete(currentForm, latestOrder)
    )
      return;
    displayConfirmationModal({ ...currentForm, amount: latestOrder.coins, estimates: latestOrder.estimates });
  };
  return (
    <FooterButton
      type={isBuying ? ButtonType.Buy : ButtonType.Sell}
      title={lang(unavailableReason ?? (isBuying ? 'buy' : 'sell'))}
      disabled={
        Boolean(unavailableReason) ||
        hasInvalidField(calculatedOrder) ||
        !isOrderComplete(form, calculatedOrder) ||
        mutationLoading ||
        isChecking
      }
      onPress={() => void confirm()}
    />
  );
}
