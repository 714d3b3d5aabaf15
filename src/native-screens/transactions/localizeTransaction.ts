import { type LocaleRecord } from '~/design-system';
import { numberOrUndefined } from '../engine/decimals';
import { type NativeTransaction } from '../engine/transactionsToMap';
import { TransactionType } from '../engine/wire';
import { figuresOf, roundValue, titleOf } from '../shared/figures';

type Levels = 'takeProfit' | 'stopLoss' | 'trailingStop';

/** A transaction as the list shows it: each figure beside its text. */
export type LocalizedTransaction = NativeTransaction &
  ReturnType<typeof figuresOf> & { amountT: string } & { [level in Levels | `${Levels}T`]?: string };

const listStyle = { showsFreeOfCharge: false, signsFees: false };

/** Their price is that of a level, not of a deal. */
const levelOf: Record<string, Levels | undefined> = {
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
  const moved = numberOrUndefined(transaction.amount);
  const amount = roundValue(moved === undefined ? undefined : Math.abs(moved));
  const localized: LocalizedTransaction = {
    ...transaction,
    ...figuresOf(transaction, locale, listStyle),
    label: titleOf(transaction, locale),
    amount,
    amountT: num(amount, 2),
  };

  if (transaction.type === TransactionType.DailyFinancing) {
    const { financing, financingT } = localized;
    return { ...localized, amount: financing, amountT: financingT, financing: undefined, financingT: '' };
  }
  if (transaction.type === TransactionType.DividendAdjustment) {
    const dividend = roundValue(transaction.dividendAdjustment);
    return { ...localized, amount: dividend, amountT: num(dividend, 2, true) };
  }
  const level = levelOf[transaction.type];
  if (!level) return localized;
  const { price, priceT, distance, distanceT } = localized;
  return { ...localized, [level]: price || distance, [`${level}T`]: priceT || distanceT, price: undefined, priceT: '' };
}
