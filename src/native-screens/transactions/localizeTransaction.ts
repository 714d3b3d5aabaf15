/*
 * Converts a raw transaction to a list row by adding a title and formatted texts. The values
 * common to all types are set first; then daily financing, dividends and orders with a level each
 * move their own value to the field that the row displays. The spreads rely on their order,
 * because later fields replace earlier ones.
 */
import { type LocaleRecord } from '~/design-system';
import { numberOrUndefined } from '../engine/decimals';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { TransactionType } from '../engine/engineApi';
import { formatTransactionValues, getTransactionTitle, roundValue } from '../shared/formatTransactionValues';

type LevelField = 'takeProfit' | 'stopLoss' | 'trailingStop';

/** Transaction for the list, with its raw and formatted values. */
export type LocalizedTransaction = NativeTransaction &
  ReturnType<typeof formatTransactionValues> & { amountT: string } & {
    /**
     * Each level has a raw value and a text, for example `stopLoss` and `stopLossT`.
     */
    [level in LevelField | `${LevelField}T`]?: string;
  };

const listFormatOptions = { showsZeroFees: false, showsFeeSigns: false };

/** Transaction types whose price is a take profit or stop loss instead of a trade's price. */
const levelFieldByType: Record<string, LevelField | undefined> = {
  [TransactionType.TakeProfitOrder]: 'takeProfit',
  [TransactionType.TakeProfitOrderReject]: 'takeProfit',
  [TransactionType.StopLossOrder]: 'stopLoss',
  [TransactionType.StopLossOrderReject]: 'stopLoss',
  [TransactionType.GuaranteedStopLossOrder]: 'stopLoss',
  [TransactionType.GuaranteedStopLossOrderReject]: 'stopLoss',
  [TransactionType.TrailingStopLossOrder]: 'trailingStop',
  [TransactionType.TrailingStopLossOrderReject]: 'trailingStop',
};

export function localizeTransaction(transaction: NativeTransaction, locale: LocaleRecord): LocalizedTransaction {
  const { num } = locale;
  // The list shows payments without a sign, so "-250" becomes "250". A missing amount has to stay
  // undefined, because `Math.abs(undefined)` would be NaN.
  const signedAmount = numberOrUndefined(transaction.amount);
  const amount = roundValue(signedAmount === undefined ? undefined : Math.abs(signedAmount));
  const localized: LocalizedTransaction = {
    ...transaction,
    ...formatTransactionValues(transaction, locale, listFormatOptions),
    label: getTransactionTitle(transaction, locale),
    amount,
    amountT: num(amount, 2),
  };

  // Financing moves to the amount with its sign, and its own fields are cleared so that the row
  // doesn't hold the value twice.
  if (transaction.type === TransactionType.DailyFinancing) {
    const { financing, financingT } = localized;
    return { ...localized, amount: financing, amountT: financingT, financing: undefined, financingT: '' };
  }
  // Starts again from the raw dividend to keep its sign. The last argument of `num` adds a plus to
  // gains: "12.4" becomes "+12.40".
  if (transaction.type === TransactionType.DividendAdjustment) {
    const dividend = roundValue(transaction.dividendAdjustment);
    return { ...localized, amount: dividend, amountT: num(dividend, 2, true) };
  }
  const level = levelFieldByType[transaction.type];
  if (!level) return localized;
  // `||` also skips empty texts, which `??` would keep. A trailing stop with no price and a
  // distance of "0.005" gets `trailingStop` "0.005" and `trailingStopT` "0.00500".
  const { price, priceT, distance, distanceT } = localized;
  return { ...localized, [level]: price || distance, [`${level}T`]: priceT || distanceT, price: undefined, priceT: '' };
}
