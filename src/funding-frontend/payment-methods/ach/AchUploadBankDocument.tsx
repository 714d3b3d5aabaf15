/*
 * Connects the shared upload form to the ACH flow, its banners and its analytics. Showing the page
 * is reported on mount. A finished upload shows a banner and leads on to the amount step, while
 * Back leaves the page without an upload.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { useShowPredefinedBanner } from '../../bank-accounts/card-profiles/useShowPredefinedBanner';
import { FeatureType } from '../../bank-accounts/records/featureTypes';
import { UploadBankDocument } from '../../bank-accounts/upload/UploadBankDocument';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useDepositConfig } from '../DepositConfig';
import { type DepositStepProps } from '../steps/DepositStepProps';

/** Asks the user to upload a bank statement, because the bank account is unverified. */
export function AchUploadBankDocument({ state, dispatch }: DepositStepProps) {
  const { track } = useAnalytics();
  const showBanner = useShowPredefinedBanner();
  const { isHalvixMode } = useDepositConfig();
  const reportView = useEffectEvent(() => void track(events.ACH_DOCUMENT_UPLOAD));
  // The empty dependency list keeps rerenders from reporting the page again.
  useEffect(() => reportView(), []);
  return (
    <View style={styles.step}>
      <UploadBankDocument
        accountId={state.depositDetails.selectedBankAccount?.account_id ?? 0}
        isHalvixMode={isHalvixMode}
        onBack={() => dispatch({ type: 'GO_BACK' })}
        onDocumentUploaded={() => {
          showBanner('bank_document_uploaded', { feature: FeatureType.Deposit });
          // The step change is handed to `track` as a callback instead of being dispatched
          // directly, so `track` determines when the user moves on.
          void track(events.ACH_DOCUMENT_UPLOADED, () => dispatch({ type: 'ACH_SHOW_DEPOSIT_AMOUNT' }));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ step: { padding: 2 * GridBasis } });
