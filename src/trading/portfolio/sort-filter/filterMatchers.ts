import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type ListRecord } from './SortFilterConfig';

/** Normalises names for comparison. "GBP/USD", "gbp_usd" and "GBPUSD" become the same string. */
const normaliseName = (text: unknown): string =>
  typeof text === 'string' ? text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '') : '';

/** Whether a record belongs to the instrument with this ID or name. */
export function matchesInstrument(record: ListRecord, idOrName: string): boolean {
  const { instrument, instrumentDetails } = record as { instrument?: string; instrumentDetails?: InstrumentDetails };
  const normalisedName = normaliseName(idOrName);
  return [instrument, instrumentDetails?.name].some((name) => normaliseName(name) === normalisedName);
}

export const matchesStatus = ({ status }: ListRecord, state: string): boolean =>
  normaliseName(status) === normaliseName(state);

export const isTruthy = (value: unknown): boolean => Boolean(value);

const orderTypes: Record<string, (order: ListRecord) => boolean> = {
  TAKE_PROFIT: ({ takeProfit }) => isTruthy(takeProfit),
  STOP_LOSS: ({ stopLoss }) => isTruthy(stopLoss),
  MARKET_CLOSE: ({ type }) => type === 'MARKET',
};

/** `TAKE_PROFIT` and `STOP_LOSS` match orders that have a take profit or stop loss. */
export const matchesOrderType = (order: ListRecord, type: string): boolean => orderTypes[type]?.(order) ?? false;
