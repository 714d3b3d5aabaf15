import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Spinner, SpinnerSize, Text, TextSize, TextVariant } from '~/design-system/funding';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { commonMessages } from '../../core/locales/commonMessages';
import { usePayment } from '../../flow/usePayment';
import { useTransfer } from '../transfer/useTransfer';

type Props = { reference: string; onSettled: () => void };

/**
 * Cancels a transfer when mounted. Uses `usePayment`, because a cancellation also moves money. Mounted in the page
 * instead of the table row, because a reload may remove the row while the request is in progress.
 */
export function CancelTransferRequest({ reference, onSettled }: Props) {
  const { track } = useAnalytics();
  const { cancelTransfer } = useTransfer();
  const { pay } = usePayment(cancelTransfer, undefined, { isTransaction: false });
  const cancel = useEffectEvent(async () => {
    const { kind } = await pay(reference);
    const properties = kind === 'done' ? undefined : { error: true };
    void track(events.FUNDING_HISTORY_CANCEL_TRANSACTION, undefined, properties);
    // Reloads the rows even if the cancellation has failed. After a lost response or a cancellation that came too late,
    // only the reloaded rows show the outcome.
    onSettled();
  });
  useEffect(() => void cancel(), []);
  return null;
}

type CancelTransferButtonProps = { reference: string; isInProgress: boolean; onPress: () => void };

export function CancelTransferButton({ reference, isInProgress, onPress }: CancelTransferButtonProps) {
  const { lang } = useLocale();
  if (isInProgress)
    return (
      <View style={styles.spinner}>
        <Spinner size={SpinnerSize.Small} />
      </View>
    );
  return (
    <Text
      role="button"
      aria-label={`${lang(commonMessages.cancel)} ${reference}`}
      size={TextSize.size12}
      variant={TextVariant.Info}
      onPress={onPress}
      style={styles.press}
    >
      {lang(commonMessages.cancel)}
    </Text>
  );
}

const styles = StyleSheet.create({
  spinner: { width: 40 },
  // Enlarges the hit area.
  press: { paddingVertical: 13, paddingRight: 2 * GridBasis },
});
