import { useStore } from 'zustand';
import { ButtonType, DEFAULT_INSTRUMENT_PRECISION, OrderType, type TextKey, useLocale } from '~/design-system';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { type DisplayConfirmation, type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { useCreateOrder } from '../../order-actions/actions/useCreateOrder';
import { FootButton } from '../../order-entry/modify-screen/FootButton';
import { type Settle, useSettledPress } from '../order-screen/useSettledPress';
import { isWrong, type SpotFigures } from '../order-screen/useSpotOrder';
import { type SpotForm, type SpotFormState } from './spotForm';

/** What is told of the order, on the device or by the service. */
type Source = {
  /** The account may only close. */
  closeOnly: boolean;
  isMarketOpen: boolean;
  figures: SpotFigures;
  settle: Settle;
};

export type TicketActionsProps = {
  formStore$: SpotForm;
  instrument: Pick<InstrumentDetails, 'id' | 'name' | 'displayPrecision' | 'fillType'>;
  /** In milliseconds. */
  expirationTimeOffset?: number;
  /** Leaves the ticket after a limit or stop order. */
  onNavigationGoBack: () => void;
  /** The same after a quick one. */
  onMarketOrderDone: () => void;
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
};

/** Why this order can't be sent whatever its size. */
function barrierOf(
  { selectedSide, selectedOrderType }: SpotFormState,
  { closeOnly, isMarketOpen }: Pick<Source, 'closeOnly' | 'isMarketOpen'>,
): TextKey | undefined {
  if (selectedOrderType === OrderType.Stop && isSideBuy(selectedSide)) return 'stop_sell_orders_available';
  if (closeOnly) return 'only_close_modified_allowed';
  return isMarketOrder(selectedOrderType) && !isMarketOpen ? 'submit_market_closed' : undefined;
}

const isComplete = ({ selectedOrderType, price }: SpotFormState, { coins }: SpotFigures) =>
  Boolean(coins && (isMarketOrder(selectedOrderType) || price));

/** The button that opens the confirmation, or says why there is none. */
export function TicketActions({
  formStore$,
  instrument,
  closeOnly,
  isMarketOpen,
  figures,
  settle,
  ...screen
}: TicketActionsProps & Source) {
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
  const { check, isChecking } = useSettledPress({ ...screen, settle });
  useLoader(mutationLoading || isChecking);

  const barrier = barrierOf(form, { closeOnly, isMarketOpen });
  const isBuying = isSideBuy(form.selectedSide);
  const confirm = async () => {
    const settled = await check();
    // The form may have been turned to another order meanwhile.
    const now = formStore$.getState();
    if (!settled || barrierOf(now, { closeOnly, isMarketOpen }) || !isComplete(now, settled)) return;
    displayConfirmationModal({ ...now, amount: settled.coins, estimates: settled.estimates });
  };
  return (
    <FootButton
      type={isBuying ? ButtonType.Buy : ButtonType.Sell}
      title={lang(barrier ?? (isBuying ? 'buy' : 'sell'))}
      disabled={Boolean(barrier) || isWrong(figures) || !isComplete(form, figures) || mutationLoading || isChecking}
      onPress={() => void confirm()}
    />
  );
}
