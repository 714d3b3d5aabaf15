/*
 * Turns the state of an order ticket into a confirmation and, once that is accepted, a request to
 * create the order. The hook returns displayConfirmationModal, which fixes quantity, levels and
 * book liquidity in local constants and hands confirm a set of callbacks that close over them.
 * Later edits to the ticket therefore change neither the text on display nor the order that is
 * sent. The outcome either leaves the ticket or opens the error modal.
 */
import { useState } from 'react';
import { OrderActionType, type OrderType, Side } from '~/design-system';
import { now } from '~/platform/clock';
import { type OrderExpiryDate } from '../../data/calculations/orderExpiry';
import { useDisplayExpiryText } from '../../data/calculations/useDisplayExpiryText';
import { type FillType } from '../../data/enumerations/trading';
import { buildOrderRequest, type Legs } from '../../data/orders/buildOrderRequest';
import { useCreateOrderMutation } from '../../data/orders/useOrderMutations';
import { priceStore$ } from '../../data/prices/priceStore';
import { computeVwap } from '../../data/tracking/computeVwap';
import { legPrices, type LegSettings } from './legPrices';
import { type DisplayConfirmation, type DisplayOrderError } from './OrderConfirmationParams';
import { useConfirmedRequest } from './useConfirmedRequest';

type Props = LegSettings & {
  selectedSide?: Side;
  selectedOrderType: OrderType;
  symbol: string;
  name: string;
  amount?: number | string;
  /** Of a limit or stop order. */
  price?: number;
  expiry?: OrderExpiryDate;
  displayPrecision?: number;
  /** How a market order is to be filled. */
  fillType?: FillType;
  onDisplayConfirmationModal: DisplayConfirmation;
  onDisplayOrderErrorModal: DisplayOrderError;
  /** Leaves the ticket after a placed order. */
  onNavigationGoBack: () => void;
};

/** Places a new order: what the ticket holds when the confirmation opens is what is shown and sent. */
export function useCreateOrder({
  selectedSide,
  selectedOrderType,
  symbol,
  name,
  amount,
  price,
  expiry,
  displayPrecision,
  fillType,
  onDisplayConfirmationModal,
  onDisplayOrderErrorModal,
  onNavigationGoBack,
  ...legs
}: Props) {
  const displayExpiryText = useDisplayExpiryText();
  const { createOrder } = useCreateOrderMutation(['create-order', 'margin']);
  // Stands for this ticket.
  const [ticket] = useState(() => ({}));
  // The ticket object comes from state so that each render passes the same identity; an object
  // literal here would be a new one every time.
  const { confirm, isSending } = useConfirmedRequest(ticket);

  /** Takes the levels of the properties, unless newer ones are given. */
  const displayConfirmationModal = (levels: Legs<number> = legPrices(legs)) => {
    // A missing amount becomes NaN, and NaN > 0 is false, so the negated test below stops it
    // together with 0 and negative amounts. Writing quantity <= 0 instead would let NaN through.
    const quantity = Number(amount);
    if (!selectedSide || !(quantity > 0)) return;
    const book = priceStore$.get(symbol);
    // A buy is filled from the offers and a sell from the bids. A symbol with no book in the store
    // gives an empty list.
    const liquidity = (selectedSide === Side.Buy ? book?.offers : book?.bids) ?? [];
    const order = {
      instrument: symbol,
      orderType: selectedOrderType,
      side: selectedSide,
      quantity,
      price,
      expiry,
      displayPrecision,
      fillTypes: fillType && [fillType],
      ...levels,
    };
    confirm({
      name,
      open: (accept) =>
        onDisplayConfirmationModal({
          quantity,
          side: selectedSide,
          name,
          symbol,
          orderAction: OrderActionType.New,
          orderType: selectedOrderType,
          orderParameters: { expiry: displayExpiryText(expiry), price, displayPrecision, ...levels },
          onConfirmButtonPress: accept,
        }),
      // An expiry counts from the moment in which the order is sent.
      send: () => createOrder(buildOrderRequest('New', order, { experience: 'MARGIN', now: now() })),
      // The average is worked out over the liquidity read when the confirmation opened, not over
      // the book at the time the request goes out.
      latency: ({ id, transactionId }) => {
        const vwap = computeVwap(quantity, liquidity) ?? '';
        return {
          event: 'SubmittedOrder',
          instrument: symbol,
          size: quantity,
          type: selectedOrderType,
          orderId: id,
          transactionId,
          vwap,
          requestedPrice: Number(vwap),
          engineAfterPreflightDuration: 0,
        };
      },
      onDone: onNavigationGoBack,
      onFailed: (message) => onDisplayOrderErrorModal({ message }),
    });
  };
  return { displayConfirmationModal, displayExpiryText, mutationLoading: isSending };
}
