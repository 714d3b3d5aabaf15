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

/** Returns the first invalid field. Also checks for a missing price, which the service doesn't validate. */
const findInvalidField = (
  ticket: Ticket | undefined,
  { type, price }: TicketVariables,
  validatedFields: readonly (keyof typeof ticketFieldByInput)[],
) =>
  validatedFields.find(
    (field) =>
      ticket?.[ticketFieldByInput[field]]?.valid === false || (field === 'price' && type !== 'MARKET' && !price),
  );

/**
 * Repeats the validation until the result, the take profit and the stop loss match the latest input, because the user
 * may continue typing.
 */
async function validateLatestInput(
  ticket: ServerTicket,
  getInput: () => TicketVariables,
  validatedFields: readonly (keyof typeof ticketFieldByInput)[],
  settleLevels: Parameters<ValidateOrder>[0],
): Promise<ValidationFailure | undefined> {
  for (;;) {
    // The service calculates the take profit and stop loss for the last order it received.
    ticket.updateVariables(getInput());
    const [, response] = await Promise.all([settleLevels(), ticket.waitForTicket()]);
    if (!response) return 'timeout';
    const latestInput = getInput();
    ticket.updateVariables(latestInput);
    const { latestTicket, isCurrent } = ticket.state$.getState();
    if (isCurrent) return findInvalidField(latestTicket, latestInput, validatedFields);
  }
}

/** Validates an order through the GraphQL service, 300 ms after the last keystroke or immediately on submission. */
export function useServerOrderValidation(
  ticket: ServerTicket,
  input: TicketVariables,
  validatedFields: readonly (keyof typeof ticketFieldByInput)[],
): ValidatedOrder & { latestTicket?: Ticket } {
  const { symbol, type, side, quantity, price } = input;
  const sendInput = useEffectEvent(() => ticket.updateVariables(input));
  useEffect(() => sendInput(), [symbol, type, side]);
  useEffect(() => runAfter(DEBOUNCE_MS, () => sendInput()), [quantity, price]);

  const latestInput = useLatest(input);
  const { latestTicket, variables: validatedInput } = useStore(ticket.state$);
  const { volumeValidationMessage, priceValidationMessage } = useVolumeValidation(
    latestTicket,
    validatedInput?.quantity,
  );
  return {
    /** Last response from the service, which may belong to earlier input. */
    latestTicket,
    invalidField: findInvalidField(latestTicket, input, validatedFields),
    onePipValue: latestTicket?.onePipValue ?? undefined,
    tradeValue: latestTicket?.tradeValue ?? undefined,
    volumeMessage: quantity ? volumeValidationMessage : '',
    priceMessage: priceValidationMessage,
    validateOrder: (settleLevels) =>
      validateLatestInput(ticket, () => latestInput.current, validatedFields, settleLevels),
  };
}
