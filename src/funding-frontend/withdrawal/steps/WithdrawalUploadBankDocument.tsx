/*
 * Wraps the shared upload form for use inside the withdrawal flow. The form reports back through
 * two callbacks: going back returns to the first step, and a finished upload shows a banner, is
 * tracked and then advances the flow.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { useShowPredefinedBanner } from '../../bank-accounts/card-profiles/useShowPredefinedBanner';
import { UploadBankDocument } from '../../bank-accounts/upload/UploadBankDocument';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';
import { useTrackPageView } from './useTrackPageView';

/** Step for uploading a statement for an unverified bank account. */
export function WithdrawalUploadBankDocument({ state, dispatch }: WithdrawalStepProps) {
  const { track } = useAnalytics();
  const showBanner = useShowPredefinedBanner();
  // A fixed event, unlike the confirmation and details steps, which take theirs from the method
  // entry.
  useTrackPageView(events.WITHDRAWAL_DOCUMENT_UPLOAD);
  return (
    <View style={styles.page}>
      <UploadBankDocument
        accountId={getWithdrawalDraft(state).bankAccount?.account_id ?? 0}
        onBack={() => dispatch({ type: 'GO_TO_INIT_PARAMS' })}
        onDocumentUploaded={() => {
          // The banner is requested before the step changes, and tracking isn't awaited, so
          // neither depends on this component staying mounted.
          showBanner('bank_document_uploaded');
          void track(events.WITHDRAWAL_DOCUMENT_UPLOADED);
          dispatch({ type: 'DOCUMENT_UPLOADED' });
        }}
      />
    </View>
  );
}

// Same maximum width as the field inside.
const styles = StyleSheet.create({ page: { maxWidth: 600, padding: 2 * GridBasis } });
