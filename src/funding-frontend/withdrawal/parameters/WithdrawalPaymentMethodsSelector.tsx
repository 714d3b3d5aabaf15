/*
 * Shows the withdrawal methods passed in by the parent, or a text saying that none are available.
 * It maps each method to an option, adds fee notes in one division, and translates the chosen name
 * back into its full config for `onSelect`. The selection is kept by the parent, so this component
 * holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text } from '~/design-system/funding';
import { FundingDivision } from '~/page-kit';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { useCurrentUser } from '../../core/user/UserProvider';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { PaymentMethodSelect } from '../../payment-methods/methods/PaymentMethodSelect';
import { type TransferMethodConfig } from '../../payment-methods/methods/TransferMethodConfig';
import { message } from '../../translations';

type Props = {
  /**
   * Expected to be filtered already; everything in this list is displayed in the given order.
   */
  paymentMethods: readonly TransferMethodConfig[];
  selectedMethodName?: TransferMethod;
  onSelect: (method: TransferMethodConfig | null) => void;
  isLoading: boolean;
  title: string;
  isBraintreeAndNuveiAvailable: boolean;
};

export function WithdrawalPaymentMethodsSelector({
  paymentMethods,
  selectedMethodName,
  onSelect,
  isLoading,
  title,
  isBraintreeAndNuveiAvailable: isBraintreeAndNuvei,
}: Props) {
  const { lang } = useLocale();
  // Only the KAU division gets fee notes. There, an international bank transfer says that a fee
  // will apply and every other method says that there is none.
  const showsFeeNotes = useCurrentUser()?.division_id === FundingDivision.KAU;
  const getFeeNote = (method: TransferMethod) =>
    lang(message(method === TransferMethod.InternationalBankTransfer ? 'common.feeWillApply' : 'common.noFee'));
  const heading = (
    <Text {...commonTextStyles.label} style={styles.title}>
      {title}
    </Text>
  );
  // An empty list counts as "none available" only after loading. During loading the selector with
  // its spinner is shown instead.
  if (!isLoading && !paymentMethods.length)
    return (
      <View>
        {heading}
        <Text>{lang(message('common.paymentMethods.noneAvailable'))}</Text>
      </View>
    );
  return (
    <PaymentMethodSelect
      titleComponent={heading}
      showSpinner={isLoading}
      selectedMethod={selectedMethodName}
      onSelect={(chosen) => {
        // Picking the current method again is ignored, so the parent neither dispatches nor tracks
        // it twice. A choice without a matching entry is reported as null, which clears the
        // method.
        if (chosen !== selectedMethodName) onSelect(paymentMethods.find(({ method }) => method === chosen) ?? null);
      }}
      options={paymentMethods.map(({ method, icon, label, processingTime, suffix }) => ({
        method,
        icon,
        label,
        processingTime,
        suffix,
        isBraintreeAndNuvei,
        additionalInfo: showsFeeNotes ? getFeeNote(method) : undefined,
      }))}
      fieldTestID="withdrawMethodHeader"
    />
  );
}

const styles = StyleSheet.create({ title: { marginBottom: GridBasis } });
