import { useReducer } from 'react';
import { useLocale } from '~/design-system';
import { useFocusTitleOnStepChange } from '~/page-kit';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { AnalyticsDataProvider } from '../../core/analytics/AnalyticsDataProvider';
import { type FundingSource } from '../../core/api/FundingApiContext';
import { commonMessages } from '../../core/locales/commonMessages';
import { useFlowNavigationBar, usePaymentFlow } from '../../flow/PaymentFlowContext';
import { CompleteTransfer } from './CompleteTransfer';
import { TransferParameters } from './TransferParameters';
import { initialState, transferReducer } from './transferState';

export type TransferFlowProps = {
  /** Used for analytics. */
  source: FundingSource;
  /** Number of the initial source account. Ignored if the account can't be used. */
  initialAccountId?: string | null;
  /** Called when the source account changes, or with undefined if no account can be used. */
  onSourceAccountChange?: (account?: FundingTradingAccount) => void;
  /** Called when the user leaves a completed transfer. */
  onComplete?: () => void;
};

/** Flow for moving money between two of the user's accounts. */
export function Transfer({ source, initialAccountId, onSourceAccountChange, onComplete }: TransferFlowProps) {
  const { lang } = useLocale();
  const { close } = usePaymentFlow();
  const [state, dispatch] = useReducer(transferReducer, initialState);
  const { sourceAccount, destinationAccount, amount, transferReferenceNumber } = state;
  const isDone = transferReferenceNumber !== null;
  useFlowNavigationBar({
    label: lang(commonMessages.transfer),
    isFirstStep: true,
    isLastStep: true,
    // The rest of the form appears once the second account is selected.
    scrollsToNewContent: !isDone && !!destinationAccount,
    onBack: close,
  });
  useFocusTitleOnStepChange(isDone ? 'done' : 'form');
  return (
    <AnalyticsDataProvider source={source} sourceAccount={sourceAccount} destinationAccount={destinationAccount}>
      {transferReferenceNumber !== null && sourceAccount && destinationAccount && amount !== null ? (
        <CompleteTransfer
          dispatch={dispatch}
          amount={amount}
          sourceAccount={sourceAccount}
          destinationAccount={destinationAccount}
          conversionQuoteDetails={state.conversionQuoteDetails}
          transferReferenceNumber={transferReferenceNumber}
          onComplete={onComplete}
        />
      ) : (
        <TransferParameters
          dispatch={dispatch}
          state={state}
          initialAccountId={initialAccountId}
          onSourceAccountSelectCb={onSourceAccountChange}
        />
      )}
    </AnalyticsDataProvider>
  );
}
