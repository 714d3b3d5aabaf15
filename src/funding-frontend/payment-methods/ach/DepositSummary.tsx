/*
 * Builds the summary shown both on the confirmation page and on the receipt, with `done` telling
 * the two apart. The rows come from the deposit state, the bank account and the current user, and
 * some appear only in one of the two cases. For an instant deposit, a note on the amount announces
 * the credit beforehand and splits the amount into its instant and later parts afterwards. The
 * split is computed from the remaining credit before and after the deposit, so both must be in the
 * state by then.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  formatCurrencyNumber,
  GridBasis,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  TooltipInPortal,
  TooltipPlacement,
  TooltipType,
  useTheme,
} from '~/design-system/funding';
import { lowercaseFirstLetter } from '~/page-kit';
import { getBankAccountDisplayName } from '../../bank-accounts/records/bankAccountRules';
import { commonMessages } from '../../core/locales/commonMessages';
import { useDateFormatters } from '../../core/locales/useDateFormatters';
import { useCurrentUser } from '../../core/user/UserProvider';
import { Summary, type SummaryProps } from '../../flow/Summary';
import { message } from '../../translations';
import { useProcessingTimeIntl } from '../methods/useTransferMethodConfig';
import { type DepositState } from '../state/depositState';
import { DestinationAccountName } from '../steps/DestinationAccountName';
import { getDestinationAccount } from '../steps/DepositStepProps';
import { splitInstantAmount } from './achAdvance';

/**
 * Before the deposit, `isAchAdvance` stands for a requested credit. On the receipt, it stands for
 * one that was actually given. The callers work this out, and the summary relies on it.
 */
type Props = {
  state: DepositState;
  /** Whether part of the amount is credited instantly. */
  isAchAdvance: boolean;
  /** Whether the deposit has been accepted. */
  done?: boolean;
};

/** Summary of an ACH deposit. */
export function DepositSummary({ state, isAchAdvance, done = false }: Props) {
  const { lang } = useLocale();
  const { formatDateTime } = useDateFormatters();
  const user = useCurrentUser();
  const times = useProcessingTimeIntl({ isAchAdvanceEnabled: isAchAdvance });
  const account = getDestinationAccount(state);
  const { selectedBankAccount: bankAccount } = state.depositDetails;
  const { amount = 0, createdAt, remainingCreditAfterDeposit: remaining } = state.achPayment;
  // The bank account's currency comes first, because the deposit is sent in that currency. The
  // destination account's currency is the fallback if no bank account is selected.
  const currency = bankAccount?.currency ?? account.currency;
  const bank = bankAccount?.bank ?? bankAccount?.broker_bank_account?.bank;

  // Optional rows are spread from arrays, so an empty array adds nothing and the order of the
  // others is kept. The remaining limit appears only on the receipt of an instant deposit. The
  // date also needs a `createdAt` that isn't empty, and it is empty if the response had no
  // creation time. An account type other than `savings`, even a missing one, is labelled as
  // checking.
  const rows: SummaryProps['rows'] = [
    {
      label: lang(commonMessages.depositTo),
      value: <DestinationAccountName name={account.name} />,
      note: account.display_account_id,
    },
    {
      label: lang(message('deposit.summary.method')),
      value: isAchAdvance ? 'Instant ACH' : 'ACH',
      note: isAchAdvance ? lang(commonMessages.restrictions) : undefined,
    },
    ...(isAchAdvance && done
      ? [
          {
            label: lang(message('deposit.summary.remainingLimit')),
            value: <RemainingCreditLimit amount={remaining ?? 0} currency={currency} />,
          },
        ]
      : []),
    { label: lang(message('deposit.summary.account.holder')), value: user?.full_name },
    {
      label: lang(message('deposit.summary.depository.name')),
      value: bankAccount && getBankAccountDisplayName(bankAccount),
    },
    {
      label: lang(message('deposit.summary.account.type')),
      value: lang(
        message(
          bankAccount?.bank_account_type === 'savings'
            ? 'deposit.summary.bank.account.type.savings'
            : 'deposit.summary.bank.account.type.checking',
        ),
      ),
    },
    { label: lang(message('deposit.summary.routing.number')), value: bank?.identifier },
    {
      label: lang(commonMessages.processingTime),
      value: times?.deposit.payflow_ach,
      note: isAchAdvance && !done ? lang(message('deposit.processingTimeInfo')) : undefined,
    },
    ...(done && createdAt ? [{ label: lang(message('deposit.summary.date')), value: formatDateTime(createdAt) }] : []),
  ];
  return (
    <Summary
      heading={lang(message(done ? 'deposit.summary.deposit.ach.authorized' : 'deposit.summary.ach.confirm.deposit'))}
      amount={amount}
      currency={currency}
      done={done}
      amountNote={isAchAdvance && <InstantCreditLine state={state} currency={currency} done={done} />}
      rows={rows}
      footer={
        isAchAdvance &&
        !done && (
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {lang(message('paymentOptions.achBank.achAdvanceExplanation'))}
          </Text>
        )
      }
    />
  );
}

