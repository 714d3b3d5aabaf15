import { useState } from 'react';
import {
  LoadFailed,
  useExclusiveTask,
  useFocusTitleOnStepChange,
  useLoadData,
  useLocation,
  useNavigate,
} from '~/page-kit';
import { isSafeUrl } from '~/platform/url';
import { DEPOSIT_PATH } from '../../core/settings/constants';
import { useZelmoAccounts } from '../accounts/useZelmoAccounts';
import { type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { findAccountByLoginOrName, isShownForDeposit } from '../accounts/zelmoAccountRules';
import { getFieldErrors, isSignedOutError, type ZelmoFieldErrors } from '../fieldErrors';
import { useOpenErrorPage } from '../useOpenErrorPage';
import { useFieldErrorHandling } from '../useFieldErrorHandling';
import { BankTransferDetails, type ZelmoBankTransferDetails } from './BankTransferDetails';
import { findPaymentProvider, getAllowedPaymentProviders } from './paymentProviders';
import { useOpenPaymentPage } from './useOpenPaymentPage';
import { useZelmoPayments, type ZelmoPayment } from './useZelmoPayments';
import { ZelmoDepositAmount } from './ZelmoDepositAmount';
import { ZelmoDepositForm } from './ZelmoDepositForm';
import { ZelmoDepositResult } from './ZelmoDepositResult';
import { ZelmoDepositSummary } from './ZelmoDepositSummary';

type Props = { initialAccountId?: number | string | null };

/** Deposit at the Polish division. The payment provider redirects back here, with the outcome in the URL. */
export function ZelmoDeposit(props: Props) {
  const navigate = useNavigate();
  const query = new URLSearchParams(useLocation().search);
  const status = query.get('status');
  if (!status) return <ZelmoDepositSteps {...props} />;
  return (
    <ZelmoDepositResult
      status={status}
      isFromApp={query.get('halvix') === 'true'}
      onBack={() => navigate(DEPOSIT_PATH, { replace: true })}
    />
  );
}

type DepositStep =
  | { name: 'METHOD_SELECTION' | 'AMOUNT_INPUT' }
  | { name: 'PAYMENT_SUMMARY'; payment: ZelmoPayment; amount: number }
  | { name: 'BANK_TRANSFER_INFO'; details: ZelmoBankTransferDetails };

function ZelmoDepositSteps({ initialAccountId }: Props) {
  const openErrorPage = useOpenErrorPage();
  const { withErrorHandling, displayMappedErrorMessage, removeErrorMessages } = useFieldErrorHandling();
  const { getLimits, deposit, getBankTransfer } = useZelmoPayments();
  const { accounts, isRefreshing, failed, refresh } = useZelmoAccounts(isShownForDeposit);
  const { isBusy, run } = useExclusiveTask(removeErrorMessages);
  const paymentPage = useOpenPaymentPage();

  const [step, setStep] = useState<DepositStep>({ name: 'METHOD_SELECTION' });
  useFocusTitleOnStepChange(step.name);
  /** Stores only the account's name, because its other data changes when the accounts are reloaded. */
  const [chosenAccount, setChosenAccount] = useState<string>();
  const [chosenMethod, setMethod] = useState<ZelmoPaymentProvider>();
  const [amount, setAmount] = useState<number>();
  const [errors, setErrors] = useState<ZelmoFieldErrors>(null);
  const account = findAccountByLoginOrName(accounts, chosenAccount ?? initialAccountId);
  const method = getAllowedPaymentProviders(account?.permissions).find(
    (provider) => provider.method === chosenMethod,
  )?.method;
  const limits = useLoadData(
    async () => (account && method ? ((await withErrorHandling(getLimits(account, method), true)) ?? undefined) : null),
    [account?.account_id, method],
  );
  const showMethodSelection = () => {
    paymentPage.reset();
    setStep({ name: 'METHOD_SELECTION' });
  };

  if (failed) return <LoadFailed onRetry={refresh} />;
  if (step.name === 'METHOD_SELECTION' || !account || !method) {
    const handleContinue = async () => {
      if (!account || findPaymentProvider(method)?.nextStep !== 'details') return setStep({ name: 'AMOUNT_INPUT' });
      try {
        const details = await withErrorHandling(getBankTransfer(account));
        if (!details) return displayMappedErrorMessage();
        setStep({ name: 'BANK_TRANSFER_INFO', details });
      } catch (failure) {
        openErrorPage(failure);
      }
      return undefined;
    };
    return (
      <ZelmoDepositForm
        {...{ accounts, isRefreshing, account, method, errors, setErrors, isBusy }}
        onAccountSelect={({ account_name }) => {
          setErrors(null);
          setMethod(undefined);
          setChosenAccount(account_name);
        }}
        onMethodSelect={(chosen) => {
          // This form is also shown if the payment method becomes unavailable in a later step, so the step has to be
          // reset.
          showMethodSelection();
          setMethod(chosen);
        }}
        onSubmit={() => void run(handleContinue)}
      />
    );
  }

  const chosen = { account, method };
  if (step.name === 'BANK_TRANSFER_INFO')
    return <BankTransferDetails {...chosen} details={step.details} onBack={showMethodSelection} />;
  if (step.name === 'PAYMENT_SUMMARY')
    return (
      <ZelmoDepositSummary
        {...chosen}
        amount={step.amount}
        paymentId={step.payment.payment_id}
        onSubmit={() => void paymentPage.open(step.payment.url)}
        onCancel={showMethodSelection}
      >
        {paymentPage.link}
      </ZelmoDepositSummary>
    );

  const openPayment = async (paidAmount: number, payment?: Partial<ZelmoPayment> | null) => {
    const { url = '', payment_id } = payment ?? {};
    if (!isSafeUrl(url)) return displayMappedErrorMessage();
    setErrors(null);
    if (findPaymentProvider(method)?.nextStep === 'card') await paymentPage.open(url);
    else setStep({ name: 'PAYMENT_SUMMARY', payment: { url, payment_id }, amount: paidAmount });
    return undefined;
  };
  const pay = async () => {
    if (amount === undefined) return;
    paymentPage.reset();
    try {
      await openPayment(amount, await withErrorHandling(deposit(account, amount, method)));
    } catch (failure) {
      const fieldErrors = getFieldErrors(failure);
      if (fieldErrors) setErrors(fieldErrors);
      if (!isSignedOutError(failure)) refresh();
    }
  };
  return (
    <ZelmoDepositAmount
      {...{ ...chosen, amount, setAmount, limits, errors, setErrors, isBusy, isRefreshing }}
      onSubmit={() => void run(pay)}
      onBack={showMethodSelection}
    >
      {paymentPage.link}
    </ZelmoDepositAmount>
  );
}
