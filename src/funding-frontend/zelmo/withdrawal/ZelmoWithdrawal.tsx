import Big from 'big.js';
import { useState } from 'react';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useStartAtTitle } from '../../core/ui/stepFocus';
import { useOneTask } from '../../core/ui/useOneTask';
import { LoadFailed } from '../../flow/LoadFailed';
import { ACCOUNTS_ENDPOINT, useZelmoAccounts } from '../accounts/useZelmoAccounts';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { findSource, isOpen } from '../accounts/zelmoAccountRules';
import { ConfirmSms } from '../confirmation/ConfirmSms';
import { useConfirmedOperation } from '../confirmation/useConfirmedOperation';
import { fieldErrorsOf } from '../fieldErrors';
import { useErrorPage } from '../useErrorPage';
import { emptyDraft, type WithdrawalDraft } from './withdrawalRules';
import { type BankAccountDetails, ZelmoWithdrawalForm } from './ZelmoWithdrawalForm';
import { ZelmoWithdrawalSummary } from './ZelmoWithdrawalSummary';

type WithdrawalDetails = { account: string; amount: string; reason: number; other_reason: string };

/** Pays money out to the bank account of the chosen account, which has to be set first. */
export function ZelmoWithdrawal({ initialAccountId }: { initialAccountId?: number | string | null }) {
  const { get } = useAjax();
  const { withErrorHandling, displayMappedErrorMessage, removeErrorMessages } = useErrorHandling();
  const { accounts, failed, retry } = useZelmoAccounts(isOpen);
  const fail = useErrorPage();
  const bankAccount = useConfirmedOperation<BankAccountDetails>(`${ACCOUNTS_ENDPOINT}/bank-account`, fail);
  const withdrawal = useConfirmedOperation<WithdrawalDetails, { reference?: string }>(
    `${ACCOUNTS_ENDPOINT}/withdraw`,
    fail,
  );
  const { isBusy, run } = useOneTask(removeErrorMessages);

  const [chosen, setChosen] = useState<ZelmoAccount>();
  const [draft, setDraft] = useState<WithdrawalDraft>(emptyDraft);
  /** Known while the review shows what is about to be sent. */
  const [review, setReview] = useState<{ fee: number | string; details: WithdrawalDetails }>();
  const [hasNotice, setHasNotice] = useState(false);
  useStartAtTitle(`${bankAccount.step} ${withdrawal.step} ${!!review}`);
  const account = chosen ?? findSource(accounts, initialAccountId, 'withdrawal');
  const startAnew = (kept: WithdrawalDraft = emptyDraft) => {
    setChosen(undefined);
    setDraft(kept);
    setReview(undefined);
    bankAccount.cancel();
    withdrawal.cancel();
    retry();
  };

  if (failed) return <LoadFailed onRetry={retry} />;

  const setUpBankAccount = async (code: string) => {
    if (!(await bankAccount.commit(code))) return;
    startAnew({ ...draft, iban: '', bic: '' });
    setHasNotice(true);
  };
  for (const operation of [{ ...bankAccount, commit: setUpBankAccount }, withdrawal])
    if (operation.step === 'code' || operation.step === 'unknown')
      return (
        <ConfirmSms
          operation={operation}
          onCancel={() => {
            if (operation.step === 'unknown') return startAnew();
            setReview(undefined);
            return operation.cancel();
          }}
        />
      );

  if (account && review) {
    const { details, fee } = review;
    const isDone = withdrawal.step === 'done';
    return (
      <ZelmoWithdrawalSummary
        account={account}
        amount={details.amount}
        fee={fee}
        isDone={isDone}
        reference={withdrawal.answer?.reference}
        isBusy={withdrawal.busy}
        onSubmit={async () => {
          // What is wrong with it shows in the form.
          if (!(await withdrawal.request(details))) setReview(undefined);
        }}
        onBack={() => (isDone ? startAnew({ ...draft, amount: undefined, reason: undefined }) : setReview(undefined))}
      />
    );
  }

  const askForFee = async (from: ZelmoAccount, { amount = 0, reason = 0, otherReason }: WithdrawalDraft) => {
    const details = {
      account: from.account_name,
      amount: new Big(amount).toFixed(),
      reason,
      other_reason: otherReason,
    };
    const query = `account=${encodeURIComponent(details.account)}&amount=${details.amount}`;
    const take = (answer?: { fee?: number | string | null } | null) => {
      const fee = answer?.fee;
      if (fee === undefined || fee === null) return displayMappedErrorMessage();
      withdrawal.setErrors(null);
      return setReview({ fee, details });
    };
    try {
      take(await withErrorHandling(get<{ fee?: number | string }>(`${ACCOUNTS_ENDPOINT}/withdrawal-fee?${query}`)));
    } catch (failure) {
      const refused = fieldErrorsOf(failure);
      if (refused) withdrawal.setErrors(refused);
      else fail();
    }
  };
  return (
    <ZelmoWithdrawalForm
      accounts={accounts}
      account={account}
      onAccountSelect={setChosen}
      draft={draft}
      onChange={(change) => setDraft((before) => ({ ...before, ...change }))}
      operation={account?.bank_account ? withdrawal : bankAccount}
      isBusy={isBusy || bankAccount.busy || withdrawal.busy}
      hasNotice={hasNotice}
      onNoticeClose={() => setHasNotice(false)}
      onWithdraw={(from) => void run(() => askForFee(from, draft))}
      onBankAccount={(details) => void bankAccount.request(details)}
    />
  );
}