/**
 * This is a hook because it gets the locale from another hook. The function it returns is a plain
 * formatter for one currency, so it can be called inside conditions.
 */
const useFormatMoney = (currency: string) => {
  const { locale } = useLocale();
  return (amount: number) =>
    formatCurrencyNumber(amount, { currencyCode: currency, locale, showCurrencySign: true, showTrailingZeros: true });
};

/** Mentions an instant credit before the deposit, and shows its amount afterwards. */
function InstantCreditLine({ state, currency, done }: { state: DepositState; currency: string; done: boolean }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const formatAmount = useFormatMoney(currency);
  // With an amount of 1000 and a credit that went from 500 to 300, `instant` is 200 and `regular`
  // is 800. With an amount of 150 and a credit that went from 500 to 350, `regular` is 0 and the
  // second part is left out. Before the deposit neither number is shown, because both uses check
  // `done`.
  const { instant, regular } = splitInstantAmount(state.achPayment.amount ?? 0, state.achPayment);
  const bold = (text: string) => (
    <Text size={TextSize.size12} weight={TextWeight.Bold}>
      {text}
    </Text>
  );
  return (
    <View testID="instantLine" style={styles.line}>
      {done && instant > 0 && bold(formatAmount(instant))}
      <Icon name={IconName.AlertSuccess} size={16} color={colors.interactiveSuccess} />
      <Text size={TextSize.size12} variant={TextVariant.Success}>
        {lang(message('duration.instant'))}
      </Text>
      {done && regular > 0 && (
        <>
          {bold(`+ ${formatAmount(regular)}`)}
          <Text size={TextSize.size12}>
            {lowercaseFirstLetter(lang(message('duration.upToXBusinessDays'), { max: 5 }))}
          </Text>
        </>
      )}
    </View>
  );
}

/**
 * The tooltip wraps the amount as well as the icon, so the explanation belongs to both.
 */
function RemainingCreditLimit({ amount, currency }: { amount: number; currency: string }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const formatAmount = useFormatMoney(currency);
  return (
    <TooltipInPortal
      useTooltipContentWidth
      type={TooltipType.Info}
      placement={TooltipPlacement.Bottom}
      content={lang(message('deposit.summary.advanceAch.tooltip'))}
    >
      <View style={styles.line}>
        <Text size={TextSize.size14} weight={TextWeight.Bold}>
          {formatAmount(amount)}
        </Text>
        <Icon name={IconName.Info} size={16} color={colors.interactivePrimary} />
      </View>
    </TooltipInPortal>
  );
}

/**
 * Shared by the instant credit line and the remaining limit. Wrapping lets the parts continue on
 * another line if the width is too small.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: GridBasis / 2 },
});
