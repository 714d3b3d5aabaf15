/*
 * Holds the state of a deposit in one reducer and connects it to the host around it. User actions
 * change the state directly or, through `onUpdate`, also reach the host, while actions from the
 * host arrive as a list and are replayed into the same reducer. The state then determines the
 * deposit limit, the navigation bar, the focused title and the content. The content is one of two
 * layouts with the same props, unless the user may not deposit or has a retirement account.
 */
import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { useLocale } from '~/design-system';
import { useFocusTitleOnStepChange } from '~/page-kit';
import { TransferMethod } from '../core/accounts/TransferMethod';
import { AnalyticsDataProvider } from '../core/analytics/AnalyticsDataProvider';
import { type FundingSource } from '../core/api/FundingApiContext';
import { isAuth0Enabled } from '../core/api/isAuth0Enabled';
import { commonMessages } from '../core/locales/commonMessages';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { useCurrentUser } from '../core/user/UserProvider';
import { PaymentFlowContext, useFlowNavigationBar, usePaymentFlow } from '../flow/PaymentFlowContext';
import { IRAFundingView } from '../payment-methods/accounts/IRAFundingView';
import { type DepositConfig, DepositConfigProvider, DepositMode } from '../payment-methods/DepositConfig';
import { useGetTransferMethodTitle } from '../payment-methods/methods/useTransferMethodConfig';
import { DepositFlowStep } from '../payment-methods/state/depositDetails';
import {
  type DepositAction,
  type DepositDispatch,
  type DepositState,
  getDepositPageKey,
  initialState,
  isCompleteStateDeposit,
  isLastStep,
  reducer,
} from '../payment-methods/state/depositState';
import { CannotProceedTab } from './CannotProceedTab';
import { DepositContent } from './DepositContent';
import { DepositContentOneStepFlow } from './DepositContentOneStepFlow';
import { type DepositHostProps } from './DepositContentProps';
import { useDepositLimit } from './useDepositLimit';
import { useRefetchDepositAccounts } from './useRefetchDepositAccounts';

type EmbeddingProps = Partial<Pick<DepositConfig, 'onDepositClose' | 'openUrl' | 'reset' | 'onUpdate' | 'onCardScan'>>;

export type DepositScreenProps = DepositHostProps &
  EmbeddingProps & {
    mode?: DepositMode;
    source: FundingSource;
    /** State of a deposit to resume, for example after returning from PayPal. */
    initialState?: DepositState;
    /** Actions that the app has sent to this page in its web view, newest last. */
    actionsToDispatch?: readonly DepositAction[];
    /**
     * Called after each state change. `isSingle` is true if only the last page of the deposit is shown, without the
     * selection of account and payment method next to it.
     */
    setSingleContainer?: (isSingle: boolean) => void;
  };

/**
 * A constant outside the component keeps the same identity. A new array as the default would run
 * the effect that depends on it after each render.
 */
const noActions: readonly DepositAction[] = [];

