import { type ReactNode, useEffect, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { ContentColumn, PortalProvider } from '~/design-system/funding';
import { BannerWrapper, NavigationBar, useLocation } from '~/page-kit';
import { KeyboardAvoidingContainer } from '~/platform/KeyboardAvoidingContainer';
import { scrollToFocusedField } from '~/platform/keyboard';
import { ErrorHandlingProvider } from '../core/errors/ErrorHandlingProvider';
import { InstantMessagingProvider } from '../core/notifications/InstantMessagingProvider';
import { AppLoader, AppLoaderHalvixError } from '../core/pages/AppLoader';
import { ERROR_PATH } from '../core/settings/constants';
import { MainLayoutScrollContext } from '../core/ui/MainLayoutScrollContext';
import { useSafeContentHeight } from '../core/ui/SafeAreaProvider';
import { type FlowNavigationBar, PaymentFlowContext } from './PaymentFlowContext';
import { useBackButton } from './useBackButton';
import { useScrollToNewContent } from './useScrollToNewContent';
import { type FlowPayments } from './useFlowPayments';

type Props = {
  title: string;
  isFromZelmo?: boolean;
  hasOnePage?: boolean;
  onClose: () => void;
  onRetry: () => void;
  onCriticalError: () => void;
  payments: FlowPayments;
  onSendingChange: (isSending: boolean) => void;
  children: ReactNode;
};

/** Navigation bar, banners and content of a flow. The content is rendered once its data has loaded. */
export function FlowLayout({
  title,
  isFromZelmo = false,
  hasOnePage = false,
  onClose,
  onRetry,
  onCriticalError,
  payments,
  onSendingChange,
  children,
}: Props) {
  const [customBar, setNavigationBar] = useState<FlowNavigationBar>();
  const [isPaying, setIsPaying] = useState(false);
  useEffect(() => {
    payments.onSendingChange(isPaying);
    onSendingChange(isPaying);
  }, [payments, onSendingChange, isPaying]);
  const bar = customBar ?? { label: title, isFirstStep: true, isLastStep: hasOnePage, onBack: onClose };
  const unlessSending = (leave: () => void) => () => {
    if (!payments.isSending()) leave();
  };
  const close = unlessSending(onClose);
  const goBack = unlessSending(() => {
    if (bar.isLastStep) onClose();
    else if (payments.isUnknown() && bar.onStartOver) bar.onStartOver();
    else bar.onBack();
  });
  // Also handles the back button while a payment is being sent, so that it doesn't leave the flow.
  useBackButton(goBack, isPaying || !(bar.isFirstStep || bar.isLastStep) ? 1 : 0);

  const [barHeight, setBarHeight] = useState(0);
  const { height: windowHeight } = useWindowDimensions();
  const safeHeight = useSafeContentHeight(barHeight);
  const [pageHeight, setPageHeight] = useState(safeHeight);
  const { scrollView, follow } = useScrollToNewContent(pageHeight);
  const isOnErrorPage = useLocation().pathname === ERROR_PATH;
  const errorPage = (
    <AppLoaderHalvixError getLastPaymentOutcome={payments.getLastOutcome} onRetry={onRetry} onClose={onClose} />
  );
  return (
    <PaymentFlowContext value={{ pageHeight, setNavigationBar, close, ...payments.flow, onSendingChange: setIsPaying }}>
      <PortalProvider>
        <View onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>
          <NavigationBar
            label={bar.label}
            isFirstStep={bar.isFirstStep}
            isLastStep={bar.isLastStep}
            onBack={goBack}
            onClose={close}
          />
        </View>
        <KeyboardAvoidingContainer
          onHeight={(height) => {
            setPageHeight(height);
            scrollToFocusedField(scrollView.current);
          }}
        >
          <BannerWrapper
            height={bar.noPadding && Platform.OS === 'android' ? windowHeight : safeHeight}
            noPadding={bar.noPadding}
            ref={scrollView}
            onContentLayoutChange={bar.scrollsToNewContent ? follow : undefined}
          >
            <ContentColumn>
              {isOnErrorPage ? (
                errorPage
              ) : (
                <AppLoader errorComponent={errorPage} needsOnlyUser={isFromZelmo}>
                  <ErrorHandlingProvider
                    onCriticalError={onCriticalError}
                    shouldIgnoreCriticalErrors={payments.hasOpenPayment}
                  >
                    <MainLayoutScrollContext value={scrollView}>
                      {isFromZelmo ? children : <InstantMessagingProvider>{children}</InstantMessagingProvider>}
                    </MainLayoutScrollContext>
                  </ErrorHandlingProvider>
                </AppLoader>
              )}
            </ContentColumn>
          </BannerWrapper>
        </KeyboardAvoidingContainer>
      </PortalProvider>
    </PaymentFlowContext>
  );
}
