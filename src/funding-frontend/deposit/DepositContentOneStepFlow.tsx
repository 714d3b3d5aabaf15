/*
 * Renders a deposit on a single page, with the choice of account and payment method in one column
 * and the steps of the chosen method in the other. The parameters are computed once in the outer
 * component and handed to both columns, while the progress of the flow lives in the deposit state
 * that they change through dispatch. Choosing a method moves the flow straight to payment, so
 * there is no continue button; bank transfers first ask for a bank account in the details column.
 * Once the deposit is complete, or the user is back from a payment page, the selection column
 * disappears.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, type Text as PlatformText, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, ModalProvider, Text, TextSize, TextWeight, useTheme } from '~/design-system/funding';
import {
  BannerActionType,
  focusableTextProps,
  LoadFailed,
  useBannerDispatch,
  useFocusTitleOnStepChange,
  useResponsive,
} from '~/page-kit';
import { browser } from '~/platform/browser';
import { runAfter } from '~/platform/clock';
import { checkIsDepositMethodBankTransferType } from '../bank-accounts/records/bankAccountRules';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { commonMessages } from '../core/locales/commonMessages';
import { InstantMessage } from '../core/notifications/InstantMessage';
import { InstantMessageType } from '../core/notifications/instantMessages';
import { MainLayoutScrollContext, useMainLayoutScroll } from '../core/ui/MainLayoutScrollContext';
import { useCurrentUser } from '../core/user/UserProvider';
import { PaymentFlowContext, usePaymentFlow } from '../flow/PaymentFlowContext';
import { LastOutcomeUnknownWarning } from '../flow/LastOutcomeUnknownWarning';
import { PaymentOptions } from '../payment-methods/bank-choice/PaymentOptions';
import { useDepositConfig } from '../payment-methods/DepositConfig';
import { type TransferMethodConfig } from '../payment-methods/methods/TransferMethodConfig';
import { Payment } from '../payment-methods/Payment';
import { DepositFlowStep } from '../payment-methods/state/depositDetails';
import {
  type DepositAction,
  getDepositPageKey,
  hasReturnedFromPaymentPage,
  isCompleteStateDeposit,
  reducer,
} from '../payment-methods/state/depositState';
import { CreateBankAccountOverlay } from './CreateBankAccountOverlay';
import { CannotProceedTab } from './CannotProceedTab';
import { DepositAccountSelector } from './DepositAccountSelector';
import { type DepositContentProps } from './DepositContentProps';
import { DepositPaymentMethodSelector } from './DepositPaymentMethodSelector';
import { FundingInvestBanner } from './FundingInvestBanner';
import { useDepositParameters } from './useDepositParameters';

/**
 * Derived from the hook's return type, so a change to what the hook returns shows up as type
 * errors in both columns.
 */
type DepositSelection = ReturnType<typeof useDepositParameters>;

/** One-step layout of a deposit. Shows the selection of account and payment method next to the payment. */
export function DepositContentOneStepFlow(props: DepositContentProps) {
  const { state, dispatch } = props;
  const { isSmallOrLess, isMedium } = useResponsive();
  // Called here and not in the columns, so that a selection made on the left is read from the same
  // result on the right.
  const parameters = useDepositParameters(props, { isAlwaysFresh: true });
  const flow = usePaymentFlow();
  // Set from below through onLockChange in the flow context. While it is true, the account
  // selector and the method cards are disabled. The other values of the surrounding flow context
  // are passed on unchanged.
  const [isLocked, setIsLocked] = useState(false);
  const isComplete = isCompleteStateDeposit(state);
  /** Whether the user has nothing left to select, so that only the payment details are shown. */
  const isSingleColumn = isComplete || hasReturnedFromPaymentPage(state);

  const page = useMainLayoutScroll();
  // Completion swaps two columns for one, which can leave the page scrolled past the result. The
  // effect depends on isComplete and not on isSingleColumn, so returning from a payment page
  // doesn't scroll by itself. Without a scroll context it does nothing.
  useLayoutEffect(() => {
    if (isComplete) page?.current?.scrollTo({ y: 0, animated: true });
  }, [isComplete, page]);

  // Used in whichever layout is shown. The two layouts place it at different positions in the
  // tree, so switching between them remounts it and its local state is lost; anything that must
  // survive belongs in the deposit state.
  const details = <DepositDetails {...props} parameters={parameters} isComplete={isSingleColumn} />;
  return (
    // Dialogs are rendered inside the deposit's context providers, because their content uses these contexts.
    <ModalProvider>
      <PaymentFlowContext value={{ ...flow, onLockChange: setIsLocked }}>
        {isSingleColumn ? (
          <View style={styles.single}>{details}</View>
        ) : (
          <View
            testID="depositColumns"
            style={[styles.columns, { gap: (isMedium ? 3 : 4) * GridBasis }, isSmallOrLess && styles.stacked]}
          >
            {state.depositDetails.depositFlowStep === DepositFlowStep.CREATE_BANK_ACCOUNT && (
              <CreateBankAccountOverlay state={state} dispatch={dispatch} />
            )}
            <View style={!isSmallOrLess && styles.column}>
              {!state.depositDetails.selectedPaymentMethod && <LastOutcomeUnknownWarning style={styles.notice} />}
              <DepositParametersOneStepFlow {...props} parameters={parameters} isLocked={isLocked} />
            </View>
            <View style={!isSmallOrLess && styles.column}>{details}</View>
          </View>
        )}
      </PaymentFlowContext>
    </ModalProvider>
  );
}