/** Deposit screen for the app, its web view and the portal. */
export function Deposit({
  mode = DepositMode.WebApp,
  source,
  initialState: startState = initialState,
  actionsToDispatch = noActions,
  setSingleContainer,
  onDepositClose,
  openUrl,
  reset,
  onUpdate,
  onCardScan,
  ...host
}: DepositScreenProps) {
  // `startState` counts only on mount. A later change of the prop doesn't alter a deposit in
  // progress.
  const [state, dispatch] = useReducer(reducer, startState);
  const { depositLimit, isNotAllowed, hasFailed, retry } = useDepositLimit(state);
  const isInApp = mode === DepositMode.Halvix;
  const config = useDivisionConfig();
  // Inside the app, the deposit is shown step by step, whatever the division's setting.
  const isOneStep = !isInApp && !!config?.oneStepDepositFlow;
  const isIra = useCurrentUser()?.is_ira;
  const flow = usePaymentFlow();
  useDepositNavigationBar(state, dispatch);
  /** Dispatches the action. If the page is in the app's web view, the action is also sent to the app. */
  const dispatchAndForward = (action: DepositAction) => {
    onUpdate?.(action);
    dispatch(action);
  };
  const refetchAccounts = useRefetchDepositAccounts(state.depositDetails, dispatchAndForward);
  useFocusTitleOnStepChange(getDepositPageKey(state, isOneStep));

  // The number of actions already replayed. The host passes the whole list each time: if it grows
  // from two to three entries, `slice(2)` yields just the new one.
  const dispatchedCount = useRef(0);
  useEffect(() => {
    // Dispatched locally and not through `dispatchAndForward`, which would send the app's own
    // actions back to it.
    for (const action of actionsToDispatch.slice(dispatchedCount.current)) dispatch(action);
    dispatchedCount.current = actionsToDispatch.length;
  }, [actionsToDispatch]);
  // As an effect event, this calls the latest `setSingleContainer` without making it a dependency,
  // so a new callback alone doesn't notify the host. The first call follows the mount.
  const notifyHost = useEffectEvent(() => setSingleContainer?.(isCompleteStateDeposit(state)));
  useEffect(() => notifyHost(), [state]);

  // The early returns have to stay below all hooks, because React needs the same hooks in each
  // render.
  if (!isInApp && !isAuth0Enabled()) return null;
  if (isIra) return <IRAFundingView type="deposit" />;
  // In the app, closing goes through the payment flow, and the host's other callbacks aren't
  // passed on, except for `onCardScan`.
  const embedding: EmbeddingProps = isInApp
    ? { onDepositClose: flow.close, onCardScan }
    : {
        onDepositClose,
        openUrl,
        reset,
        onUpdate: dispatchAndForward,
        // The stored scan is cleared before the host is asked for a new one. This action stays
        // local and isn't forwarded.
        onCardScan: (kind) => {
          dispatch({ type: 'SPREEDLY_CLEAR_CARD_SCAN' });
          onCardScan?.(kind);
        },
      };
  const Content = isOneStep ? DepositContentOneStepFlow : DepositContent;
  // The payment flow context is provided again here, so that the content finds `refetchAccounts`
  // next to the surrounding flow's own values.
  return (
    <DepositConfigProvider mode={mode} {...embedding}>
      <AnalyticsDataProvider source={source} destinationAccount={state.depositDetails.selectedAccount}>
        <PaymentFlowContext value={{ ...flow, refetchAccounts }}>
          {isNotAllowed ? (
            <CannotProceedTab />
          ) : (
            <Content
              {...host}
              state={state}
              dispatch={dispatch}
              depositLimit={depositLimit}
              hasLimitFailed={hasFailed}
              onLimitRetry={retry}
            />
          )}
        </PaymentFlowContext>
      </AnalyticsDataProvider>
    </DepositConfigProvider>
  );
}

/** Sets the title and the back action in the app's navigation bar. */
function useDepositNavigationBar(state: DepositState, dispatch: DepositDispatch) {
  const { lang } = useLocale();
  const getMethodTitle = useGetTransferMethodTitle();
  const { close } = usePaymentFlow();
  const { depositFlowStep: step, selectedPaymentMethod } = state.depositDetails;
  const method = selectedPaymentMethod?.method;
  // The method's title and the missing padding depend on the payment step as well as on the
  // method. A method selected on an earlier step leaves the general title in place.
  const isPaying = step === DepositFlowStep.PAYMENT;
  const isFirstStep = step === DepositFlowStep.INIT;
  const stepTitle =
    step === DepositFlowStep.CREATE_BANK_ACCOUNT ? commonMessages.addBankAccount : commonMessages.addFunds;
  useFlowNavigationBar({
    label: isPaying && method ? getMethodTitle(method) : lang(stepTitle),
    isFirstStep,
    isLastStep: isLastStep(state),
    noPadding: isPaying && method === TransferMethod.Spreedly,
    // The first step has nothing to go back to, so going back there leaves the flow.
    onBack: () => (isFirstStep ? close() : dispatch({ type: 'GO_BACK' })),
    onStartOver: () => dispatch({ type: 'RESET' }),
  });
}
