/*
 * Leads the user from the form through the fee and a summary to the SMS code and the finished
 * withdrawal; adding a bank account goes from the form straight to the code. Both are separate
 * operations with their own step and errors. Those steps and `review` decide which page is
 * rendered, and the checks are ordered: load failure, code pages, summary, form. The draft is kept
 * here and not in the form, so it survives the change of pages.
 */
import Big from 'big.js';
import { useState } from 'react';
import { useLocale } from '~/design-system';
import { LoadFailed, useExclusiveTask, useFocusTitleOnStepChange } from '~/page-kit';
import { useAjax } from '../../core/api/useAjax';
import { commonMessages } from '../../core/locales/commonMessages';
import { message } from '../../translations';
import { formatAccountMoney } from '../accounts/formatAccountMoney';
import { ACCOUNTS_ENDPOINT, useZelmoAccounts } from '../accounts/useZelmoAccounts';
import { type ZelmoAccount } from '../accounts/zelmoAccount';
import { findSourceAccount, isOpen } from '../accounts/zelmoAccountRules';
import { ConfirmSms } from '../confirmation/ConfirmSms';
import { type SmsConfirmedOperation, useSmsConfirmedOperation } from '../confirmation/useSmsConfirmedOperation';
import { getFieldErrors } from '../fieldErrors';
import { formatIban } from '../iban';
import { useOpenErrorPage } from '../useOpenErrorPage';
import { useFieldErrorHandling } from '../useFieldErrorHandling';
import { emptyWithdrawalDraft, type WithdrawalDraft } from './withdrawalRules';
import { type BankAccountDetails, ZelmoWithdrawalForm } from './ZelmoWithdrawalForm';
import { ZelmoWithdrawalSummary } from './ZelmoWithdrawalSummary';

/**
 * The details as they were when the fee was requested. The amount is a decimal string, so that the
 * summary and the request use exactly the same value.
 */
type WithdrawalDetails = { account: ZelmoAccount; amount: string; reason: number; otherReason: string };

const buildWithdrawalBody = ({ account, amount, reason, otherReason }: WithdrawalDetails) => ({
  account: account.account_name,
  amount,
  reason,
  other_reason: otherReason,
});
/**
 * `bic` is null if no BIC is needed, and null is then what the back end gets.
 */
const buildBankAccountBody = ({ account, iban, bic, holder }: BankAccountDetails) => ({
  account: account.account_name,
  bank_account: iban,
  bic_swift_code: bic,
  bank_account_owner_name: holder,
});

type FeeResponse = { fee?: number | string | null } | null | undefined;
/**
 * A fee of 0 is valid and is kept, because `??` replaces only null and undefined. A missing fee
 * becomes undefined, which `fetchFee` treats as a failure.
 */
const getFee = (response: FeeResponse) => response?.fee ?? undefined;

/**
 * Flow for withdrawing money to the selected account's bank account. If there is none yet, the user has to add it
 * first.
 */
