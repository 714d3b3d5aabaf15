import { type ValidationResult } from '../../data/calculations/validators';
import { DEBOUNCE_MS, type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';
import { type ServerTicket, type Ticket, type ValidatedField } from '../../data/graphql/Ticket';
import { type EnteredLevel, type LevelCalculation, type LevelEngine } from './LevelEngine';
import { type LegName } from './RiskManagementState';

const ticketFieldNames = { PIPS: 'Pips', PRICE: 'Price', PROFIT: 'Profit', BALANCE: 'Balance' } as const;

const toValidationResult = ({ valid, errorMessage, allowedValue, allowedRange }: ValidatedField): ValidationResult => ({
  valid: valid ?? null,
  errorMessage: errorMessage ?? null,
  allowedValue: allowedValue ?? null,
  allowedRange: allowedRange ?? null,
});

function getLevelCalculation(ticket: Ticket, leg: LegName, fields: readonly RiskManagementField[]): LevelCalculation {
  const fieldResults = fields.map((field) => [field, ticket[`${leg}${ticketFieldNames[field]}Field`] ?? {}] as const);
  return {
    values: Object.fromEntries(fieldResults.map(([field, { value }]) => [field, value ?? undefined])),
    checks: Object.fromEntries(fieldResults.map(([field, result]) => [field, toValidationResult(result)])),
  };
}

const updateTicketLevels = (ticket: ServerTicket, { takeProfit, stopLoss }: Levels<EnteredLevel>) =>
  ticket.updateVariables({
    takeProfitValue: takeProfit?.value,
    takeProfitField: takeProfit?.field,
    stopLossValue: stopLoss?.value,
    stopLossField: stopLoss?.field,
  });

/**
 * Creates an engine for forms whose orders are validated by the GraphQL service. The service calculates the levels for
 * the last order that the form has sent.
 */
export const createServerLevelEngine = (ticket: ServerTicket, fields: RiskManagementField[]): LevelEngine => ({
  fields,
  debounceMs: DEBOUNCE_MS,
  settle: ticket.waitForTicket,
  clear: () => updateTicketLevels(ticket, {}),
  watch(_, enteredLevels, onResult) {
    const { takeProfit, stopLoss } = enteredLevels;
    updateTicketLevels(ticket, enteredLevels);
    let lastResult: string | undefined;
    const notify = (isPriceUpdate = false) => {
      const { latestTicket, isCurrent } = ticket.state$.getState();
      if (!latestTicket || !isCurrent) return;
      const levels = {
        takeProfit: takeProfit && getLevelCalculation(latestTicket, 'takeProfit', fields),
        stopLoss: stopLoss && getLevelCalculation(latestTicket, 'stopLoss', fields),
      };
      // Skips unchanged results. The service responds to each price update, but the levels usually stay the same.
      const serializedLevels = JSON.stringify(levels);
      if (serializedLevels !== lastResult) onResult(levels, isPriceUpdate);
      lastResult = serializedLevels;
    };
    notify();
    // If the previous ticket was still current, only the market has changed.
    return ticket.state$.subscribe((_state, previous) => notify(previous.isCurrent));
  },
});
