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
  /** Names the part that can be printed; without it there is no "Print". */
  printId?: PrintID;
  /** Sent once, when the page appears. */
  events: readonly string[];
  gtm?: () => GtmCompletionRecord;
  again: RepeatButtonConfig & { event?: string; onPress: () => void };
  /** What the event of leaving tells besides. */
  leaveProperties?: Record<string, unknown>;
  /** The button that leaves, where it isn't the usual one. */
  leaveButton?: LeaveButtonConfig & { isSilent?: boolean };
  /** Leads on in place of the usual way out. */
  onLeave?: () => void;
  /** Stand above and below what is printed. */
  notices?: ReactNode;
  after?: ReactNode;
  children: ReactNode;
};

/** The last page of a flow: what has happened, and the ways on. */
export function CompletePage({
  printId,
  events,
  gtm,
  again,
  leaveProperties,
  leaveButton: { isSilent = false, ...leaveButton } = {},
  onLeave,
  notices,
  after,
  children,
}: CompletePageProps) {
  useScrollToTopOnMount();
  const { track, trackGTM } = useAnalytics();
  const { logError } = useLogger();
  const defaultLeave = useLeaveFlow();
  const leave = onLeave ?? defaultLeave;
  const { run } = useExclusiveTask();
  /** A second press meanwhile would empty what has begun by then. */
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
      {notices}
      <View id={printId}>{children}</View>
      {after}
      <CompletePageButtons
        backToAccountsOnClick={() =>
          isSilent ? leave() : trackAndRun(analyticsEvents.BACK_TO_ACCOUNTS, leave, leaveProperties)
        }
        onCompleteClick={() => (again.event ? trackAndRun(again.event, again.onPress) : again.onPress())}
        printOnClick={printId && (() => sendToPrinter(printId))}
        again={again}
        leave={leaveButton}
      />
      <DoubleTapShield />
    </View>
  );
}

/** The app closes the flow; the portal shows the accounts. */
function useLeaveFlow() {
  const place = useHostType();
  const { close } = useContext(PaymentFlowContext);
  const { redirectToAccounts } = useRedirects();
  return place === 'phone' || place === 'webView' ? close : redirectToAccounts;
}

const styles = StyleSheet.create({ page: { padding: 2 * GridBasis } });
