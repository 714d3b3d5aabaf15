/*
 * Turns presses on the buy and sell buttons into a side selection or an order confirmation.
 * Selecting a side writes it to the form store, and confirming settles the risk levels, validates
 * volume and price against the latest prices, then either focuses the first invalid field or opens
 * the confirmation. NextStep reads the same store to explain the current state. Live prices are
 * subscribed to in a child component, while confirm reads them once at the press.
 */
import { useStore } from 'zustand';
import { type Side, useLocale } from '~/design-system';
import { calculateSpread } from '../../data/calculations/pips';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useLoader } from '../../data/loader/loaders';
import { getBestAsk, getBestBid } from '../../data/prices/bestPrices';
import { priceStore$ } from '../../data/prices/priceStore';
import { usePriceAsk, usePriceBid } from '../../data/prices/usePrices';
import { useScreenStatus } from '../../screen-kit/device/useScreenStatus';
import {
  type DisplayOrderConfirmation,
  type DisplayOrderError,
} from '../../order-actions/actions/OrderConfirmationParams';
import { useCreateOrder } from '../../order-actions/actions/useCreateOrder';
import { BuySellButtonGroup } from '../../order-controls/BuySellButtonGroup';
import { NextStep } from './NextStep';
import { getPriceErrorMessage, getVolumeErrorMessage } from './orderValidationMessages';
import { type TicketFormStore } from './TicketFormState';
import { type TicketFieldRefs } from './useTicketFieldRefs';

export type TicketBuySellButtonGroupProps = {
  formStore$: TicketFormStore;
  instrumentDetails: InstrumentDetails;
  symbol: string;
  name: string;
  pipLocation: number;
  disabled: boolean;
  /**
   * Handles attached by the form fields elsewhere in the ticket. They are null while the matching
   * section isn't mounted.
   */
  fields: TicketFieldRefs;
  onNavigationGoBack: () => void;
  onDisplayOrderErrorModal: DisplayOrderError;
  onDisplayConfirmationModal: DisplayOrderConfirmation;
  testID?: string;
};

/**
 * Buy and sell buttons for the ticket. The first press selects a side. The next one opens the confirmation if the order
 * is valid.
 */
export function TicketBuySellButtonGroup({
  formStore$,
  instrumentDetails,
  symbol,
  name,
  pipLocation,
  disabled,
  fields,
  testID = 'ticket-buy-sell-button-group',
  ...callbacks
}: TicketBuySellButtonGroupProps) {
  const { lang } = useLocale();
  const { isKeyboardOpen } = useScreenStatus();
  // Subscribes to the side alone, so typing an amount or price doesn't re-render the group.
  const selectedSide = useStore(formStore$, (form) => form.selectedSide);
  // Uses the first supported fill type, or undefined if the list is missing or empty.
  const { displayConfirmationModal, mutationLoading } = useCreateOrder({
    ...callbacks,
    ticket: formStore$,
    symbol,
    name,
    displayPrecision: instrumentDetails.displayPrecision,
    fillType: instrumentDetails.fillType?.[0],
  });
  useLoader(mutationLoading);

  const confirm = async () => {
    // Must come first: the store is read after the wait, so changes made while the levels settle
    // are included. The result is undefined if risk management isn't mounted, and then no
    // confirmation opens.
    const levels = await fields.levels.current?.settle();
    // The flag is set on this copy so that both checks run as for a submitted form. The store gets
    // the actual outcome below.
    const form = { ...formStore$.getState(), isIncomplete: true };
    // Read straight from the store, because hooks can't be called in a press handler and prices
    // from the last render may be outdated after the wait.
    const price = priceStore$.get(symbol);
    const market = { bid: getBestBid(price), offer: getBestAsk(price) };
    const isVolumeInvalid = getVolumeErrorMessage(form, instrumentDetails, lang) !== '';
    const isPriceInvalid = getPriceErrorMessage(form, instrumentDetails, market, lang) !== '';
    const isIncomplete = isVolumeInvalid || isPriceInvalid;
    // The volume and price fields validate the stored form, including this flag, so a failed
    // attempt is reflected in their messages. A successful one clears it.
    formStore$.setState({ isIncomplete });
    // The volume wins if both are invalid, matching the order of the fields on screen. Falsy
    // levels stop the confirmation even if volume and price are valid.
    if (isIncomplete) fields.entry.current?.focusInvalidField(isVolumeInvalid ? 'volume' : 'price');
    else if (levels) displayConfirmationModal({ ...form, expiry: form.orderExpiry.selectedValue, ...levels });
  };

  // There is no space for the buttons while the keyboard is open.
  if (isKeyboardOpen) return null;
  // The component stays mounted while the keyboard hides it, so a running request keeps its state.
  // Selecting a side clears isIncomplete, so an earlier failed attempt doesn't carry over to the
  // new side.
  return (
    <>
      <NextStep
        formStore$={formStore$}
        instrumentDetails={instrumentDetails}
        symbol={symbol}
        isSending={mutationLoading}
      />
      <LiveBuySellButtons
        symbol={symbol}
        pipLocation={pipLocation}
        selectedSide={selectedSide}
        disabled={disabled || mutationLoading}
        onSideSelect={(side) => formStore$.setState({ selectedSide: side, isIncomplete: false })}
        onSideConfirm={() => void confirm()}
        testID={testID}
      />
    </>
  );
}

type LiveBuySellButtonsProps = Pick<TicketBuySellButtonGroupProps, 'symbol' | 'pipLocation' | 'disabled' | 'testID'> & {
  selectedSide?: Side;
  onSideSelect: (side: Side) => void;
  /**
   * The group's confirm handler ignores the side argument and uses the one in the store.
   */
  onSideConfirm: (side: Side) => void;
};

/** Separate component, so that price updates only re-render the buttons. */
function LiveBuySellButtons({ symbol, disabled, ...group }: LiveBuySellButtonsProps) {
  // A price of 0 is treated as missing. With a bid of 1.1 and an ask of 0, the buy price and the
  // spread are undefined and both buttons are disabled, because one missing side blocks the other
  // too.
  const sellPrice = usePriceBid(symbol) || undefined;
  const buyPrice = usePriceAsk(symbol) || undefined;
  const isDisabled = disabled || !sellPrice || !buyPrice;
  return (
    <BuySellButtonGroup
      {...group}
      sellPrice={sellPrice}
      buyPrice={buyPrice}
      spread={sellPrice && buyPrice && calculateSpread(buyPrice, sellPrice, group.pipLocation)}
      sellDisabled={isDisabled}
      buyDisabled={isDisabled}
    />
  );
}
