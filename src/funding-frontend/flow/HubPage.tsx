import { type ReactNode, useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, ModalProvider, PortalProvider, Spinner, SpinnerSize } from '~/design-system/funding-ui-kit';
import { BaseErrorBoundary, FlowTitleContext, FundingHubComponentHeader, LoadFailed } from '~/page-kit';
import { browser } from '~/platform/browser';
import { crashReporting } from '~/platform/crashReporting';
import { ErrorHandlingProvider } from '../core/errors/ErrorHandlingProvider';
import { InlineNotificationWrapper } from '../core/notifications/InlineNotificationWrapper';
import { InstantMessagingProvider } from '../core/notifications/InstantMessagingProvider';
import { commonMessages } from '../core/locales/commonMessages';
import { ErrorPage } from '../core/pages/ErrorPage';
import { errorMessages } from '../core/pages/errorMessages';
import { type GetLastPaymentOutcome, useLastPaymentOutcomeMessage } from '../core/pages/lastPaymentOutcome';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { hasLoadFailed } from '../core/user/hasLoadFailed';
import { useCurrentUser } from '../core/user/UserProvider';
import { FundingAppBarMessages } from '../ui-kit/appBarMessages';
import { PaymentFlowContext, usePaymentFlow } from './PaymentFlowContext';
import { useFlowPayments } from './useFlowPayments';

export type HubPageProps = {
  /** If omitted, the content provides its own title. */
  title?: string;
  maxWidth?: number;
  testID?: string;
  /** Data that has to be loaded before the content is rendered. */
  requiredData?: readonly ('user' | 'config')[];
  /**
   * Whether to show the server's general message in a banner or inline on the page. If omitted, no messages are loaded
   * from the server.
   */
  messages?: 'banner' | 'inline';
  /** Called for critical errors. If omitted, the error page opens. */
  onCriticalError?: (code?: unknown) => void;
  children: ReactNode;
};

/** Removes the horizontal padding that steps need on phones, to align them with the page title. */
export const headingAlignedStyle = { marginHorizontal: -2 * GridBasis };

/** Layout of all funding pages in the portal, with a title, messages, error handling and a loading state. */
export function HubPage({
  title,
  maxWidth = 600,
  requiredData = [],
  messages,
  onCriticalError,
  testID,
  children,
}: HubPageProps) {
  const { lang } = useLocale();
  const flow = usePaymentFlow();
  const payments = useFlowPayments();
  const heading = useRef<Text>(null);
  const user = useCurrentUser();
  const config = useDivisionConfig();
  const isLoaded = { user: user !== null, config: config !== null };
  // Without this data, the page might show incorrect information and offer unavailable features.
  const hasLoadError =
    (requiredData.includes('user') && hasLoadFailed(user)) ||
    (requiredData.includes('config') && hasLoadFailed(config));
  const loadedContent = hasLoadError ? <LoadFailed onRetry={browser.reloadPage} /> : children;
  const content = (
    <BaseErrorBoundary
      onFailure={(error, info) => crashReporting.captureException(error, info)}
      fallback={(reset) => <HubPageError getLastOutcome={payments.getLastOutcome} onReload={reset} />}
    >
      {requiredData.every((dependency) => isLoaded[dependency]) ? loadedContent : <HubPageSpinner />}
    </BaseErrorBoundary>
  );
  return (
    <ModalProvider>
      <PortalProvider>
        <FlowTitleContext value={heading}>
          <View testID={testID} style={[styles.page, { maxWidth }]}>
            {title !== undefined && (
              <View style={styles.header}>
                <FundingHubComponentHeader
                  primaryTitle={title}
                  secondaryTitle={lang(FundingAppBarMessages.appBarFundingManageFunds)}
                />
              </View>
            )}
            <InlineNotificationWrapper>
              <ErrorHandlingProvider
                inlineNotification
                onCriticalError={onCriticalError}
                shouldIgnoreCriticalErrors={payments.hasOpenPayment}
                getLastPaymentOutcome={payments.getLastOutcome}
              >
                <PaymentFlowContext value={{ ...flow, ...payments.flow }}>
                  {messages ? (
                    <InstantMessagingProvider inlineNotification={messages === 'inline'}>
                      {content}
                    </InstantMessagingProvider>
                  ) : (
                    content
                  )}
                </PaymentFlowContext>
              </ErrorHandlingProvider>
            </InlineNotificationWrapper>
          </View>
        </FlowTitleContext>
      </PortalProvider>
    </ModalProvider>
  );
}

function HubPageError({ getLastOutcome, onReload }: { getLastOutcome: GetLastPaymentOutcome; onReload: () => void }) {
  const { lang } = useLocale();
  const outcomeMessage = useLastPaymentOutcomeMessage(getLastOutcome);
  return (
    <ErrorPage
      primaryMessage={lang(errorMessages.somethingWrong)}
      secondaryMessage={outcomeMessage ?? lang(errorMessages.reloadPage)}
      buttonTitle={lang(commonMessages.tryAgain)}
      onReload={onReload}
    />
  );
}

const HubPageSpinner = () => (
  <View style={styles.waiting}>
    <Spinner size={SpinnerSize.Large} />
  </View>
);

const styles = StyleSheet.create({
  page: { width: '100%', alignSelf: 'center' },
  header: { marginBottom: 3 * GridBasis },
  waiting: { alignItems: 'center', paddingTop: 14 * GridBasis },
});