export function ZelmoWithdrawal({ initialAccountId }: { initialAccountId?: number | string | null }) {
  const { lang, locale } = useLocale();
  const { get } = useAjax();
  const { withErrorHandling, displayMappedErrorMessage, removeErrorMessages } = useFieldErrorHandling();
  const { accounts, isRefreshing, failed, refresh } = useZelmoAccounts(isOpen);
  const openErrorPage = useOpenErrorPage();
  const bankAccount = useSmsConfirmedOperation(
    `${ACCOUNTS_ENDPOINT}/bank-account`,
    buildBankAccountBody,
    openErrorPage,
    false,
  );
  const withdrawal = useSmsConfirmedOperation<WithdrawalDetails, { reference?: string }>(
    `${ACCOUNTS_ENDPOINT}/withdraw`,
    buildWithdrawalBody,
    openErrorPage,
  );
  const { isBusy, run } = useExclusiveTask(removeErrorMessages);

  /** Stores only the account's name, because its other data changes when the accounts are reloaded. */
  const [chosen, setChosen] = useState<string>();
  // Holds the input for both forms, so an amount entered earlier is still there after the bank
  // account has been added.
  const [draft, setDraft] = useState<WithdrawalDraft>(emptyWithdrawalDraft);
  /** Withdrawal and fee shown on the summary page. */
  const [review, setReview] = useState<{ fee: number | string; details: WithdrawalDetails }>();
  const [isSuccessBannerShown, setIsSuccessBannerShown] = useState(false);
  // The key combines everything that selects a page within the flow, so it also changes when the
  // summary opens while both operations stay at the same step.
  useFocusTitleOnStepChange(`${bankAccount.step} ${withdrawal.step} ${!!review}`);
  // Returns to the form with the draft and the selected account unchanged. Both operations are
  // cancelled, because a remaining `code` or `unknown` step would keep its page open. The accounts
  // are reloaded, because the balance or the bank account may have changed.
  const backToForm = () => {
    setReview(undefined);
    bankAccount.cancel();
    withdrawal.cancel();
    refresh();
  };
  // Also forgets the selected account, so the selection falls back to `initialAccountId`. Callers
  // pass the part of the draft that should survive.
  const restart = (kept: WithdrawalDraft = emptyWithdrawalDraft) => {
    setChosen(undefined);
    setDraft(kept);
    backToForm();
  };

  // Must stay below the hooks, because React requires the same hooks to run on every render. The
  // draft is kept in state and is still there after a successful retry.
  if (failed) return <LoadFailed onRetry={refresh} />;

  /** Returns the props for the SMS code page. */
  const getConfirmPageProps = (
    operation: SmsConfirmedOperation,
    account: ZelmoAccount,
    iban?: string | null,
    amount?: string,
  ) => ({
    operation,
    rows: [
      { label: lang(commonMessages.withdrawFrom), value: account.account_name },
      { label: lang(commonMessages.withdrawTo), value: formatIban(iban) ?? iban },
      ...(amount
        ? [{ label: lang(message('common.column.amount')), value: formatAccountMoney(amount, account, locale) }]
        : []),
    ],
    // If the outcome is unknown, the request may already have been carried out, so the draft is
    // cleared instead of being offered for sending again. At the `code` step, the user gets the
    // form back as it was.
    onCancel: () => (operation.step === 'unknown' ? restart() : backToForm()),
  });
  if (bankAccount.step === 'code' || bankAccount.step === 'unknown') {
    // The IBAN comes from the sent details, because the account itself doesn't have one yet.
    const { account, iban } = bankAccount.sent;
    const commit = async (code: string) => {
      // Without success, the user stays on the page for the code.
      if (!(await bankAccount.commit(code))) return;
      // The amount and the reason are kept for the withdrawal that follows. Reloading the accounts
      // brings in the new bank account, and that makes the form switch from the bank data to the
      // amount.
      restart({ ...draft, iban: '', bic: '' });
      setIsSuccessBannerShown(true);
    };
    return (
      <ConfirmSms
        title={commonMessages.bankAccount}
        {...getConfirmPageProps({ ...bankAccount, commit }, account, iban)}
      />
    );
  }
  // Has to come before the check of `review`, which is still set at these steps and would show the
  // summary instead of the code page.
  if (withdrawal.step === 'code' || withdrawal.step === 'unknown') {
    const { account, amount } = withdrawal.sent;
    const page = getConfirmPageProps(withdrawal, account, account.bank_account, amount);
    return <ConfirmSms title={commonMessages.withdrawalSummaryConfirmWithdraw} {...page} />;
  }

  if (review) {
    const { details, fee } = review;
    // Only the `done` step has a response with a reference. Going back from there clears the
    // amount and the reason, so the same withdrawal can't be sent again with one press. Going back
    // before that only closes the summary and keeps the draft.
    const done = withdrawal.step === 'done' ? withdrawal : undefined;
    return (
      <ZelmoWithdrawalSummary
        account={details.account}
        amount={details.amount}
        fee={fee}
        isDone={!!done}
        reference={done?.response.reference}
        isBusy={withdrawal.busy}
        onSubmit={async () => {
          // Return to the form, because it shows the errors.
          if ((await withdrawal.request(details)) === false) backToForm();
        }}
        onBack={() => (done ? restart({ ...draft, amount: undefined, reason: undefined }) : setReview(undefined))}
      />
    );
  }

  // Requests the fee and then opens the summary. The details are built once, before the request,
  // so the fee, the summary and the later withdrawal all refer to the same values.
  const fetchFee = async (account: ZelmoAccount) => {
    const { amount = 0, reason = 0, otherReason } = draft;
    // `toFixed()` without an argument neither rounds nor uses exponential notation, so 120 becomes
    // `120` and a very small or large amount stays a plain decimal.
    const details = { account, amount: new Big(amount).toFixed(), reason, otherReason };
    // Account names can contain a slash: `PL/1001` has to be sent as `PL%2F1001`.
    const query = `account=${encodeURIComponent(account.account_name)}&amount=${details.amount}`;
    try {
      const fee = getFee(await withErrorHandling(get<FeeResponse>(`${ACCOUNTS_ENDPOINT}/withdrawal-fee?${query}`)));
      // Without a fee, the net amount can't be calculated, so the user gets a message and stays on
      // the form.
      if (fee === undefined) return displayMappedErrorMessage();
      // Removes the errors of an earlier attempt, which would otherwise reappear when the user
      // goes back from the summary.
      withdrawal.setErrors(null);
      setReview({ fee, details });
    } catch (failure) {
      // `withErrorHandling` throws the failure again after reporting it, so it arrives here.
      // Errors about fields are handed to the form, and other failures go to the error page.
      const fieldErrors = getFieldErrors(failure);
      if (!fieldErrors) return openErrorPage(failure);
      withdrawal.setErrors(fieldErrors);
      // The refusal may be due to a changed balance, so the form needs current accounts.
      refresh();
    }
    return undefined;
  };
  // Looked up again on every render, so the form sees the reloaded balance and bank account.
  // Whether the account has a bank account also decides which operation supplies the form's
  // errors.
  const account = findSourceAccount(accounts, chosen ?? initialAccountId, 'withdrawal');
  return (
    <ZelmoWithdrawalForm
      accounts={accounts}
      isRefreshing={isRefreshing}
      account={account}
      onAccountSelect={({ account_name }) => setChosen(account_name)}
      draft={draft}
      onChange={(change) => setDraft((before) => ({ ...before, ...change }))}
      operation={account?.bank_account ? withdrawal : bankAccount}
      isBusy={isBusy || bankAccount.busy || withdrawal.busy}
      isSuccessBannerShown={isSuccessBannerShown}
      onSuccessBannerClose={() => setIsSuccessBannerShown(false)}
      onWithdraw={(from) => void run(() => fetchFee(from))}
      onBankAccount={async (details) => {
        // Needs no `backToForm`, because the form is still on the screen at this point.
        if ((await bankAccount.request(details)) === false) refresh();
      }}
    />
  );
}
