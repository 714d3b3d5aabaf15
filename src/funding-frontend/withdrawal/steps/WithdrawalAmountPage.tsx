/*
 * Lets the user enter an amount that fits the fee and limit of the chosen destination, then passes
 * both amount and fee on for confirmation. Wrapper pages for cards and PayPal plug in a
 * destination selector and tell this page whether the destination is chosen, verified and
 * complete. From these flags follow whether the fee is loaded, whether the amount field is shown
 * and whether the main button verifies the card or continues. The typed amount lives here and not
 * in the flow state until the user continues.
 */
import Big from 'big.js';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis } from '~/design-system/funding';
import { BannerActionType, LoadFailed, useBannerDispatch } from '~/page-kit';
import { BANNER_ID } from '../../bank-accounts/card-profiles/cardProfile';
import { commonMessages } from '../../core/locales/commonMessages';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { useScrollToTopOnMount } from '../../core/ui/MainLayoutScrollContext';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { ContinueButton } from '../../payment-methods/steps/ContinueButton';
import { BackButton } from '../../ui-kit/BackButton';
import { type PaypalAccount } from '../methods/WithdrawalDraft';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { FastGiroLimitNotification } from '../notifications/switchNotifications';
import { WithdrawalDestinationDisclaimer } from '../notifications/WithdrawalDestinationDisclaimer';
import { WithdrawalInfo } from '../notifications/WithdrawalInfo';
import { getWithdrawableAmount, validateWithdrawalAmount } from '../rules/availableAmount';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';
import { useWithdrawalFeeAndLimit } from './useWithdrawalFeeAndLimit';
import { WithdrawalAmount } from './WithdrawalAmount';

type Props = WithdrawalStepProps & {
  /**
   * Renders the destination selector. `isBusy` is true while the fee and limit for the selected destination are
   * loading.
   */
  renderDestination?: (isBusy: boolean) => ReactNode;
  /**
   * While false, no fee is loaded and the amount field stays hidden. Defaults to true for methods
   * whose destination is settled before this page.
   */
  isDestinationChosen?: boolean;
  /** Whether the card has to be verified before it can receive money. */
  needsVerification?: boolean;
  /** Whether the destination details entered by the user are valid. */
  isDestinationComplete?: boolean;
  /** Saved PayPal account, or a new one with the e-mail address entered by the user. */
  paypal?: PaypalAccount;
};

