import { priceToPips, type Side } from '~/design-system';
import { addDecimals, multiplyDecimals, roundToDecimals, toDecimalString } from '../../data/calculations/decimal';
import { isSideBuy } from '../../data/calculations/orderUtilities';
import { getProfitConversionFactor } from '../../data/calculations/getProfitConversionFactor';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type HomeConversion } from '../../data/prices/InstrumentPrice';

// Conversions for forms whose levels are calculated by a server. Currently unused.

type Nullish = null | undefined;
type ServerField = { value?: number | string | null } | Nullish;
type LevelValue = number | string | Nullish;

const toOptionalString = (value: LevelValue) =>
  value === null || value === undefined ? undefined : typeof value === 'number' ? toDecimalString(value) : value;

/** Returns a level in one unit. The user's input takes precedence over the server's value. */
const fieldValue = (
  unit: RiskManagementField,
  input: ServerField,
  field: RiskManagementField | Nullish,
  enteredValue: LevelValue,
) => toOptionalString(field === unit ? enteredValue : input?.value);

type TakeProfitLevel = { takeProfitField?: RiskManagementField; takeProfitValue?: LevelValue };
export const takeProfitFieldValue = (unit: RiskManagementField, input: ServerField, level: TakeProfitLevel) =>
  fieldValue(unit, input, level.takeProfitField, level.takeProfitValue);

type StopLossLevel = { stopLossField?: RiskManagementField; stopLossValue?: LevelValue };
export const stopLossFieldValue = (unit: RiskManagementField, input: ServerField, level: StopLossLevel) =>
  fieldValue(unit, input, level.stopLossField, level.stopLossValue);

/** Returns the distance between two prices in pips. */
export const calculatePipsFromPrice = (
  price: number | Nullish,
  otherPrice: number | Nullish,
  pipLocation: number,
): number =>
  price == null || otherPrice == null
    ? 0
    : roundToDecimals(priceToPips(Math.abs(addDecimals(price, -otherPrice)), pipLocation), 1);

export const calculateOnePipValue = (first: number | Nullish, second: number): number | undefined =>
  first ? (second * first) / 1_000_000 : undefined;

/** Converts a distance in pips to an amount. */
export const calculateHomeCurrency = (pips: number | Nullish, pipValue: number | Nullish): number | undefined =>
  pips && pips > 0 && pipValue != null ? roundToDecimals(multiplyDecimals(pips, 10, pipValue), 2) : undefined;

export const calculateHomeCurrencyFromPrice = (
  price: number | Nullish,
  otherPrice: number | Nullish,
  pipLocation: number,
  pipValue: number | Nullish,
): number | undefined =>
  price == null || otherPrice == null
    ? undefined
    : calculateHomeCurrency(calculatePipsFromPrice(price, otherPrice, pipLocation), pipValue);

/** Returns the price difference at which this number of units gains or loses one unit of the account currency. */
export function calculateConversionRateFromHomeConversion(
  homeConversion: HomeConversion | Nullish,
  side: Side,
  units: number,
  isGain: boolean,
): number | undefined {
  const factor = getProfitConversionFactor(homeConversion, { isLong: isSideBuy(side), isGain });
  return factor && units ? 1 / (units * factor) : undefined;
}
