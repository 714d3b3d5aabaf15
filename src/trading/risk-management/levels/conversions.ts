import { priceToPips, type Side } from '~/design-system';
import { decimalText, product, roundTo, sum } from '../../data/calculations/decimal';
import { isSideBuy } from '../../data/calculations/orderUtilities';
import { profitFactor } from '../../data/calculations/profitFactor';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type HomeConversion } from '../../data/prices/InstrumentPrice';

// Smaller conversions of levels, for forms whose figures come from a server.

type Missing = null | undefined;
type ServerInput = { value?: number | string | null } | Missing;
type Figure = number | string | Missing;

const textOf = (value: Figure) =>
  value === null || value === undefined ? undefined : typeof value === 'number' ? decimalText(value) : value;

/** A level in one unit: as the user entered it, else as the server writes it. */
const fieldValue = (unit: RiskManagementField, input: ServerInput, field: RiskManagementField | Missing, own: Figure) =>
  textOf(field === unit ? own : input?.value);

type TakeProfitLevel = { takeProfitField?: RiskManagementField; takeProfitValue?: Figure };
export const takeProfitFieldValue = (unit: RiskManagementField, input: ServerInput, level: TakeProfitLevel) =>
  fieldValue(unit, input, level.takeProfitField, level.takeProfitValue);

type StopLossLevel = { stopLossField?: RiskManagementField; stopLossValue?: Figure };
export const stopLossFieldValue = (unit: RiskManagementField, input: ServerInput, level: StopLossLevel) =>
  fieldValue(unit, input, level.stopLossField, level.stopLossValue);

/** How far two prices lie apart. */
export const calculatePipsFromPrice = (one: number | Missing, other: number | Missing, pipLocation: number): number =>
  one == null || other == null ? 0 : roundTo(priceToPips(Math.abs(sum(one, -other)), pipLocation), 1);

export const calculateOnePipValue = (first: number | Missing, second: number): number | undefined =>
  first ? (second * first) / 1_000_000 : undefined;

/** What so many pips are worth. */
export const calculateHomeCurrency = (pips: number | Missing, pipValue: number | Missing): number | undefined =>
  pips && pips > 0 && pipValue != null ? roundTo(product(pips, 10, pipValue), 2) : undefined;

export const calculateHomeCurrencyFromPrice = (
  one: number | Missing,
  other: number | Missing,
  pipLocation: number,
  pipValue: number | Missing,
): number | undefined =>
  one == null || other == null
    ? undefined
    : calculateHomeCurrency(calculatePipsFromPrice(one, other, pipLocation), pipValue);

/** The price distance that is worth one unit of home currency. */
export function calculateConversionRateFromHomeConversion(
  homeConversion: HomeConversion | Missing,
  side: Side,
  units: number,
  isGain: boolean,
): number | undefined {
  const factor = profitFactor(homeConversion, { isLong: isSideBuy(side), isGain });
  return factor && units ? 1 / (units * factor) : undefined;
}
