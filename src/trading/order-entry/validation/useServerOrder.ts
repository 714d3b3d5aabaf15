import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { shallow } from 'zustand/shallow';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { type ServerTicket, type Ticket, type TicketVariables } from '../../data/graphql/Ticket';
import { after } from '~/platform/clock';
import { useLatest } from '../../screen-kit/useLatest';
import { type Obstacle } from './useCheckedPress';
import { type JudgedOrder } from './useLocalOrder';
import { useVolumeValidation } from './useVolumeValidation';

const fields = { volume: 'orderQuantityField', price: 'pendingOrderPriceField' } as const;

const faultIn = (ticket: Ticket | undefined, judged: readonly (keyof typeof fields)[]) =>
  judged.find((field) => ticket?.[fields[field]]?.valid === false);

/** Who goes on typing wants the last of it judged. */
async function judgeLast(
  ticket: ServerTicket,
  typed: () => TicketVariables,
  judged: readonly (keyof typeof fields)[],
): Promise<Obstacle | undefined> {
  for (;;) {
    const asked = typed();
    ticket.ask(asked);
    const answer = await ticket.settle();
    if (!answer) return 'silence';
    if (shallow(asked, typed())) return faultIn(answer, judged);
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
  const { shown } = useStore(ticket.answers$);
  const { volumeValidationMessage, priceValidationMessage } = useVolumeValidation(shown, quantity);
  return {
    /** The last answer, perhaps to what was typed before. */
    answer: shown,
    fault: faultIn(shown, judged),
    onePipValue: shown?.onePipValue ?? undefined,
    tradeValue: shown?.tradeValue ?? undefined,
    volumeMessage: quantity ? volumeValidationMessage : '',
    priceMessage: priceValidationMessage,
    judge: () => judgeLast(ticket, () => latest.current, judged),
  };
}
