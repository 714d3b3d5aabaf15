/*
 * Shows the receipt for a withdrawal that has gone through. The withdrawal is read back from the
 * flow state, and the entry of its method supplies the print ID, the leave button and the events,
 * so nothing here branches on the method. CompletePage gets the completion event and a callback
 * that builds the GTM record, while the summary is rendered as confirmed so that it includes the
 * reference ID.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { GTM } from '../../core/analytics/GTM';
import { commonMessages } from '../../core/locales/commonMessages';
import { CompletePage } from '../../flow/CompletePage';
import { useCreateGtmRecord } from '../../payment-methods/steps/useCreateGtmRecord';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { WithdrawalDestinationDisclaimer } from '../notifications/WithdrawalDestinationDisclaimer';
import { getWithdrawalRequest, type WithdrawalStepProps } from '../state/withdrawalState';
import { WithdrawalSummary } from './WithdrawalSummary';

/** Receipt page for an accepted withdrawal. */
export function CompleteWithdrawal({ state, dispatch, referenceId }: WithdrawalStepProps & { referenceId: string }) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const gtmRecord = useCreateGtmRecord();
  const withdrawal = getWithdrawalRequest(state);
  // `amount` is the amount before the fee, and it goes into the GTM record as it is. Without a
  // `card`, the spread adds nothing, so the record has no `card_type` key.
  const { account, card, method, amount } = withdrawal;
  const { events, gtmMethod, printId, leaveButton } = withdrawalMethod(method.method);
  return (
    <CompletePage
      printId={printId}
      events={[events.completed]}
      gtm={() =>
        gtmRecord(account, {
          category: GTM.CATEGORY_WITHDRAW,
          event: GTM.WITHDRAW_COMPLETE,
          method: gtmMethod,
          ...(card && { card_type: card.card_type }),
          amount,
        })
      }
      repeatButton={{
        label: lang(commonMessages.withdrawAgain),
        onPress: () => {
          // Tracking is not awaited, so a slow analytics call can't delay the reset.
          void track(events.again);
          dispatch({ type: 'RESET_PAYMENT' });
        },
        testID: 'withdrawAgainButton',
      }}
      leaveProperties={{ withdrawalMethod: method.label }}
      leaveButton={leaveButton}
    >
      <View style={styles.receipt}>
        <WithdrawalSummary withdrawal={withdrawal} confirmed referenceId={referenceId} />
        <WithdrawalDestinationDisclaimer />
      </View>
    </CompletePage>
  );
}

const styles = StyleSheet.create({ receipt: { gap: 3 * GridBasis } });
