import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { DoubleTapShield, GridBasis } from '~/design-system/funding';
import { useExclusiveTask, useHostType } from '~/page-kit';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events as analyticsEvents } from '../core/analytics/events';
import { type GtmCompletionRecord } from '../core/analytics/GTM';
import { useLogger } from '../core/logging/useLogger';
import { useScrollToTopOnMount } from '../core/ui/MainLayoutScrollContext';
import { useRedirects } from '../core/ui/useRedirects';
import {
  CompletePageButtons,
  type LeaveButtonConfig,
  type PrintID,
  type RepeatButtonConfig,
  sendToPrinter,
} from '../ui-kit/CompletePageButtons';
import { PaymentFlowContext } from './PaymentFlowContext';

export type CompletePageProps = {
  /** ID of the section that can be printed. If omitted, there is no "Print" button. */
  printId?: PrintID;
  /** Analytics events sent once, when the page opens. */
  events: readonly string[];
  gtm?: () => GtmCompletionRecord;
  repeatButton: RepeatButtonConfig & { event?: string; onPress: () => void };
  /** Additional properties for the event sent when the user leaves the page. */
  leaveProperties?: Record<string, unknown>;
  /** Overrides for the button that leaves the flow. If `isSilent` is true, it sends no event. */
  leaveButton?: LeaveButtonConfig & { isSilent?: boolean };
  /** Overrides the default action for leaving the flow. */
  onLeave?: () => void;
  /** Rendered above the printable section. `footer` is rendered below it. */
  notifications?: ReactNode;
  footer?: ReactNode;
  children: ReactNode;
};

/** Last page of a flow, with the result and the next actions. */
export function CompletePage({
  printId,
  events,
  gtm,
  repeatButton,
  leaveProperties,
  leaveButton: { isSilent = false, ...leaveButton } = {},
  onLeave,
  notifications,
  footer,
  children,
}: CompletePageProps) {
  useScrollToTopOnMount();
  const { track, trackGTM } = useAnalytics();
  const { logError } = useLogger();
  const defaultLeave = useLeaveFlow();
  const leave = onLeave ?? defaultLeave;
  const { run } = useExclusiveTask();
  /**
   * Sends the event before running the action. Ignores further presses until the action has run, because they would
   * reset a payment that has just been started.
   */
  const trackAndRun = (event: string, action: () => void, properties?: Record<string, unknown>) =>
    void run(async () => {
      await new Promise<void>((resolve) => void track(event, resolve, properties));
      action();
    });

  const report = useEffectEvent(() => {
    for (const event of events) void track(event);
    try {
      if (gtm) trackGTM(gtm());
    } catch (error) {
      logError('[TRACK GTM] Sending analytics failed.', error);
    }
  });
  useEffect(() => report(), []);

  return (
    <View style={styles.page}>
      {notifications}
      <View id={printId}>{children}</View>
      {footer}
      <CompletePageButtons
        backToAccountsOnClick={() =>
          isSilent ? leave() : trackAndRun(analyticsEvents.BACK_TO_ACCOUNTS, leave, leaveProperties)
        }
        onCompleteClick={() =>
          repeatButton.event ? trackAndRun(repeatButton.event, repeatButton.onPress) : repeatButton.onPress()
        }
        printOnClick={printId && (() => sendToPrinter(printId))}
        repeatButton={repeatButton}
        leave={leaveButton}
      />
      <DoubleTapShield />
    </View>
  );
}

/** Returns a function that leaves the flow. In the app, it closes the flow. In the portal, it opens the accounts. */
function useLeaveFlow() {
  const hostType = useHostType();
  const { close } = useContext(PaymentFlowContext);
  const { redirectToAccounts } = useRedirects();
  return hostType === 'phone' || hostType === 'webView' ? close : redirectToAccounts;
}

const styles = StyleSheet.create({ page: { padding: 2 * GridBasis } });
