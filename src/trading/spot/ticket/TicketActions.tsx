import { useState } from 'react';
import { useStore } from 'zustand';
import { ButtonType, DEFAULT_INSTRUMENT_PRECISION, OrderType, type TextKey, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { isMarketOrder, isSideBuy } from '../../data/calculations/orderUtilities';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { useLoader } from '../../data/loader/loaders';
import { type DisplayConfirmation, type DisplayOrderError } from '../../order-actions/actions/OrderConfirmationParams';
import { useCreateOrder } from '../../order-actions/actions/useCreateOrder';
import { FootButton } from '../../order-entry/modify-screen/FootButton';
import { isWrong, type SpotFigures } from '../order-screen/useSpotOrder';
import { type SpotForm, type SpotFormState } from './spotForm';

export type TicketActionsProps = {
  formStore$: SpotForm;
  instrument: Pick<InstrumentDetails, 'id' | 'name' | 'displayPrecision' | 'fillType'>;
  /** In milliseconds. */
  expirationTimeOffset?: number;
  figures: SpotFigures;
  /** The figures of the order exactly as it is typed now; nothing when nobody tells them. */
  settle: () => Promise<SpotFigures | undefined>;
  /** Leaves the ticket after a limit or stop order. */
  onNavigationGoBack: () => void;
  /** The same after a quick one. */
  onMarketOrderDone: () => void;
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
};

type Order = Pick<SpotFormState, 'selectedSide' | 'selectedOrderType'>;

/** Why this order can't be sent whatever its size. */
export function barrierOf(
  { selectedSide, selectedOrderType }: Order,
  { closeOnly = false, isMarketOpen = true },
): TextKey | undefined {
  if (selectedOrderType === OrderType.Stop && isSideBuy(selectedSide)) return 'stop_sell_orders_available';
  if (closeOnly) return 'only_close_modified_allowed';
  return isMarketOrder(selectedOrderType) && !isMarketOpen ? 'submit_market_closed' : undefined;
}

/** The button that opens the confirmation, or says why there is none. */
export function TicketActions({ formStore$, instrument, figures, settle, ...screen }: TicketActionsProps) {
  const { lang } = useLocale();
  const { closeOnly } = useAccount();
  const { id: symbol, name, displayPrecision = DEFAULT_INSTRUMENT_PRECISION, fillType } = instrument;
  const isMarketOpen = useIsMarketOpen(symbol);
  const form = useStore(formStore$);
  const { selectedSide: side, selectedOrderType: orderType, price } = form;
  const { displayConfirmationModal, mutationLoading } = useCreateOrder({
    ...screen,
    ticket: formStore$,
    symbol,
    name,
    displayPrecision,
    fillType: fillType?.[0],
  });
  const [isChecking, setIsChecking] = useState(false);
  useLoader(mutationLoading || isChecking);

  const barrier = barrierOf(form, { closeOnly, isMarketOpen });
  const isIncomplete = !figures.coins || (!isMarketOrder(orderType) && !price);
  const confirm = async () => {
    setIsChecking(true);
    const settled = await settle();
    setIsChecking(false);
    if (!settled) screen.onDisplayOrderErrorModal({ message: '' });
    if (!settled || isWrong(settled)) return;
    const now = formStore$.getState();
    displayConfirmationModal({ ...now, amount: settled.coins, estimates: settled.estimates });
  };
  return (
    <FootButton
      type={isSideBuy(side) ? ButtonType.Buy : ButtonType.Sell}
      title={lang(barrier ?? (isSideBuy(side) ? 'buy' : 'sell'))}
      disabled={Boolean(barrier) || isWrong(figures) || isIncomplete || mutationLoading || isChecking}
      onPress={() => void confirm()}
    />
  );
}
