/*
 * Turns the entered take profit and stop loss into prices and passes them on to
 * `validateMarginTicketFields`. The result has the shape of a ticket from the service, including
 * the instrument's symbol. It keeps no state and calculates everything anew on each call.
 */
import { type Side } from '~/design-system';
import { addDecimals, multiplyDecimals, roundToDecimals } from '../../data/calculations/decimal';
import { isSideBuy } from '../../data/calculations/orderUtilities';
import { type RiskManagementField } from '../../data/enumerations/trading';
import {
  getReferencePrice,
  type MarginTicket,
  type TicketLevels,
  validateMarginTicketFields,
} from './validateMarginTicketFields';

type EnteredLevel = { value: number | null | undefined; field: RiskManagementField };

type Props = Omit<MarginTicket, 'side' | 'numberOfUnits' | `${'takeProfit' | 'stopLoss'}${'Price' | 'Pips'}`> & {
  symbol: string;
  side?: Side;
  numberOfUnits?: number;
  takeProfitValue?: number | null;
  takeProfitField: RiskManagementField;
  stopLossValue?: number | null;
  stopLossField: RiskManagementField;
  /** Number of decimals in the instrument's prices. */
  digits: number;
};

/**
 * Calculates and validates a ticket's take profit and stop loss on the device. Both can be entered as distances or
 * prices. Returns `undefined` if data is missing.
 */
export function useLocalTicketValidation({
  symbol,
  side,
  numberOfUnits,
  takeProfitValue,
  takeProfitField,
  stopLossValue,
  stopLossField,
  digits,
  ...market
}: Props): { ticket: TicketLevels & { instrument: { symbol: string } } } | undefined {
  // A bid or offer of 0 counts as missing, whereas 0 units are let through.
  if (!side || numberOfUnits === undefined || !market.bid || !market.offer) return undefined;
  const reference = getReferencePrice({ ...market, side });
  // `isAbove` says on which side of the reference price the level lies: a buy takes profit above
  // it and stops below, a sell the reverse. With a multiplier of 0.0001, 20 pips above 1.08527
  // give 1.08727. Fields other than `PRICE` and `PIPS` result in null.
  const getLevelPrice = ({ value, field }: EnteredLevel, isAbove: boolean) => {
    if (value == null) return null;
    if (field === 'PRICE') return roundToDecimals(value, digits);
    const distance = multiplyDecimals(value, market.pipsMultiplier);
    return field === 'PIPS' ? roundToDecimals(addDecimals(reference, isAbove ? distance : -distance), digits) : null;
  };
  // A distance is passed on as typed next to the price derived from it, while a level entered as a
  // price has null here.
  const getLevelPips = ({ value, field }: EnteredLevel) => (field === 'PIPS' ? value : null);
  const takeProfit = { value: takeProfitValue, field: takeProfitField };
  const stopLoss = { value: stopLossValue, field: stopLossField };
  const levels = validateMarginTicketFields({
    ...market,
    side,
    numberOfUnits,
    takeProfitPrice: getLevelPrice(takeProfit, isSideBuy(side)),
    stopLossPrice: getLevelPrice(stopLoss, !isSideBuy(side)),
    takeProfitPips: getLevelPips(takeProfit),
    stopLossPips: getLevelPips(stopLoss),
  });
  return { ticket: { ...levels, instrument: { symbol } } };
}