type ParametersProps = DepositContentProps & { parameters: DepositSelection; isLocked: boolean };

/**
 * Takes parameters and isLocked out of the props, so that the rest can be spread into the account
 * selector, which gets the lock as its disabled prop.
 */
function DepositParametersOneStepFlow({ parameters, isLocked, ...props }: ParametersProps) {
  const { state, dispatch, depositLimit } = props;
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const { track } = useAnalytics();
  const dispatchBanner = useBannerDispatch();
  const { showDepositLimit } = useDepositConfig();
  const { selectedAccount, selectedPaymentMethod, depositFlowStep } = state.depositDetails;
  const { hasAllowance } = parameters;

  // Only an explicit false blocks the deposit; a missing user or flag lets it go on. Both early
  // returns must stay below the hooks, because React needs the same hooks to run on each render.
  if (useCurrentUser()?.can_deposit === false) return <CannotProceedTab />;
  if (parameters.hasFailed) return <LoadFailed onRetry={parameters.retry} />;

  /** Selects the payment method and immediately opens its steps. */
  const chooseMethod = (method: TransferMethodConfig | null) => {
    // The cards remain usable while the steps of another method are open, so a flow that is past
    // INIT gets this action first. The old method's state is then reset and its banners cleared
    // before the new method is selected, and the move to payment comes last.
    if (depositFlowStep !== DepositFlowStep.INIT) dispatch({ type: 'INIT' });
    dispatch({ type: 'RESET_PAYMENT_METHOD_STATE' });
    dispatchBanner({ type: BannerActionType.CLEAR_BANNERS });
    parameters.selectMethod(method);
    // The promise is deliberately not awaited, so analytics can't hold up the opening of the
    // payment.
    if (method) void track(method.event);
    // The payload is false, because the instant credit depends on the bank account, which is selected later.
    dispatch({ type: 'GO_TO_PAYMENT', payload: false });
  };
  // With showDepositLimit, the methods wait for a loaded limit and an allowance. Without it they
  // appear as soon as an account is selected, and the selector shows its skeleton until the limit
  // arrives.
  return (
    <>
      <DepositAccountSelector {...props} parameters={parameters} disabled={isLocked} />
      {(!showDepositLimit || (depositLimit && hasAllowance)) && selectedAccount && (
        <DepositPaymentMethodSelector
          state={state}
          instantAchEnabled={parameters.isInstantAchEnabled}
          title={lang(commonMessages.paymentMethodLowerCase)}
          showSpinner={!depositLimit}
          disabled={isLocked}
          onSelect={chooseMethod}
        />
      )}
      <InstantMessage
        type={InstantMessageType.DEPOSIT}
        account={selectedAccount}
        paymentMethod={selectedPaymentMethod}
        margin={[2, 0, 0, 0]}
      />
      {!isSmallOrLess && <FundingInvestBanner />}
    </>
  );
}

/**
 * The parent passes isSingleColumn as isComplete, so it is also true after a return from the
 * payment page, when the deposit may still be unfinished.
 */
type DetailsProps = DepositContentProps & { parameters: DepositSelection; isComplete: boolean };

