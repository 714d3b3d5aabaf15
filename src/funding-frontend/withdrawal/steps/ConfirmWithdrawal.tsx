/*
 * Shows the withdrawal once more, sends it when the user confirms and turns the outcome into the
 * next step. The method entry builds the request and supplies the events, while `usePayment` runs
 * the request and holds the state that ConfirmPage displays. A known result leads to the receipt
 * and an unclear one is reported to the flow state.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/funding';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { CacheKey } from '../../core/api/CacheProvider';
import { useAjax } from '../../core/api/useAjax';
import { ConfirmPage } from '../../flow/ConfirmPage';
import { usePayment } from '../../flow/usePayment';
import { requirePaymentId } from '../../payment-methods/steps/requirePaymentId';
import { type WithdrawalRequest } from '../methods/WithdrawalDraft';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { WithdrawalDestinationDisclaimer } from '../notifications/WithdrawalDestinationDisclaimer';
import { getWithdrawalRequest, type WithdrawalStepProps } from '../state/withdrawalState';
import { useTrackPageView } from './useTrackPageView';
import { WithdrawalSummary } from './WithdrawalSummary';

export function ConfirmWithdrawal({ state, dispatch }: WithdrawalStepProps) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { post } = useAjax();
  const withdrawal = getWithdrawalRequest(state);
  const { events, buildRequest, retryAfterRefusal, changeLabel, testIDs } = withdrawalMethod(withdrawal.method.method);
  useTrackPageView(events.confirm);

  const payment = usePayment(async (request: WithdrawalRequest) => {
    const { sent } = events;
    // The request waits until `track` calls back, so this relies on the callback also being called
    // when analytics fails. Methods without a `sent` event skip the wait.
    if (sent) await new Promise<void>((resolve) => void track(sent, resolve));
    const { path, body } = buildRequest(request);
    // A response without an ID must not pass as success, because the ID becomes the reference on
    // the receipt. The accounts are refreshed because the withdrawal changes their balance.
    return requirePaymentId(
      await post<{ id?: number | string } | undefined>(path, body, { keysToRefresh: [CacheKey.ACCOUNTS] }),
    );
  });
  const confirm = async () => {
    const outcome = await payment.pay(withdrawal);
    // A numeric ID such as 42 is stored as '42'. Outcomes other than these two dispatch nothing,
    // so the user stays on this page and sees `payment.state`.
    if (outcome.kind === 'done') dispatch({ type: 'SHOW_SUMMARY', payload: String(outcome.response.id) });
    if (outcome.kind === 'unknown') dispatch({ type: 'OUTCOME_UNKNOWN' });
  };
  const cancel = () => {
    if (events.cancelled) void track(events.cancelled);
    dispatch({ type: 'GO_TO_INIT_PARAMS' });
  };
  return (
    <ConfirmPage
      state={payment.state}
      retryAfterRefusal={retryAfterRefusal}
      onConfirm={() => void confirm()}
      onBack={() => dispatch({ type: 'BACK_TO_DETAILS' })}
      onCancel={cancel}
      labels={{ back: changeLabel && lang(changeLabel) }}
      testIDs={{ confirm: 'completeWithdrawalButton', back: testIDs.change, cancel: 'cancelWithdrawalButton' }}
    >
      <WithdrawalSummary withdrawal={withdrawal} />
      <View style={styles.disclaimer}>
        <WithdrawalDestinationDisclaimer />
      </View>
    </ConfirmPage>
  );
}

const styles = StyleSheet.create({ disclaimer: { marginBottom: 3 * GridBasis } });
