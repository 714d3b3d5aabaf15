/*
 * Connects the levels of a form to a server ticket: it sends the typed levels as a question and
 * turns the ticket's answers into values and checks per field. `watch` asks first, then reports a
 * current answer if there is one, and after that follows the changes of the ticket's state.
 */
import { type ValidationResult } from '../../data/calculations/validators';
import { DEBOUNCE_MS, type RiskManagementField } from '../../data/enumerations/trading';
import { type Legs } from '../../data/orders/buildOrderRequest';
import { type CheckedField, type ServerTicket, type Ticket } from '../../data/graphql/Ticket';
import { type LevelAnswer, type LevelEngine, type TypedLevel } from './LevelEngine';
import { type LegName } from './RiskManagementState';

/**
 * Middle part of the ticket's property names: `takeProfit` and `PIPS` lead to
 * `takeProfitPipsField`.
 */
const names = { PIPS: 'Pips', PRICE: 'Price', PROFIT: 'Profit', BALANCE: 'Balance' } as const;

/**
 * Turns omitted properties into `null`, so that a result has all four.
 */
const checkOf = ({ valid, errorMessage, allowedValue, allowedRange }: CheckedField): ValidationResult => ({
  valid: valid ?? null,
  errorMessage: errorMessage ?? null,
  allowedValue: allowedValue ?? null,
  allowedRange: allowedRange ?? null,
});

function answerOf(ticket: Ticket, leg: LegName, fields: readonly RiskManagementField[]): LevelAnswer {
  // A field that the ticket lacks counts as empty: its value is undefined and its check consists
  // of nulls.
  const told = fields.map((field) => [field, ticket[`${leg}${names[field]}Field`] ?? {}] as const);
  return {
    values: Object.fromEntries(told.map(([field, { value }]) => [field, value ?? undefined])),
    checks: Object.fromEntries(told.map(([field, told]) => [field, checkOf(told)])),
  };
}

const ask = (ticket: ServerTicket, { takeProfit, stopLoss }: Legs<TypedLevel>) =>
  ticket.ask({
    takeProfitValue: takeProfit?.value,
    takeProfitField: takeProfit?.field,
    stopLossValue: stopLoss?.value,
    stopLossField: stopLoss?.field,
  });

/** The levels of a form whose order the GraphQL service judges. It measures them with what the form has asked. */
export const serverLevels = (ticket: ServerTicket, fields: RiskManagementField[]): LevelEngine => ({
  fields,
  pauseMs: DEBOUNCE_MS,
  settle: ticket.settle,
  // Asks again without levels, so all four variables are undefined.
  clear: () => ask(ticket, {}),
  watch(_, typed, answer) {
    const { takeProfit, stopLoss } = typed;
    ask(ticket, typed);
    // Belongs to a single `watch` call, so the first current answer is passed on in any case.
    let told: string | undefined;
    const tell = () => {
      const { shown, isCurrent } = ticket.answers$.getState();
      // Skips answers that don't belong to the latest question.
      if (!shown || !isCurrent) return;
      const levels = {
        takeProfit: takeProfit && answerOf(shown, 'takeProfit', fields),
        stopLoss: stopLoss && answerOf(shown, 'stopLoss', fields),
      };
      // An answer comes with each new price, and most leave the levels where they are.
      const text = JSON.stringify(levels);
      if (text !== told) answer(levels);
      told = text;
    };
    // Reports an answer that is already there, without waiting for the next change.
    tell();
    return ticket.answers$.subscribe(tell);
  },
});
