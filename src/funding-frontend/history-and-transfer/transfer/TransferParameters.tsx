/*
 * Runs the transfer form, from the choice of accounts to sending the payment. The parent's reducer
 * holds the choices; this component overlays them with the newest account data and the current
 * quote, and the rules and child components work on that merged `state`. Quote polling follows the
 * entered values, is paused before a payment is sent and resumes only if the payment is refused.
 * On success, the quote and the response go to the reducer, and `Transfer` shows the summary in
 * place of the form.
 */
import Big from 'big.js';
import { type Dispatch, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  DoubleTapCover,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Spinner,
  SpinnerSize,
  Text,
} from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import {
  type FundingTradingAccount,
  getLatestAccount,
  isCryptoAccount,
} from '../../core/accounts/FundingTradingAccount';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useLogger } from '../../core/logging/useLogger';
import { commonMessages } from '../../core/locales/commonMessages';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { OutcomeUnknownWarning } from '../../flow/OutcomeUnknownWarning';
import { usePayment } from '../../flow/usePayment';
import { AccountSelector } from '../../payment-methods/accounts/AccountSelector';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { type FundingMessage, message } from '../../translations';
import { CurrencyConverter } from './CurrencyConverter';
import { TransferAmount } from './TransferAmount';
import { TransferCryptoDelayWarning } from './TransferCryptoDelayWarning';
import { canConfirmTransfer, getConversionRequest, isConversionPossible, needsConversion } from './transferRules';
import { TransferAction, type TransferState, type TransferStateAction } from './transferState';
import { useConversionQuote } from './useConversionQuote';
import { useTransfer } from './useTransfer';
import { useTransferAccounts } from './useTransferAccounts';

type Props = {
  dispatch: Dispatch<TransferStateAction>;
  state: TransferState;
  initialAccountId?: string | null;
  onSourceAccountSelectCb?: (account?: FundingTradingAccount) => void;
};

