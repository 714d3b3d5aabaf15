import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type ListRecord } from './SortFilterConfig';

/** "GBP/USD", "gbp_usd" and "GBPUSD" are one name. */
const plain = (text: unknown): string =>
  typeof text === 'string' ? text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '') : '';

/** Whether a record is about the instrument with this id or name. */
export function isOfInstrument(record: ListRecord, idOrName: string): boolean {
  const { instrument, instrumentDetails } = record as { instrument?: string; instrumentDetails?: InstrumentDetails };
  const wanted = plain(idOrName);
  return [instrument, instrumentDetails?.name].some((name) => plain(name) === wanted);
}

export const hasStatus = ({ status }: ListRecord, state: string): boolean => plain(status) === plain(state);

/** Present, and neither zero, false nor empty. */
export const isSet = (value: unknown): boolean => Boolean(value);

const orderTypes: Record<string, (order: ListRecord) => boolean> = {
  TAKE_PROFIT: ({ takeProfit }) => isSet(takeProfit),
  STOP_LOSS: ({ stopLoss }) => isSet(stopLoss),
  MARKET_CLOSE: ({ type }) => type === 'MARKET',
};

/** Two of the types say that the order has such a level. */
export const isOfOrderType = (order: ListRecord, type: string): boolean => orderTypes[type]?.(order) ?? false;
