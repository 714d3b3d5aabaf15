/*
 * Runs the withdrawal flow on a single reducer whose state decides which step is shown. The state
 * and `dispatch` travel together as `step` to the navigation bar hook, the account refetching and
 * the step components, so they all act on the same flow. The providers around the content add the
 * mode, analytics data and a `refetchAccounts` function. IRA users get a separate view instead of
 * the steps.
 */
import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { useFocusTitleOnStepChange } from '~/page-kit';
import { AnalyticsDataProvider } from '../core/analytics/AnalyticsDataProvider';
import { type FundingSource } from '../core/api/FundingApiContext';
import { commonMessages } from '../core/locales/commonMessages';
import { useCurrentUser } from '../core/user/UserProvider';
import { PaymentFlowContext, useFlowNavigationBar, usePaymentFlow } from '../flow/PaymentFlowContext';
import { LastOutcomeUnknownWarning } from '../flow/LastOutcomeUnknownWarning';
import { IRAFundingView } from '../payment-methods/accounts/IRAFundingView';
import { CreateBankAccountInWithdrawal } from './CreateBankAccountInWithdrawal';
import { withdrawalMethods } from './methods/withdrawalMethods';
import { WithdrawalParameters } from './parameters/WithdrawalParameters';
import { WithdrawalFlowStep } from './state/withdrawalDetails';
import { initialState, reducer, type WithdrawalStepProps } from './state/withdrawalState';
import { Payment } from './steps/Payment';
import { useRefetchWithdrawalAccounts } from './useRefetchWithdrawalAccounts';
import { WithdrawalConfigProvider, WithdrawalMode } from './WithdrawalConfig';

type Props = {
  mode: WithdrawalMode;
  /** Used for analytics. */
  source: FundingSource;
  /** Account preselected by the app. In the portal, the URL contains the account. */
  initialAccountId?: string | null;
  onCardScan?: (kind: string) => void;
};

/** Withdrawal flow for the app and the portal. */
export function Withdrawal({ mode, source, initialAccountId, onCardScan }: Props) {
  const [state, dispatch] = useReducer(reducer, initialState);
  const isIra = useCurrentUser()?.is_ira;
  const step = { state, dispatch };
  useWithdrawalNavigationBar(step);
  const { withdrawalFlowStep, selectedAccountConfirmed } = state.withdrawalDetails;
  // In the app, the selected account is confirmed automatically, so this isn't a separate step.
  const isAccountConfirmed = mode === WithdrawalMode.WebApp && selectedAccountConfirmed;
  // Joins everything that counts as a step into one string, so a change in any part changes the
  // key. Missing values become empty parts: without a method step, the key ends in a comma.
  // Outside web app mode, the middle part stays false, so confirming an account doesn't count as a
  // new step.
  useFocusTitleOnStepChange([withdrawalFlowStep, isAccountConfirmed, state.methodStep?.name].join());
  // Read from the surrounding context and spread into the new one, so the steps keep the outer
  // functions, such as `close`, and also get this flow's `refetchAccounts`.
  const flow = usePaymentFlow();
  const refetchAccounts = useRefetchWithdrawalAccounts(step);
  // Has to stay below the hooks, since React needs them to run in the same order on every render,
  // even if `is_ira` changes once the user is loaded.
  if (isIra) return <IRAFundingView type="withdraw" />;
  return (
    <WithdrawalConfigProvider mode={mode} onCardScan={onCardScan}>
      <AnalyticsDataProvider source={source} sourceAccount={state.withdrawalDetails.selectedAccount}>
        <PaymentFlowContext value={{ ...flow, refetchAccounts }}>
          <WithdrawalContent {...step} initialAccountId={initialAccountId} />
        </PaymentFlowContext>
      </AnalyticsDataProvider>
    </WithdrawalConfigProvider>
  );
}

function WithdrawalContent({ initialAccountId, ...step }: WithdrawalStepProps & Pick<Props, 'initialAccountId'>) {
  switch (step.state.withdrawalDetails.withdrawalFlowStep) {
    case WithdrawalFlowStep.PAYMENT:
      return <Payment {...step} />;
    case WithdrawalFlowStep.CREATE_BANK_ACCOUNT:
      return <CreateBankAccountInWithdrawal {...step} />;
    // Covers the first step and any step without its own case. The warning about the last outcome
    // is therefore not shown during payment or while adding a bank account.
    default:
      return (
        <>
          <LastOutcomeUnknownWarning style={styles.notice} />
          <WithdrawalParameters {...step} initialAccountId={initialAccountId} />
        </>
      );
  }
}

/**
 * Sets the title and the back action of the app's navigation bar. In the first and the last step, going back closes the
 * flow. In all other steps, it returns to the first step.
 */
function useWithdrawalNavigationBar({ state, dispatch }: WithdrawalStepProps) {
  const { lang } = useLocale();
  const { close } = usePaymentFlow();
  const { withdrawalFlowStep: step, selectedPaymentMethod } = state.withdrawalDetails;
  const isFirstStep = step === WithdrawalFlowStep.INIT;
  // Stays undefined until a payment method is selected, which the title below allows for.
  const method = selectedPaymentMethod && withdrawalMethods[selectedPaymentMethod.method];
  // Used unless the payment step has a method with a title. Payment without a selected method is
  // thus labelled `withdrawFunds`, and adding a bank account always uses `addBankAccount`, even if
  // a method is already selected.
  const defaultTitle =
    step === WithdrawalFlowStep.CREATE_BANK_ACCOUNT ? commonMessages.addBankAccount : commonMessages.withdrawFunds;
  useFlowNavigationBar({
    label: lang((step === WithdrawalFlowStep.PAYMENT && method?.title) || defaultTitle),
    isFirstStep,
    isLastStep: state.methodStep?.name === 'complete',
    // Going back dispatches the same action as the back button in the bank account step.
    onBack: () => (isFirstStep ? close() : dispatch({ type: 'GO_TO_INIT_PARAMS' })),
  });
}

const styles = StyleSheet.create({ notice: { padding: 2 * GridBasis, paddingBottom: 0 } });