/** Form for selecting both accounts and entering the amount. */
export function TransferParameters({ dispatch, state: entered, initialAccountId, onSourceAccountSelectCb }: Props) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { logError } = useLogger();
  const { createSubaccountTransfer } = useTransfer();
  // Built from `entered` and not from the merged `state` below, because that one already needs the
  // quote.
  const { quote, isLoading: isQuoteLoading, pause, resume } = useConversionQuote(getConversionRequest(entered));
  // Holds what the field shows on each keystroke. The reducer's `amount` follows after the
  // debounce, so the two can differ for a moment, and `canConfirmTransfer` receives both.
  const [typed, setTyped] = useState<number>();
  // Each flag is set by its own `InstantMessage`. With a shared flag, one message could lift the
  // block set by the other.
  const [isSourceBlocked, setIsSourceBlocked] = useState(false);
  const [isDestinationBlocked, setIsDestinationBlocked] = useState(false);

  // Clears the typed amount, because it referred to the currency and balance of the previous
  // account. `useTransferAccounts` gets the same function, so a selection made there also updates
  // the reducer and notifies the parent. Undefined means that no account is selected.
  const selectSource = (account?: FundingTradingAccount) => {
    setTyped(undefined);
    dispatch({ type: TransferAction.SUBMIT_SOURCE_ACCOUNT, payload: account });
    onSourceAccountSelectCb?.(account);
  };
  const selectDestination = (payload: FundingTradingAccount | null) =>
    dispatch({ type: TransferAction.SUBMIT_DESTINATION_ACCOUNT, payload });
  const { accounts, failed, retry, refetchAccounts } = useTransferAccounts(
    initialAccountId,
    entered,
    selectSource,
    () => selectDestination(null),
  );
  const payment = usePayment(createSubaccountTransfer, undefined, { refetchAccounts });
  // The reducer keeps the account objects as they were when selected, while `accounts` can be
  // refetched. Looking them up again lets limits and checks use current data. The polled quote
  // replaces the reducer's, which this form fills in only on completion.
  const state = {
    ...entered,
    sourceAccount: getLatestAccount(entered.sourceAccount, accounts),
    destinationAccount: getLatestAccount(entered.destinationAccount, accounts),
    conversionQuoteDetails: quote,
  };
  const { sourceAccount, destinationAccount, amount } = state;
  if (failed) return <LoadFailed onRetry={retry} />;
  // Fewer than two accounts leave nothing to transfer between. While `accounts` is still
  // undefined, this check doesn't apply, and the form appears with spinners in the selectors. Both
  // early returns come after the hooks, whose order has to stay the same.
  if (accounts && accounts.length < 2)
    return (
      <View style={styles.page}>
        <InlineNotification
          status={InlineNotificationStatus.Informational}
          type={InlineNotificationType.Multiline}
          body={lang(message('transfer.needsTwoAccounts'))}
        />
      </View>
    );

  // Once a payment is sent, the inputs stay locked unless it is refused. That includes an unknown
  // outcome, where the money may already have moved and an edited form could lead to a second
  // transfer.
  const isLocked = payment.state !== 'idle' && payment.state !== 'refused';
  // Stays false without a quote, so no error appears before the converted amount is known.
  const conversionNotPossible = !!quote && !isConversionPossible(state);
  const isReady = canConfirmTransfer({
    typed,
    state,
    isQuoteLoading,
    blocked: isSourceBlocked || isDestinationBlocked,
    payment: payment.state,
  });

  /** Sends the transfer with the displayed quote. */
  async function createTransfer() {
    // Narrows the nullable values for the request below and also stops at an amount of 0.
    if (!sourceAccount || !destinationAccount || !amount) return;
    void track(events.TRANSFER_CONFIRMED);
    // Has to come before the request. Otherwise a refresh could replace the displayed quote while
    // the payment with the old quote's ID is under way.
    pause();
    // `toFixed` without an argument writes plain decimals: 0.0000001 becomes '0.0000001', where
    // `String` would give '1e-7'. Without a conversion, `quote_id` is undefined.
    const outcome = await payment.pay({
      source_account_id: sourceAccount.account_id,
      destination_account_id: destinationAccount.account_id,
      amount: new Big(amount).toFixed(),
      currency: sourceAccount.currency,
      quote_id: quote?.transfer_quote_id,
    });
    if (outcome.kind === 'done') {
      // `quote` is still the one from the render in which the button was pressed, so the summary
      // shows the rate whose ID was sent. It is stored before the completing action, because the
      // summary reads it from the reducer once this form is gone.
      dispatch({ type: TransferAction.CHANGE_CONVERSION_QUOTE_DETAILS, payload: quote });
      dispatch({ type: TransferAction.COMPLETE_TRANSFER, payload: outcome.response });
      return;
    }
    void track(events.TRANSFER_REQUEST_ERROR);
    logError(events.TRANSFER_REQUEST_ERROR, outcome.error);
    // A refused transfer can be tried again, so it needs a fresh quote. After an unknown outcome
    // the form stays locked, and the quote that was sent remains on display.
    if (outcome.kind === 'refused') resume();
  }

  const title = (text: FundingMessage) => (
    <Text {...commonTextStyles.label} style={styles.title}>
      {lang(text)}
    </Text>
  );
  // The second selector leaves out the source account: with accounts 1, 2 and 3 and source 1, it
  // offers 2 and 3. Its lower `zIndex` lets the first list open on top of it. The `key` on
  // `TransferAmount` remounts the field when the source changes, which discards its debounced
  // amount.
  return (
    <View style={styles.page}>
      <AccountSelector
        aria-label={lang(commonMessages.transferFrom)}
        accounts={accounts}
        selectedId={sourceAccount?.account_id}
        onSelect={(account) => selectSource(account as FundingTradingAccount)}
        checksType="transferSource"
        titleComponent={title(commonMessages.transferFrom)}
        zIndex={2}
        disabled={isLocked}
        showSpinner={!accounts}
      />
      <AccountSelector
        aria-label={lang(commonMessages.transferTo)}
        accounts={accounts?.filter(({ account_id }) => account_id !== sourceAccount?.account_id)}
        selectedId={destinationAccount?.account_id}
        onSelect={(account) => selectDestination(account as FundingTradingAccount)}
        checksType="transferDestination"
        titleComponent={title(commonMessages.transferTo)}
        zIndex={1}
        disabled={isLocked}
        showSpinner={!accounts}
      />
      {sourceAccount && destinationAccount && (
        <>
          <TransferAmount
            key={sourceAccount.account_id}
            dispatch={dispatch}
            account={sourceAccount}
            destinationCurrencyCode={destinationAccount.currency}
            typed={typed}
            onType={setTyped}
            showSpinner={isQuoteLoading}
            conversionNotPossible={conversionNotPossible}
            disabled={isLocked}
          />
          {needsConversion(state) && (
            <CurrencyConverter
              sourceAccount={sourceAccount}
              destinationAccount={destinationAccount}
              transferQuoteDetails={quote}
              pending={isQuoteLoading}
              conversionNotPossible={conversionNotPossible}
            />
          )}
          <TransferCryptoDelayWarning show={isCryptoAccount(sourceAccount)} />
        </>
      )}
      {payment.state === 'sending' && (
        <View style={styles.spinner}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      <InstantMessage
        type={InstantMessageType.TRANSFER_FROM}
        account={sourceAccount}
        margin={[2, 0, 1]}
        isNextStepDisabled={setIsSourceBlocked}
      />
      <InstantMessage
        type={InstantMessageType.TRANSFER_TO}
        account={destinationAccount}
        margin={[1, 0, 0]}
        isNextStepDisabled={setIsDestinationBlocked}
      />
      {payment.state === 'unknown' && (
        <View style={styles.notice}>
          <OutcomeUnknownWarning />
        </View>
      )}
      <View style={styles.confirm}>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Medium}
          title={lang(commonMessages.confirm).toUpperCase()}
          disabled={!isReady}
          onPress={() => void createTransfer()}
          testID="confirmButton"
        />
        {/* Briefly blocks taps when the quote appears, because the user needs time to read the converted amount. */}
        {quote && <DoubleTapCover />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 2 * GridBasis },
  title: { marginVertical: GridBasis },
  notice: { marginTop: 2 * GridBasis },
  spinner: { height: 6 * GridBasis, marginTop: 3 * GridBasis },
  // Keeps the button below the open account lists.
  confirm: { marginTop: 48, ...Platform.select({ web: { zIndex: 0 } }) },
});
