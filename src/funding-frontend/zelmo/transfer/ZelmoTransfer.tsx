import { useState } from 'react';
import { useLocale } from '~/design-system';
import { now } from '~/platform/clock';
import { useDateFormatters } from '../../core/locales/useDateFormatters';
import { useStartAtTitle } from '../../core/ui/stepFocus';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { LoadFailed } from '../../flow/LoadFailed';
import { Summary } from '../../flow/Summary';
import { message } from '../../translations';
import { ACCOUNTS_ENDPOINT, useZelmoAccounts } from '../accounts/useZelmoAccounts';
import { canTransfer, findSource } from '../accounts/zelmoAccountRules';
import { ConfirmSms } from '../confirmation/ConfirmSms';
import { useConfirmedOperation } from '../confirmation/useConfirmedOperation';
import { type TransferDraft, ZelmoTransferForm } from './ZelmoTransferForm';

type TransferDetails = { account_from: string; account_to: string; amount: string };

/** Moves money between the customer's accounts at the brokerage division. */
export function ZelmoTransfer({ initialAccountId }: { initialAccountId?: number | string | null }) {
  const { accounts, failed, retry } = useZelmoAccounts(canTransfer);
  const transfer = useConfirmedOperation<TransferDetails>(`${ACCOUNTS_ENDPOINT}/transfer`);
  useStartAtTitle(transfer.step);
  const [draft, setDraft] = useState<TransferDraft>({});
  const source = draft.source ?? findSource(accounts, initialAccountId, 'transferSource');
  const startAnew = () => {
    setDraft({});
    transfer.cancel();
    retry();
  };

  if (failed) return <LoadFailed onRetry={retry} />;
  if (transfer.step === 'idle' || !transfer.sent || !source)
    return (
      <ZelmoTransferForm
        accounts={accounts}
        draft={{ ...draft, source }}
        onChange={(change) => setDraft((before) => ({ ...before, ...change }))}
        operation={transfer}
        onSubmit={(from, to, amount) =>
          void transfer.request({ account_from: from.account_name, account_to: to.account_name, amount })
        }
      />
    );
  if (transfer.step === 'done')
    return <ZelmoTransferSummary {...transfer.sent} currency={source.currency} onAgain={startAnew} />;
  return <ConfirmSms operation={transfer} onCancel={transfer.step === 'unknown' ? startAnew : transfer.cancel} />;
}

type SummaryProps = TransferDetails & { currency: string; onAgain: () => void };

function ZelmoTransferSummary({ account_from: from, account_to: to, amount, currency, onAgain }: SummaryProps) {
  const { lang } = useLocale();
  const { formatDateTime } = useDateFormatters();
  const [date] = useState(now);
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
        rows={[
          { label: lang(message('transfer.transferFrom')), value: from },
          { label: lang(message('transfer.transferTo')), value: to },
          { label: lang(message('transfer.summary.date')), value: formatDateTime(date) },
        ]}
      />
    </ConfirmPage>
  );
}
