/*
 * Has the GraphQL service work out a spot order from the coins or the cash that the user types. On
 * each change of the input, the hook asks through the ticket and turns the shown answer into
 * figures, so these can lag behind the form. The exchange has two steps: the answer to typed cash
 * gives the coins, and these go back as `quantity`, from which the costs are told. `settle` runs
 * both steps on demand and repeats them until the input has stopped changing.
 */
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { shallow } from 'zustand/shallow';
import { isMarketOrder } from '../../data/calculations/orderUtilities';
import { PembloOrderTypeToOrderType, PembloSideToSide } from '../../data/enumerations/conversions';
import { DEBOUNCE_MS } from '../../data/enumerations/trading';
import { type ServerTicket, type Ticket, type TicketVariables } from '../../data/graphql/Ticket';
import { useDebounce } from '../../data/common/useDebounce';
import { useLatest } from '../../screen-kit/useLatest';
import { type CoinsAndCash } from './coinsAndCash';
import { type SpotFigures, type SpotInput } from './useSpotOrder';
import { useTicketValidations } from './useTicketValidations';

/** The coins and the cash, of which the service tells the one that isn't typed. */
function pairOf({ source, coins, cash }: CoinsAndCash, ticket: Ticket | undefined): CoinsAndCash {
  // An empty or zero value gets no counterpart, so a cleared field isn't shown beside an amount
  // from an earlier answer.
  if (!(source === 'CURRENCY' ? cash : coins)) return source === 'CURRENCY' ? { source, cash } : { source, coins };
  return source === 'CURRENCY'
    ? { source, cash, coins: ticket?.unitToCurrencyUnitField?.value ?? undefined }
    : { source, coins, cash: ticket?.unitToCurrencyCurrencyField?.value ?? undefined };
}

/**
 * Only the typed side is sent: with source 'CURRENCY', cash 50 and coins 2, the field is
 * 'CURRENCY' and the value 50. Without a source, it is 'UNIT' and the coins, or 0.
 */
const variablesOf = ({ side, orderType, price, ...pair }: SpotInput): Partial<TicketVariables> => ({
  type: PembloOrderTypeToOrderType[orderType],
  side: PembloSideToSide[side],
  price: isMarketOrder(orderType) ? undefined : price || undefined,
  unitToCurrencyField: pair.source ?? 'UNIT',
  unitToCurrencyValue: (pair.source === 'CURRENCY' ? pair.cash : pair.coins) ?? 0,
});

/**
 * A missing verdict becomes null, which stays distinct from false.
 */
const checkOf = (field: { valid?: boolean | null } | null | undefined, message: string) => ({
  valid: field?.valid ?? null,
  message,
});

const estimatesOf = ({ estimatedFees = null, estimatedProceeds = null, estimatedTotal = null }: Ticket = {}) => ({
  estimatedFees,
  estimatedProceeds,
  estimatedTotal,
  estimatedFee: estimatedFees ?? 0,
});

type Market = { bid: number; offer: number };

/** Who goes on typing wants the last of it ordered. */
async function settleLast(
  ticket: ServerTicket,
  symbol: string,
  present: () => SpotInput,
  figuresOf: (answer: Ticket, typed: SpotInput) => SpotFigures,
): Promise<SpotFigures | undefined> {
  // Each round starts from the newest input. For typed cash of 100 that is answered with 0.5
  // coins, the second request carries quantity 0.5.
  for (;;) {
    const typed = present();
    ticket.ask({ symbol, ...variablesOf(typed) });
    const answer = await ticket.settle();
    if (!answer) return undefined;
    const coins = pairOf(typed, answer).coins;
    // What the order will cost is told for `quantity`, which may still be that of an earlier input.
    const order = { ...variablesOf(typed), quantity: coins ?? 0 };
    ticket.ask(order);
    const final = await ticket.settle();
    if (!final) return undefined;
    // The form asks on by itself, and may have asked for other coins meanwhile.
    ticket.ask(order);
    // `shallow` compares field by field, because an equal input may be a new object. `coins` comes
    // last so that the result has the quantity that was sent.
    if (ticket.answers$.getState().isCurrent && shallow(typed, present())) return { ...figuresOf(final, typed), coins };
  }
}

/** A spot order that the GraphQL service works out. What is shown may belong to the input before; `settle` never does. */
export function useServerSpotOrder(ticket: ServerTicket, symbol: string, input: SpotInput, market?: Market) {
  const { shown } = useStore(ticket.answers$);
  const texts = useTicketValidations(shown);
  const pair = pairOf(input, shown);
  const quantity = useDebounce(pair.coins, DEBOUNCE_MS);
  const { side, orderType, price, coins, cash, source } = input;
  const ask = useEffectEvent(() => ticket.ask({ symbol, ...variablesOf(input), quantity: quantity ?? 0 }));
  // Lists the fields instead of `input`, so a new object with equal values doesn't ask again.
  // `quantity` is included because it changes later, once the answer has arrived and the debounce
  // has passed.
  useEffect(() => ask(), [symbol, side, orderType, price, coins, cash, source, quantity]);

  const figuresOf = (answer: Ticket | undefined, typed: SpotInput): SpotFigures => ({
    ...pairOf(typed, answer),
    estimates: estimatesOf(answer),
    checks: {
      coins: checkOf(answer?.unitToCurrencyUnitField, texts.volumeValidationMessage),
      cash: checkOf(answer?.unitToCurrencyCurrencyField, texts.amountValidationMessage),
      price: checkOf(answer?.pendingOrderPriceField, texts.priceValidationMessage),
    },
    marketPrice: side === 'buy' ? market?.offer : market?.bid,
  });

  // Lets a running `settle` see what is typed after it was called.
  const latest = useLatest(input);
  const settle = () => settleLast(ticket, symbol, () => latest.current, figuresOf);
  return { answer: shown, figures: figuresOf(shown, input), settle };
}
