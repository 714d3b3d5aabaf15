/*
 * Offers the payment methods that the selected account may use and reports the choice to the
 * parent, which stores it in the deposit state. The division's configuration decides between cards
 * and a dropdown. With the dropdown, a method is preselected through the same callback that the
 * user's choice takes; with cards, the user must choose. While the methods are loading a skeleton
 * is shown, and an empty list gives a short text.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text } from '~/design-system/funding';
import { isCryptoAccount } from '../core/accounts/FundingTradingAccount';
import { TransferMethod } from '../core/accounts/TransferMethod';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { commonTextStyles } from '../payment-methods/accounts/commonTextStyles';
import {
  getAllowedPaymentMethods,
  getInitialPaymentMethodIndex,
  hasBraintreeAndNuvei,
} from '../payment-methods/methods/allowedMethods';
import { PaymentMethodSelect } from '../payment-methods/methods/PaymentMethodSelect';
import { PaymentMethodSelectorSkeleton } from '../payment-methods/methods/CustomRowSelect';
import { type TransferMethodConfig } from '../payment-methods/methods/TransferMethodConfig';
import { useTransferMethodConfig } from '../payment-methods/methods/useTransferMethodConfig';
import { useTransferMethodFees } from '../payment-methods/methods/useTransferMethodFees';
import { type DepositState } from '../payment-methods/state/depositState';
import { message } from '../translations';
import { PaymentMethodCard } from './PaymentMethodCard';

type Props = {
  state: DepositState;
  /**
   * Gets null if the choice matches no offered method.
   */
  onSelect: (method: TransferMethodConfig | null) => void;
  instantAchEnabled: boolean;
  title: string;
  /**
   * Shows the skeleton even if the methods are known, for example while the parent still waits for
   * the deposit limit.
   */
  showSpinner?: boolean;
  disabled?: boolean;
};

/** Payment methods for the selected account. Shown as cards in the one-step layout, otherwise as a dropdown. */
export function DepositPaymentMethodSelector({
  state,
  onSelect,
  instantAchEnabled,
  title,
  showSpinner = false,
  disabled = false,
}: Props) {
  const { lang } = useLocale();
  const { getFeeMessage } = useTransferMethodFees();
  const isOneStep = !!useDivisionConfig()?.oneStepDepositFlow;
  const list = useTransferMethodConfig(instantAchEnabled).getDepositTransferMethodConfig();
  const { allPaymentMethods, selectedAccount, selectedPaymentMethod } = state.depositDetails;
  // Starts from the methods allowed for the account's currency, then removes Braintree for crypto
  // accounts.
  const methods = getAllowedPaymentMethods(allPaymentMethods, list, selectedAccount?.currency).filter(
    ({ method }) => method !== TransferMethod.Braintree || !isCryptoAccount(selectedAccount),
  );
  const isBraintreeAndNuvei = hasBraintreeAndNuvei(allPaymentMethods);

  // Undefined if the list is empty. The check of first below then prevents a preselection.
  const first = methods[getInitialPaymentMethodIndex(null, methods)];
  // Cards are excluded because selecting one immediately opens its payment steps, which must not
  // happen without the user's action.
  const needsChoice = !isOneStep && !selectedPaymentMethod && !!first;
  const chooseFirst = useEffectEvent(() => onSelect(first ?? null));
  // Runs when needsChoice becomes true, so a method is chosen again after the selection is
  // cleared. The effect event reads the latest method and callback, so a new callback on each
  // render doesn't restart the effect.
  useEffect(() => {
    if (needsChoice) chooseFirst();
  }, [needsChoice]);

  const heading = (
    <Text {...commonTextStyles.label} style={styles.title}>
      {title}
    </Text>
  );
  // Must come before the check for an empty list, or methods that are still loading would be
  // reported as unavailable.
  if (showSpinner || !allPaymentMethods)
    return (
      <View>
        {heading}
        <PaymentMethodSelectorSkeleton />
      </View>
    );
  if (!methods.length)
    return (
      <View>
        {heading}
        <Text>{lang(message('common.paymentMethods.noneAvailable'))}</Text>
      </View>
    );
  if (isOneStep)
    return (
      <View style={styles.cards}>
        {heading}
        {methods.map((entry) => (
          <PaymentMethodCard
            key={entry.method}
            title={entry.label}
            titleSuffix={entry.suffix}
            isBraintreeAndNuvei={isBraintreeAndNuvei}
            paymentMethod={entry.method}
            processingTime={entry.processingTime}
            isInstant={entry.isInstant}
            description={entry.additionalInfoDescription}
            feesMsg={lang(message('common.paymentMethods.feeMayApply'))}
            isActive={entry.method === selectedPaymentMethod?.method}
            disabled={disabled}
            onSelect={() => onSelect(entry)}
          />
        ))}
      </View>
    );
  // The dropdown returns only the method's identifier, so the full entry is looked up in the same
  // list that produced the options.
  return (
    <PaymentMethodSelect
      titleComponent={heading}
      disabled={disabled}
      selectedMethod={selectedPaymentMethod?.method}
      onSelect={(chosen) => onSelect(methods.find(({ method }) => method === chosen) ?? null)}
      options={methods.map(({ method, icon, label, processingTime, suffix }) => {
        // Instant ACH is both recommended and marked as having restrictions; ordinary ACH is
        // neither.
        const isInstantAch = instantAchEnabled && method === TransferMethod.PayflowACH;
        return {
          method,
          icon,
          label,
          processingTime,
          suffix,
          isBraintreeAndNuvei,
          restrictions: isInstantAch,
          recommended: isInstantAch,
          additionalInfo: getFeeMessage(method),
        };
      })}
    />
  );
}

const styles = StyleSheet.create({
  title: { marginVertical: GridBasis },
  cards: { gap: 10 },
});
