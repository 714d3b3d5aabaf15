import { useLocale } from '~/design-system';
import { formatShortMoney } from '~/page-kit';
import { type AmountValidator } from '../../flow/amountValidation';
import { type FundingMessage, message } from '../../translations';
import { LimitType } from './amountOptions';

/**
 * Limits in the account's currency. Missing or 0 means unlimited, except for `remainingContribution`, where 0 means
 * that the limit is used up.
 */
export type AmountLimits = {
  /** Remaining card allowance for today or this month. `limit` is the total for that period. */
  remainingContribution?: number | null;
  limit?: number;
  limitType?: LimitType;
  /** Maximum amount per payment with this method. */
  maxAmount?: number;
  /** The user's remaining deposit limit. */
  depositLimitAmount?: number;
  maximumTransactionAmount?: number;
};

/** Returns the validators for a deposit amount, most important first. */
export function useDepositAmountValidators(currency: string, limits: AmountLimits): AmountValidator[] {
  const { lang, locale } = useLocale();
  const { remainingContribution, limit, limitType } = limits;
  const isMonthly = limitType === LimitType.Monthly;
  const formatAmount = (amount = 0) =>
    formatShortMoney(amount, { currencyCode: currency, locale, showCurrencySign: true, showCurrencyCode: true });

  const createMaxValidator =
    (max: number | null | undefined, text: FundingMessage, name: string): AmountValidator =>
    (amount) =>
      max && amount?.gt(max) ? lang(text, { [name]: formatAmount(max) }) : undefined;

  return [
    (amount) => (amount?.lte(0) ? lang(message('deposit.amount.validation')) : undefined),
    createMaxValidator(
      limits.depositLimitAmount,
      message('deposit.depositAmountExceededDepositLimitValidation'),
      'limit',
    ),
    createMaxValidator(limits.maxAmount, message('deposit.amount.depositAmountExceededDepositDailyLimit'), 'maxAmount'),
    () =>
      remainingContribution === 0
        ? lang(message(isMonthly ? 'deposit.monthlyDepositLimit' : 'deposit.dailyDepositLimit'), {
            limit: formatAmount(limit),
          })
        : undefined,
    createMaxValidator(
      remainingContribution,
      message(isMonthly ? 'deposit.remainingContributionExceeded' : 'deposit.remainingDailyContributionExceeded'),
      'remainingContribution',
    ),
    createMaxValidator(limits.maximumTransactionAmount, message('deposit.maximumTransactionLimitExceeded'), 'limit'),
  ];
}
