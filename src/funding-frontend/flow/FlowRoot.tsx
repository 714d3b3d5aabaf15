import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { type DispatchListenerRef } from '~/app-shell/host-messages';
import { useTheme } from '~/design-system/funding';
import { FlowTitleContext, FundingDivision, useNavigate } from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { AnalyticsProvider, useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { PerformanceMetricsProvider } from '../core/analytics/PerformanceMetricsProvider';
import { CacheProvider } from '../core/api/CacheProvider';
import { FundingApiContext, useFundingApi } from '../core/api/FundingApiContext';
import { HalvixProvider, parseAppEnv, useAppEnv } from '../core/bootstrap/HalvixProvider';
import { CriticalError } from '../core/pages/CriticalError';
import { ErrorBoundary } from '../core/pages/ErrorBoundary';
import { DivisionConfigProvider } from '../core/user/DivisionConfigProvider';
import { RolloutProvider } from '../core/user/RolloutProvider';
import { useCurrentUser, UserProvider } from '../core/user/UserProvider';
import { FlowLayout } from './FlowLayout';
import { createDelayedLogout } from './createDelayedLogout';
import { useFlowPayments } from './useFlowPayments';

export type FundingBootstrapProps = {
  initialAccountId: string | null;
  /** Case-insensitive "demo" for demo mode. Any other value means live. */
  appEnv: string;
  dispatchListenerRef: DispatchListenerRef;
  /** Screen that users of the Polish division see instead of the flow. Only used for live accounts. */
  zelmoScreen?: ReactNode;
};

export type FlowRootProps = FundingBootstrapProps & {
  name: 'Deposit' | 'Withdrawal' | 'Transfer';
  /** Navigation bar title until a step sets its own. */
  title: string;
  /** Whether the flow belongs to the Polish division. These flows only load the user. */
  isFromZelmo?: boolean;
  /** Whether the flow has only one page, so that the navigation bar shows "Close" from the start. */
  hasOnePage?: boolean;
  onClose: () => void;
  children: ReactNode;
};

/**
 * Root of a deposit, withdrawal or transfer in the app. Provides its data and navigation bar, and shows loading and
 * error pages.
 */
export function FlowRoot({ name, appEnv, dispatchListenerRef, zelmoScreen, onClose, ...flow }: FlowRootProps) {
  const navigate = useNavigate();
  const [run, setRun] = useState({ attempt: 0, hasFailed: false });
  const payments = useFlowPayments();
  const { getLastOutcome } = payments;
  const api = useFundingApi();
  const [session] = useState(() => createDelayedLogout(payments, api.logout));
  useEffect(() => session.end, [session]);
  const isMounted = useIsMounted();
  const close = () => {
    if (!payments.isUnread()) onClose();
  };
  const restart = () => {
    navigate('/', { replace: true });
    setRun(({ attempt }) => ({ attempt: attempt + 1, hasFailed: false }));
  };
  if (run.hasFailed)
    return <CriticalError getLastPaymentOutcome={getLastOutcome} onReload={restart} onNavbarClose={close} />;
  return (
    <ErrorBoundary key={run.attempt} getLastPaymentOutcome={getLastOutcome} onReset={restart} onClose={close}>
      <FundingApiContext value={{ ...api, logout: session.logout, isMounted: () => isMounted.current }}>
        <HalvixProvider dispatchListenerRef={dispatchListenerRef} appEnv={parseAppEnv(appEnv)}>
          <PerformanceMetricsProvider>
            <AnalyticsProvider enabled>
              <CacheProvider>
                <FlowDataProvider name={name} isFromZelmo={flow.isFromZelmo} zelmoScreen={zelmoScreen}>
                  <FlowLayout
                    {...flow}
                    payments={payments}
                    onSendingChange={session.onSendingChange}
                    onClose={close}
                    onRetry={restart}
                    onCriticalError={() => setRun(({ attempt }) => ({ attempt, hasFailed: true }))}
                  />
                </FlowDataProvider>
              </CacheProvider>
            </AnalyticsProvider>
          </PerformanceMetricsProvider>
        </HalvixProvider>
      </FundingApiContext>
    </ErrorBoundary>
  );
}

type FlowDataProps = Pick<FlowRootProps, 'name' | 'isFromZelmo' | 'zelmoScreen' | 'children'>;

/** Loads the user and their division's data. `FlowLayout` shows loading errors. */
function FlowDataProvider({ isFromZelmo, children, ...flow }: FlowDataProps) {
  const { colors } = useTheme();
  const report = useTrackLoadError();
  const title = useRef<Text>(null);
  const page = (
    <FlowTitleContext value={title}>
      <View style={[styles.page, { backgroundColor: colors.backgroundPrimary }]}>{children}</View>
    </FlowTitleContext>
  );
  return (
    <UserProvider isFromZelmo={isFromZelmo} onError={report('user fetch failed')}>
      {isFromZelmo ? page : <DivisionDataProvider {...flow}>{page}</DivisionDataProvider>}
    </UserProvider>
  );
}

/** Loads the division's configuration and rollouts in parallel with the user. */
function DivisionDataProvider({ name, zelmoScreen, children }: Omit<FlowDataProps, 'isFromZelmo'>) {
  const report = useTrackLoadError();
  const user = useCurrentUser();
  const { isLive } = useAppEnv();
  if (zelmoScreen && isLive && user?.division_id === FundingDivision.KT) return zelmoScreen;
  return (
    <RolloutProvider>
      <DivisionConfigProvider
        onError={report('division config fetch failed')}
        onNotAllowedDivision={() => {
          // The error is only thrown once the user has been loaded, because their division may have its own screen.
          if (user) throw new Error(`[Halvix: ${name}] Error when getting Division data`);
        }}
      >
        {children}
      </DivisionConfigProvider>
    </RolloutProvider>
  );
}

function useTrackLoadError() {
  const { track } = useAnalytics();
  return (error: string) => () => void track(events.UNEXPECTED_ERROR, undefined, { error });
}

const styles = StyleSheet.create({ page: { height: '100%' } });
