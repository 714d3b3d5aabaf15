import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { type ServerTicket, type Ticket, type TicketVariables } from '../../data/graphql/Ticket';
import { after } from '~/platform/clock';
import { useLatest } from '../../screen-kit/useLatest';
import { type Judge, type Obstacle } from './useCheckedPress';
import { type JudgedOrder } from './useLocalOrder';
import { useVolumeValidation } from './useVolumeValidation';

const fields = { volume: 'orderQuantityField', price: 'pendingOrderPriceField' } as const;

/** The service judges no price that is missing. */
const faultIn = (
  ticket: Ticket | undefined,
  { type, price }: TicketVariables,
  judged: readonly (keyof typeof fields)[],
) =>
  judged.find(
    (field) => ticket?.[fields[field]]?.valid === false || (field === 'price' && type !== 'MARKET' && !price),
  );

/** Who goes on typing wants the last of it judged: only an answer to exactly that counts, for the levels, too. */
async function judgeLast(
  ticket: ServerTicket,
  typed: () => TicketVariables,
  judged: readonly (keyof typeof fields)[],
  settleLevels: Parameters<Judge>[0],
): Promise<Obstacle | undefined> {
  for (;;) {
    // The service measures the levels with the order that it was asked about last.
    ticket.ask(typed());
    const [, answer] = await Promise.all([settleLevels(), ticket.settle()]);
    if (!answer) return 'silence';
    const last = typed();
    ticket.ask(last);
    const { shown, isCurrent } = ticket.answers$.getState();
    if (isCurrent) return faultIn(shown, last, judged);
  }
}

/** An order that the GraphQL service judges while it's typed: 300 ms after the last key, and at once for whoever goes on. */
export function useServerOrder(
  ticket: ServerTicket,
  typed: TicketVariables,
  judged: readonly (keyof typeof fields)[],
): JudgedOrder & { answer?: Ticket } {
  const { symbol, type, side, quantity, price } = typed;
  const ask = useEffectEvent(() => ticket.ask(typed));
  useEffect(() => ask(), [symbol, type, side]);
  useEffect(() => after(DEBOUNCE_MS, () => ask()), [quantity, price]);

  const latest = useLatest(typed);
  const { shown, quantity: judgedQuantity } = useStore(ticket.answers$);
  const { volumeValidationMessage, priceValidationMessage } = useVolumeValidation(shown, judgedQuantity);
  return {
    /** The last answer, perhaps to what was typed before. */
    answer: shown,
    fault: faultIn(shown, typed, judged),
    onePipValue: shown?.onePipValue ?? undefined,
    tradeValue: shown?.tradeValue ?? undefined,
    volumeMessage: quantity ? volumeValidationMessage : '',
    priceMessage: priceValidationMessage,
    judge: (settleLevels) => judgeLast(ticket, () => latest.current, judged, settleLevels),
  };
}
