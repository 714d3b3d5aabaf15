import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { type ServerTicket, type Ticket, type TicketVariables } from '../../data/graphql/Ticket';
import { runAfter } from '~/platform/clock';
import { useLatest } from '../../screen-kit/useLatest';
import { type ValidateOrder, type ValidationFailure } from './useCheckOrderBeforeConfirm';
import { type ValidatedOrder } from './useLocalOrderValidation';
import { useVolumeValidation } from './useVolumeValidation';

const ticketFieldByInput = { volume: 'orderQuantityField', price: 'pendingOrderPriceField' } as const;

/** The service judges no price that is missing. */
const findInvalidField = (
  ticket: Ticket | undefined,
  { type, price }: TicketVariables,
  judged: readonly (keyof typeof ticketFieldByInput)[],
) =>
  judged.find(
    (field) =>
      ticket?.[ticketFieldByInput[field]]?.valid === false || (field === 'price' && type !== 'MARKET' && !price),
  );

/** Who goes on typing wants the last of it judged: only an answer to exactly that counts, for the levels, too. */
async function validateLatestInput(
  ticket: ServerTicket,
  typed: () => TicketVariables,
  judged: readonly (keyof typeof ticketFieldByInput)[],
  settleLevels: Parameters<ValidateOrder>[0],
): Promise<ValidationFailure | undefined> {
  for (;;) {
    // The service measures the levels with the order that it was asked about last.
    ticket.updateVariables(typed());
    const [, answer] = await Promise.all([settleLevels(), ticket.waitForTicket()]);
    if (!answer) return 'silence';
    const last = typed();
    ticket.updateVariables(last);
    const { latestTicket, isCurrent } = ticket.state$.getState();
    if (isCurrent) return findInvalidField(latestTicket, last, judged);
  }
}

/** An order that the GraphQL service judges while it's typed: 300 ms after the last key, and at once for whoever goes on. */
export function useServerOrderValidation(
  ticket: ServerTicket,
  typed: TicketVariables,
  judged: readonly (keyof typeof ticketFieldByInput)[],
): ValidatedOrder & { answer?: Ticket } {
  const { symbol, type, side, quantity, price } = typed;
  const ask = useEffectEvent(() => ticket.updateVariables(typed));
  useEffect(() => ask(), [symbol, type, side]);
  useEffect(() => runAfter(DEBOUNCE_MS, () => ask()), [quantity, price]);

  const latest = useLatest(typed);
  const { latestTicket, quantity: judgedQuantity } = useStore(ticket.state$);
  const { volumeValidationMessage, priceValidationMessage } = useVolumeValidation(latestTicket, judgedQuantity);
  return {
    /** The last answer, perhaps to what was typed before. */
    answer: latestTicket,
    invalidField: findInvalidField(latestTicket, typed, judged),
    onePipValue: latestTicket?.onePipValue ?? undefined,
    tradeValue: latestTicket?.tradeValue ?? undefined,
    volumeMessage: quantity ? volumeValidationMessage : '',
    priceMessage: priceValidationMessage,
    validateOrder: (settleLevels) => validateLatestInput(ticket, () => latest.current, judged, settleLevels),
  };
}
