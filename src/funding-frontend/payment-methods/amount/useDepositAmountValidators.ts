import { useLocale } from '~/design-system';
import { formatShortMoney } from '~/page-kit';
import { type AmountValidator } from '../../flow/amountValidation';
import { type FundingMessage, message } from '../../translations';
import { LimitType } from './amountOptions';

/** In the currency of the account. One that is absent or 0 is no limit, but for the remaining contribution. */
export type AmountLimits = {
  /** What a card still accepts in its month or day, of how much. */
  remainingContribution?: number | null;
  limit?: number;
  limitType?: LimitType;
  /** The most that the method takes at once. */
  maxAmount?: number;
  /** What is left of the user's deposit limit. */
  depositLimitAmount?: number;
  maximumTransactionAmount?: number;
};

/** What may be wrong with an amount to deposit, the first matter first. */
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
