/*
 * Connects the expiry control to the orderExpiry part of the form store and opens the selector
 * modal on request. The expanded state and chosen value live in the store, so they survive when
 * this section unmounts for a market order.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { OrderExpiry } from '../../order-controls/expiry/OrderExpiry';
import { type DisplayExpirySelector } from '../../order-controls/expiry/OrderExpirySelector';
import { type TicketFormStore } from './TicketFormState';

type Props = { formStore$: TicketFormStore; onDisplayExpirySelectorModal: DisplayExpirySelector };

/** Lets the user select the expiry for a limit or stop order. Collapsing the panel doesn't reset it. */
export function OrderExpirySection({ formStore$, onDisplayExpirySelectorModal }: Props) {
  const { visible, selectedValue } = useStore(formStore$, ({ orderExpiry }) => orderExpiry);
  // Tracks the modal only, separately from the expanded panel, and is lost on unmount.
  const [isExpirySelectorVisible, setIsExpirySelectorVisible] = useState(false);
  // Merges one or both keys into the nested object, since the store would otherwise replace it and
  // lose the key that wasn't passed.
  const change = (expiry: Partial<{ visible: boolean; selectedValue: typeof selectedValue }>) =>
    formStore$.setState(({ orderExpiry }) => ({ orderExpiry: { ...orderExpiry, ...expiry } }));
  return (
    <OrderExpiry
      expanded={visible}
      onExpandedChange={(isExpanded) => change({ visible: isExpanded })}
      selectedExpiryDate={selectedValue}
      isSelectorOpen={isExpirySelectorVisible}
      onOpenSelector={() => {
        setIsExpirySelectorVisible(true);
        // The modal gets the value selected at the time of the press and reports a new choice
        // through the callback.
        onDisplayExpirySelectorModal({
          handleExpiryChange: (choice) => change({ selectedValue: choice }),
          selectedExpiryDate: selectedValue,
          hideExpirySelector: () => setIsExpirySelectorVisible(false),
        });
      }}
      testID="ticket-order-expiry"
    />
  );
}
