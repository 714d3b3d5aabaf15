/*
 * Shows one withdrawal in two situations: before it is sent, with buttons to accept it or go back,
 * and after it has been accepted, with the reference and a single back button. Both use the same
 * summary element, and `isDone` switches the heading, the extra row and the note. The values come
 * from the details stored with the fee, so the page doesn't depend on later edits or reloads.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { Summary } from '../../flow/Summary';
import { message } from '../../translations';
import { BackButton } from '../../ui-kit/BackButton';
import { formatAccountMoney } from '../accounts/formatAccountMoney';
import { AccountProductType, type ZelmoAccount } from '../accounts/zelmoAccount';
import { PublicSiteLink } from '../deposit/PublicSiteLink';
import { formatIban } from '../iban';
import { usePhoneBackButton } from '../usePhoneBackButton';
import { calculateNetAmount } from './withdrawalRules';

type Props = {
  account: ZelmoAccount;
  /**
   * A plain decimal string, because `calculateNetAmount` needs the exact value. Formatting happens
   * only for display.
   */
  amount: string;
  /**
   * Passed on in the form in which the back end returned it, as a number or as text.
   */
  fee: number | string;
  /** Whether the withdrawal has been accepted. If false, the user is still reviewing it. */
  isDone: boolean;
  reference?: string;
  isBusy: boolean;
  onSubmit: () => void;
  /**
   * The caller decides what this does: before sending, it returns to the unchanged form;
   * afterwards, it starts a new withdrawal.
   */
  onBack: () => void;
};

/** Summary with the amount, the fee and the net amount. */
export function ZelmoWithdrawalSummary({ account, amount, fee, isDone, reference, ...page }: Props) {
  const { lang, locale } = useLocale();
  // Does nothing while the request is running, because leaving the page then would hide its
  // outcome from the user.
  usePhoneBackButton(() => {
    if (!page.isBusy) page.onBack();
  });
  // Uses the account's own format for the amount, the fee and the net amount, so that the three
  // can be compared.
  const money = (value: number | string) => formatAccountMoney(value, account, locale);
  // With an amount of 120 and a fee of 5, the net row shows 115. The row for the reference appears
  // only if the back end has returned one, so a finished withdrawal without a reference is still
  // displayed.
  const summary = (
    <Summary
      done={isDone}
      heading={lang(isDone ? message('zelmo.withdrawal.confirmed') : commonMessages.withdrawalSummaryConfirmWithdraw)}
      amount={amount}
      currency={account.currency}
      rows={[
        { label: lang(commonMessages.withdrawFrom), value: account.account_name },
        { label: lang(commonMessages.withdrawTo), value: formatIban(account.bank_account) ?? '' },
        { label: lang(message('common.column.amount')), value: money(amount) },
        { label: lang(commonMessages.withdrawalFees), value: money(fee) },
        { label: lang(message('zelmo.withdrawal.net')), value: money(calculateNetAmount(amount, fee)) },
        { label: lang(commonMessages.processingTime), value: lang(message('zelmo.withdrawal.time')) },
        ...(isDone && reference ? [{ label: `${lang(message('common.column.reference'))} #`, value: reference }] : []),
      ]}
      footer={
        <View style={styles.notes}>
          <View style={styles.link}>
            <PublicSiteLink
              title={message('zelmo.withdrawal.feesTable')}
              address={
                account.platform === AccountProductType.Direct
                  ? message('zelmo.withdrawal.feesTable.direct')
                  : message('zelmo.withdrawal.feesTable.address')
              }
            />
          </View>
          {isDone && (
            <Text size={TextSize.size12} variant={TextVariant.Secondary}>
              {lang(message('zelmo.withdrawal.confirmed.description'))}
            </Text>
          )}
        </View>
      }
    />
  );
  // Nothing is left to accept here, so the page has no confirm button that could send the
  // withdrawal twice.
  if (isDone)
    return (
      <View style={styles.page}>
        {summary}
        <BackButton onPress={page.onBack} />
      </View>
    );
  // Back and cancel do the same: both close the summary and keep what the user has entered.
  return (
    <ConfirmPage
      state={page.isBusy ? 'sending' : 'idle'}
      labels={{ confirm: lang(message('zelmo.withdrawal.accept')) }}
      onConfirm={page.onSubmit}
      onBack={page.onBack}
      onCancel={page.onBack}
    >
      {summary}
    </ConfirmPage>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 2 * GridBasis },
  link: { alignSelf: 'flex-end' },
  page: { gap: 4 * GridBasis, padding: 2 * GridBasis },
});