function DepositDetails({ parameters, isComplete, ...props }: DetailsProps) {
  const { state, dispatch } = props;
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const { confirmBankAccountSelected, selectedPaymentMethod } = state.depositDetails;
  const method = selectedPaymentMethod?.method;
  const title = useRef<PlatformText>(null);
  // The title is rendered only in the two-column layout, so the ref is null when the details stand
  // alone.
  useFocusTitleOnStepChange(getDepositPageKey(state, true), title);
  const { detailsRef, scroll } = useScrollToPaymentDetails(isSmallOrLess && !isComplete, method);
  // Bank transfers show the choice of bank account until it is confirmed; any other method goes
  // directly to Payment.
  const needsBankAccount = !confirmBankAccountSelected && checkIsDepositMethodBankTransferType(method);
  const confirmBankAccount = () => {
    // This repeats the move to payment that followed the choice of the method, now with the real
    // achAdvance value, which wasn't known before a bank account was selected. The confirmation
    // then makes needsBankAccount false, so Payment replaces the bank account choice.
    dispatch({ type: 'GO_TO_PAYMENT', payload: parameters.achAdvance });
    dispatch({ type: 'CONFIRM_SELECTED_BANK_ACCOUNT', payload: true });
  };
  /**
   * The selected payment method stays visible next to its steps. Going back from the first step deselects it, except
   * for bank transfers.
   */
  const handleAction = (action: DepositAction) => {
    dispatch(action);
    // Dispatching doesn't change the state of the current render, so the reducer is run on the
    // same state to find out where GO_BACK leads. This works only while the reducer has no side
    // effects. Only Payment dispatches through this handler; the other components use dispatch
    // directly.
    const isLeaving =
      action.type === 'GO_BACK' && reducer(state, action).depositDetails.depositFlowStep === DepositFlowStep.INIT;
    if (isLeaving && !checkIsDepositMethodBankTransferType(method)) parameters.selectMethod(null);
  };
  return (
    <View ref={detailsRef}>
      {!isComplete && (
        <Text
          {...focusableTextProps}
          ref={title}
          role="heading"
          aria-level={2}
          size={TextSize.size18}
          weight={TextWeight.SemiBold}
          style={[styles.detailsTitle, isSmallOrLess && styles.below]}
        >
          {lang(commonMessages.depositDetails)}
        </Text>
      )}
      {needsBankAccount ? (
        <PaymentOptions {...parameters.bankAccountProps} onConfirm={confirmBankAccount} />
      ) : (
        <MainLayoutScrollContext value={scroll}>
          <Payment {...props} dispatch={handleAction} />
        </MainLayoutScrollContext>
      )}
      {isSmallOrLess && <FundingInvestBanner />}
    </View>
  );
}

/**
 * On small screens, the payment details are below the payment methods. The page therefore scrolls to the details when a
 * method is selected and at each step.
 */
function useScrollToPaymentDetails(isBelow: boolean, method?: string) {
  const { animations } = useTheme();
  const page = useMainLayoutScroll();
  const detailsRef = useRef<View>(null);
  // Has the shape of the page's scroll ref, but its scrollTo ignores the position and brings the
  // details into view. Steps that ask for a scroll to the top therefore stop at the details and
  // not at the account selector above them.
  const detailsScroll = useRef({ scrollTo: () => browser.scrollIntoView(detailsRef.current) });
  // An effect event reads the current isBelow without making it a dependency, so resizing the
  // window doesn't trigger a scroll. The result of runAfter is returned to serve as the effect's
  // cleanup.
  const follow = useEffectEvent(() =>
    isBelow ? runAfter(2 * animations.tappableDuration, () => detailsScroll.current.scrollTo()) : undefined,
  );
  // Runs when the method changes. Deselecting it, or choosing the same one again, doesn't scroll.
  useEffect(() => (method ? follow() : undefined), [method]);
  return { detailsRef, scroll: isBelow ? detailsScroll : page };
}

/**
 * The stacked style comes last in the style array, so its gap of 0 overrides the computed column
 * gap on small screens, where the title's top margin separates the parts. The minWidth of 0 lets a
 * column shrink below the width of its content.
 */
const styles = StyleSheet.create({
  single: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  columns: { width: '100%', maxWidth: 1080, alignSelf: 'center', flexDirection: 'row', alignItems: 'flex-start' },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 0 },
  column: { flex: 1, minWidth: 0 },
  notice: { marginBottom: 2 * GridBasis },
  detailsTitle: { marginBottom: 2 * GridBasis },
  below: { marginTop: 4 * GridBasis },
});
