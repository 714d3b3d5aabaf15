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
  /** For analytics. */
  source: FundingSource;
  /** The number of the account from which money is to be transferred, if it can give any. */
  initialAccountId?: string | null;
  /** Hears of every account that money is to leave, and of nothing when none can give any. */
  onSourceAccountChange?: (account?: FundingTradingAccount) => void;
  /** Leads on from a transfer that is done. */
  onComplete?: () => void;
};

/** Moves money between two of the user's own accounts. */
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
    // The rest of the form comes with the second account.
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
