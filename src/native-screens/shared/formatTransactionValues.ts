import { type LocaleRecord, type MessageKey } from '~/design-system';
import { DateFormat, Side } from '~/design-system/older';
import { negateDecimal, numberOrUndefined, roundHalfEven } from '../engine/decimals';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { TransactionLabel } from '../enumerations';

type Text = string | undefined;

/** Formatting options that differ between the transaction list and the detail screens. */
export type TransactionFormatOptions = {
  /** Whether to show fees of 0. */
  showsZeroFees: boolean;
  /** Whether refunded fees have a plus sign. Charged fees always have a minus sign. */
  showsFeeSigns: boolean;
};

/**
 * Rounds an amount to two decimals, with ties to the even cent. Returns it without trailing zeros, or undefined if it
 * isn't a number.
 */
export function roundValue(value: string | number | undefined): Text {
  const number = numberOrUndefined(value);
  return number === undefined ? undefined : String(roundHalfEven(number, 2));
}

const DEFAULT_PRICE_PRECISION = 5;

const isEnumValue = <Value extends string>(values: Record<string, Value>, text: string): text is Value =>
  Object.values<string>(values).includes(text);

/** Returns the title of a transaction. Some titles contain the ID of its order or trade. */
export const getTransactionTitle = (
  { label, orderID, tradeID }: NativeTransaction,
  { lang }: Pick<LocaleRecord, 'lang'>,
) => (isEnumValue(TransactionLabel, label) ? lang(label satisfies MessageKey, { id: orderID || tradeID }) : label);

/**
 * Formats a transaction's values. Fields that end with `T` are formatted for display, and the same fields without `T`
 * contain the underlying values.
 */
export function formatTransactionValues(
  transaction: NativeTransaction,
  { lang, num, date }: LocaleRecord,
  { showsZeroFees, showsFeeSigns }: TransactionFormatOptions,
) {
  const { direction, instrumentDisplayPrecision } = transaction;
  const precision = instrumentDisplayPrecision || DEFAULT_PRICE_PRECISION;
  const formatFee = (charged: Text) => {
    const isShown = showsZeroFees ? numberOrUndefined(charged) !== undefined : Number(charged) > 0;
    return isShown ? roundValue(negateDecimal(charged)) : undefined;
  };
  const signedUnits = numberOrUndefined(transaction.units);
  const units = signedUnits === undefined ? undefined : String(Math.abs(signedUnits));
  const pl = roundValue(transaction.pl);
  const financing = roundValue(transaction.financing);
  const guaranteedExecutionFee = formatFee(transaction.guaranteedExecutionFee);
  const halfSpreadCost = roundValue(transaction.halfSpreadCost);
  const commission = formatFee(transaction.commission);
  const accountBalance = roundValue(transaction.accountBalance);
  return {
    directionT: direction && isEnumValue(Side, direction) ? lang(direction) : undefined,
    timePartT: date(transaction.time, DateFormat.DateAbrvTime),
    units,
    unitsT: num(units, 2, false, true),
    priceT: num(transaction.price, precision),
    distanceT: num(transaction.distance, precision),
    pl,
    plT: num(pl, 2, true),
    financing,
    financingT: num(financing, 2, true),
    guaranteedExecutionFee,
    guaranteedExecutionFeeT: num(guaranteedExecutionFee, 2, showsFeeSigns),
    halfSpreadCost,
    halfSpreadCostT: num(halfSpreadCost, 2),
    commission,
    commissionT: num(commission, 2, showsFeeSigns),
    totalFeesT: num(transaction.totalFees, 2, true),
    netPLT: num(transaction.netPL, 2, true),
    accountBalance,
    accountBalanceT: num(accountBalance, 2),
  };
}
