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
import { type CalculatedSpotOrder, type SpotOrderInput } from './useCalculatedSpotOrder';
import { useTicketValidations } from './useTicketValidations';

/**
 * Returns an order's size in coins and in cash: the value that the user has entered, and the other one as calculated by
 * the service.
 */
function getCoinsAndCash({ source, coins, cash }: CoinsAndCash, ticket: Ticket | undefined): CoinsAndCash {
  if (!source) return { coins, cash };
  if (!(source === 'CURRENCY' ? cash : coins)) return source === 'CURRENCY' ? { source, cash } : { source, coins };
  return source === 'CURRENCY'
    ? { source, cash, coins: ticket?.unitToCurrencyUnitField?.value ?? undefined }
    : { source, coins, cash: ticket?.unitToCurrencyCurrencyField?.value ?? undefined };
}

const buildTicketVariables = ({ side, orderType, price, ...pair }: SpotOrderInput): Partial<TicketVariables> => ({
  type: PembloOrderTypeToOrderType[orderType],
  side: PembloSideToSide[side],
  price: isMarketOrder(orderType) ? undefined : price || undefined,
  unitToCurrencyField: pair.source ?? 'UNIT',
  unitToCurrencyValue: (pair.source === 'CURRENCY' ? pair.cash : pair.coins) ?? 0,
});

const isCalculatedFor = (input: SpotOrderInput, variables: Partial<TicketVariables> = {}) =>
  Object.entries(buildTicketVariables(input)).every(
    ([name, value]) => variables[name as keyof TicketVariables] === value,
  );

const toFieldValidation = (field: { valid?: boolean | null } | null | undefined, message: string) => ({
  valid: field?.valid ?? null,
  message,
});

const getOrderEstimates = ({ estimatedFees = null, estimatedProceeds = null, estimatedTotal = null }: Ticket = {}) => ({
  estimatedFees,
  estimatedProceeds,
  estimatedTotal,
  estimatedFee: estimatedFees ?? 0,
});

type Market = { bid: number; offer: number };

/**
 * Waits until the service has calculated the order. If the user continues typing in the meantime, this is repeated with
 * the new input.
 */
async function waitForLatestOrder(
  ticket: ServerTicket,
  symbol: string,
  getInput: () => SpotOrderInput,
  toCalculatedOrder: (serverTicket: Ticket, input: SpotOrderInput) => CalculatedSpotOrder,
): Promise<CalculatedSpotOrder | undefined> {
  for (;;) {
    const input = getInput();
    ticket.updateVariables({ symbol, ...buildTicketVariables(input) });
    const serverTicket = await ticket.waitForTicket();
    if (!serverTicket) return undefined;
    const coins = getCoinsAndCash(input, serverTicket).coins;
    // The service calculates the costs from `quantity`. The ticket may still contain the quantity of an earlier input,
    // so the latest one is sent.
    const order = { ...buildTicketVariables(input), quantity: coins ?? 0 };
    ticket.updateVariables(order);
    const finalTicket = await ticket.waitForTicket();
    if (!finalTicket) return undefined;
    // The form may have sent another quantity in the meantime. In that case, this call replaces it, and the loop
    // continues.
    ticket.updateVariables(order);
    if (ticket.state$.getState().isCurrent && shallow(input, getInput()))
      return { ...toCalculatedOrder(finalTicket, input), coins };
  }
}

/**
 * Lets the GraphQL service calculate a spot order. `calculatedOrder` may still belong to the previous input, but
 * `getLatestOrder` waits until the current one has been calculated.
 */
export function useServerCalculatedSpotOrder(
  ticket: ServerTicket,
  symbol: string,
  input: SpotOrderInput,
  market?: Market,
) {
  const { latestTicket, variables } = useStore(ticket.state$);
  const validationMessages = useTicketValidations(latestTicket);
  const pair = getCoinsAndCash(input, latestTicket);
  const quantity = useDebounce(pair.coins, DEBOUNCE_MS);
  const { side, orderType, price, coins, cash, source } = input;
  const updateTicket = useEffectEvent(() =>
    ticket.updateVariables({ symbol, ...buildTicketVariables(input), quantity: quantity ?? 0 }),
  );
  useEffect(() => updateTicket(), [symbol, side, orderType, price, coins, cash, source, quantity]);

  const toCalculatedOrder = (serverTicket: Ticket | undefined, typed: SpotOrderInput): CalculatedSpotOrder => ({
    ...getCoinsAndCash(typed, serverTicket),
    estimates: getOrderEstimates(serverTicket),
    checks: {
      coins: toFieldValidation(serverTicket?.unitToCurrencyUnitField, validationMessages.volumeValidationMessage),
      cash: toFieldValidation(serverTicket?.unitToCurrencyCurrencyField, validationMessages.amountValidationMessage),
      price: toFieldValidation(serverTicket?.pendingOrderPriceField, validationMessages.priceValidationMessage),
    },
    marketPrice: side === 'buy' ? market?.offer : market?.bid,
  });

  const latestInput = useLatest(input);
  const getLatestOrder = () => waitForLatestOrder(ticket, symbol, () => latestInput.current, toCalculatedOrder);
  return {
    latestTicket,
    calculatedOrder: { ...toCalculatedOrder(latestTicket, input), isOutdated: !isCalculatedFor(input, variables) },
    getLatestOrder,
  };
}
