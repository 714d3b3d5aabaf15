/*
 * Shows a notice titled with the selected method's label, and a back button as the only control.
 * GO_BACK goes through the deposit reducer, which first looks for a multi-step payment that can
 * step back; if there is none, the user returns to the selection of account and payment method.
 * Without a selected method, the title is undefined.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { message } from '../../translations';
import { BackButton } from '../../ui-kit/BackButton';
import { type DepositStepProps } from './DepositStepProps';

/** Stands for the steps of a method that can't be paid by here yet. */
export function LaterStep({ state, dispatch }: DepositStepProps) {
  const { lang } = useLocale();
  return (
    <View style={styles.step}>
      <InlineNotification
        status={InlineNotificationStatus.Informational}
        type={InlineNotificationType.Multiline}
        title={state.depositDetails.selectedPaymentMethod?.label}
        body={lang(message('deposit.comingSoon'))}
      />
      <BackButton onPress={() => dispatch({ type: 'GO_BACK' })} />
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