/** Page for entering the amount and, for cards and PayPal, selecting the destination. */
export function WithdrawalAmountPage({
  state,
  dispatch,
  renderDestination,
  isDestinationChosen = true,
  needsVerification = false,
  isDestinationComplete = true,
  paypal,
}: Props) {
  useScrollToTopOnMount();
  const { lang } = useLocale();
  const dispatchBanner = useBannerDispatch();
  const isVendorWarningOn = useDivisionConfig()?.withdrawalWarningDisplayed;
  const draft = getWithdrawalDraft(state);
  const { account, card } = draft;
  const { cards, notices, back, testIDs, ...method } = withdrawalMethod(draft.method.method);

  // An unverified card normally gets no fee request, because no amount can be entered for it yet.
  // Some card methods ask for the fee anyway through `fetchesFeeWhileUnverified`.
  const shouldFetchFeeAndLimit = isDestinationChosen && (!needsVerification || !!cards?.fetchesFeeWhileUnverified);
  const { data: feeAndLimit, failed, retry } = useWithdrawalFeeAndLimit(draft, shouldFetchFeeAndLimit);
  // A failed load is not busy, so the selector is told that loading has ended and the user can
  // pick something else.
  const isBusy = shouldFetchFeeAndLimit && !feeAndLimit && !failed;
  // For card methods the limit depends on the allowance of the card, so it stays undefined until
  // that is loaded, and the loaded allowance replaces the one in the draft. Other methods know
  // their limit at once, before the fee arrives.
  const available =
    feeAndLimit || !cards
      ? method.getAvailableAmount({ ...draft, card: card && { ...card, allowance: feeAndLimit?.allowance } })
      : undefined;
  // The last argument is negated: funds in flight are taken into account unless the method opts
  // out.
  const withdrawable = available && getWithdrawableAmount(account, available, !method.ignoresFundsInFlight);
  const fee = feeAndLimit?.fee;

  // An amount is only valid for the fee and limit shown when it was entered, so selecting another destination clears
  // it.
  const maxAmount = withdrawable?.toFixed();
  // The amount is stored with the fee object and limit it was typed for. The limit is kept as a
  // string because two Big objects of equal value are not `===`.
  const [typed, setTyped] = useState<{ amount?: number; feeAndLimit: typeof feeAndLimit; maxAmount?: string }>();
  // Comparing during render, instead of clearing in an effect, means that an old amount is never
  // rendered with a new fee. The fee object is compared by identity, and each load creates a new
  // one, so the amount also goes when a reload brings the same numbers.
  const amount = typed?.feeAndLimit === feeAndLimit && typed?.maxAmount === maxAmount ? typed?.amount : undefined;
  // Applies the same rule as the field. The checks against undefined let an amount or fee of 0
  // reach the validation instead of treating it as missing.
  const isValid =
    amount !== undefined &&
    fee !== undefined &&
    !!withdrawable &&
    !validateWithdrawalAmount(new Big(amount), withdrawable, fee);

  // The card banner is removed first, so that it isn't carried over to the verification step.
  const verify = () => {
    dispatchBanner({ type: BannerActionType.REMOVE_BANNER, payload: BANNER_ID });
    dispatch({ type: 'SHOW_VERIFY_CARD' });
  };
  // Depending on the method, going back either discards the whole withdrawal or returns to the
  // first step. Without a `back` entry it returns to the first step and keeps the banners.
  const goBack = () => {
    if (back?.clearsBanners) dispatchBanner({ type: BannerActionType.CLEAR_BANNERS });
    dispatch({ type: back?.resets ? 'RESET_PAYMENT' : 'GO_TO_INIT_PARAMS' });
  };
  // The field below is keyed by limit and fee, so a change of either remounts it and drops any
  // text and error left inside. It doesn't take the focus for a PayPal account with ID 0, where
  // the e-mail address comes first.
  const isAmountShown = isDestinationChosen && !needsVerification;
  return (
    <View style={styles.page}>
      {renderDestination?.(isBusy)}
      {isAmountShown && failed && <LoadFailed onRetry={retry} />}
      {isAmountShown && !failed && (
        <WithdrawalAmount
          key={`${maxAmount} ${fee}`}
          currency={account.currency}
          amount={amount}
          onChange={(next) => setTyped({ amount: next, feeAndLimit, maxAmount })}
          withdrawable={withdrawable}
          fee={fee}
          startsFocused={paypal?.id !== 0}
          notice={notices.fastLimit && <FastGiroLimitNotification />}
        />
      )}
      {notices.vendor && isVendorWarningOn && <WithdrawalInfo />}
      {notices.instant && (
        <InstantMessage type={InstantMessageType.WITHDRAW} account={account} paymentMethod={draft.method} />
      )}
      {notices.disclaimer && <WithdrawalDestinationDisclaimer isPaypal={notices.disclaimer === 'paypal'} />}
      <View style={styles.buttons}>
        {needsVerification ? (
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.verifyCard).toUpperCase()}
            onPress={verify}
            testID="verifyCardButton"
          />
        ) : (
          <ContinueButton
            disabled={!isAmountShown || !isValid || !isDestinationComplete}
            onPress={() => isValid && dispatch({ type: 'CONFIRM_AMOUNT', payload: { amount, fee, paypal } })}
            testID={testIDs.continue}
          />
        )}
        <BackButton onPress={goBack} testID={testIDs.back} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  buttons: { gap: 2 * GridBasis, marginTop: 2 * GridBasis },
});
