/*
 * Leads a transfer from the form through the confirmation by text message to the summary. The step
 * belongs to `useSmsConfirmedOperation`; the component picks the view for it and holds the draft
 * of the form. Details passed to `transfer.request` come back as `transfer.sent`, so the later
 * views don't depend on the draft.
 */
import { type ComponentProps, useState } from 'react';
import { useLocale } from '~/design-system';
import { LoadFailed, useFocusTitleOnStepChange } from '~/page-kit';
import { now } from '~/platform/clock';
import { useDateFormatters } from '../../core/locales/useDateFormatters';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { Summary } from '../../flow/Summary';
import { message } from '../../translations';
import { formatAccountMoney } from '../accounts/formatAccountMoney';
import { ACCOUNTS_ENDPOINT, useZelmoAccounts } from '../accounts/useZelmoAccounts';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { canTransferFromAccount } from '../accounts/zelmoAccountRules';
import { ConfirmSms } from '../confirmation/ConfirmSms';
import { useSmsConfirmedOperation } from '../confirmation/useSmsConfirmedOperation';
import { usePhoneBackButton } from '../usePhoneBackButton';
import { type TransferDraft, ZelmoTransferForm } from './ZelmoTransferForm';

type TransferDetails = { from: ZelmoAccount; to: ZelmoAccount; amount: string };

const buildTransferBody = ({ from, to, amount }: TransferDetails) => ({
  account_from: from.account_name,
  account_to: to.account_name,
  amount,
});

/** Flow for moving money between the user's accounts at the Polish division. */
export function ZelmoTransfer({ initialAccountId }: { initialAccountId?: number | string | null }) {
  const { lang, locale } = useLocale();
  const { accounts, isRefreshing, failed, refresh } = useZelmoAccounts(canTransferFromAccount);
  const transfer = useSmsConfirmedOperation(`${ACCOUNTS_ENDPOINT}/transfer`, buildTransferBody);
  useFocusTitleOnStepChange(transfer.step);
  const [draft, setDraft] = useState<TransferDraft>({});
  // Keeps the draft, so the form is still filled in after a cancellation. The accounts are
  // reloaded because their balances may have changed.
  const backToForm = () => {
    transfer.cancel();
    refresh();
  };
  // An empty draft also drops the chosen source, so the form starts from `initialAccountId` again.
  const restart = () => {
    setDraft({});
    backToForm();
  };

  // Comes before the checks of the step, so a failed load replaces whichever view is open. The
  // draft survives until the retry.
  if (failed) return <LoadFailed onRetry={refresh} />;
  if (transfer.step === 'idle')
    return (
      <ZelmoTransferForm
        accounts={accounts}
        isRefreshing={isRefreshing}
        draft={{ source: initialAccountId, ...draft }}
        onChange={(change) => setDraft((before) => ({ ...before, ...change }))}
        operation={transfer}
        onSubmit={async (details) => {
          // After a rejection for insufficient funds, for example, the reload shows the balance
          // that the back end went by.
          if ((await transfer.request(details)) === false) refresh();
        }}
      />
    );
  const { from, to, amount } = transfer.sent;
  const accountRows = [
    { label: lang(message('transfer.transferFrom')), value: from.account_name },
    { label: lang(message('transfer.transferTo')), value: to.account_name },
  ];
  if (transfer.step === 'done')
    return <ZelmoTransferSummary amount={amount} currency={from.currency} rows={accountRows} onAgain={restart} />;
  // In the "unknown" step the money may already have moved. Leaving then clears the draft, so that
  // the same transfer is not one press away from being sent twice.
  return (
    <ConfirmSms
      operation={transfer}
      title={message('transfer.confirmTransfer')}
      rows={[
        ...accountRows,
        { label: lang(message('common.column.amount')), value: formatAccountMoney(amount, from, locale) },
      ]}
      onCancel={transfer.step === 'unknown' ? restart : backToForm}
    />
  );
}

type SummaryProps = Pick<ComponentProps<typeof Summary>, 'rows'> & {
  amount: string;
  currency: string;
  onAgain: () => void;
};

function ZelmoTransferSummary({ rows, amount, currency, onAgain }: SummaryProps) {
  const { lang } = useLocale();
  const { formatDateTime } = useDateFormatters();
  // Passed as an initializer, `now` sets the time once, and later renders don't move it.
  const [date] = useState(now);
  // The phone's back button also starts a new transfer, since the finished one has no step to
  // return to.
  usePhoneBackButton(onAgain);
  return (
    <ConfirmPage
      state="idle"
      labels={{ confirm: lang(message('common.transferAgain')) }}
      onConfirm={onAgain}
      onBack={onAgain}
    >
      <Summary
        done
        heading={lang(message('transfer.transferConfirmed'))}
        amount={amount}
        currency={currency}
        rows={[...rows, { label: lang(message('transfer.summary.date')), value: formatDateTime(date) }]}
      />
    </ConfirmPage>
  );
}
