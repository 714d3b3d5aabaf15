import { type ReactNode, useEffect, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { Column, PortalProvider } from '~/design-system/funding';
import { BannerWrapper, NavigationBar, useLocation } from '~/page-kit';
import { AboveKeyboard } from '~/platform/AboveKeyboard';
import { showFocusedField } from '~/platform/keyboard';
import { ErrorHandlingProvider } from '../core/errors/ErrorHandlingProvider';
import { InstantMessagingProvider } from '../core/notices/InstantMessagingProvider';
import { AppLoader, AppLoaderHalvixError } from '../core/pages/AppLoader';
import { ERROR_PATH } from '../core/settings/constants';
import { MainLayoutScrollContext } from '../core/ui/MainLayoutScrollContext';
import { useSafeContentHeight } from '../core/ui/SafeAreaProvider';
import { type FlowBar, FlowContext } from './FlowContext';
import { useBackButton } from './useBackButton';
import { useFollowContent } from './useFollowContent';
import { type FramedPayments } from './useFramedPayments';

type Props = {
  title: string;
  isFromZelmo?: boolean;
  hasOnePage?: boolean;
  onClose: () => void;
  onRetry: () => void;
  onCriticalError: () => void;
  payments: FramedPayments;
  onSendingChange: (isSending: boolean) => void;
  children: ReactNode;
};

/** The bar, the banners, and the flow below them once it can run. */
export function FlowFrame({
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
  const [ownBar, setBar] = useState<FlowBar>();
  const [isPaying, setIsPaying] = useState(false);
  useEffect(() => {
    payments.onSendingChange(isPaying);
    onSendingChange(isPaying);
  }, [payments, onSendingChange, isPaying]);
  const bar = ownBar ?? { label: title, isFirstStep: true, isLastStep: hasOnePage, onBack: onClose };
  const unlessSending = (leave: () => void) => () => {
    if (!payments.isSending()) leave();
  };
  const close = unlessSending(onClose);
  const goBack = unlessSending(() => {
    if (bar.isLastStep) onClose();
    else if (payments.isUnknown() && bar.onStartAnew) bar.onStartAnew();
    else bar.onBack();
  });
  // While a payment is on its way the press has to end here, too.
  useBackButton(goBack, isPaying || !(bar.isFirstStep || bar.isLastStep) ? 1 : 0);

  const [barHeight, setBarHeight] = useState(0);
  const { height: windowHeight } = useWindowDimensions();
  const safeHeight = useSafeContentHeight(barHeight);
  const [pageHeight, setPageHeight] = useState(safeHeight);
  const { scrollView, follow } = useFollowContent(pageHeight);
  const isOnErrorPage = useLocation().pathname === ERROR_PATH;
  const errorPage = <AppLoaderHalvixError lastPayment={payments.lastPayment} onRetry={onRetry} onClose={onClose} />;
  return (
    <FlowContext value={{ pageHeight, setBar, close, ...payments.flow, onSendingChange: setIsPaying }}>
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
        <AboveKeyboard
          onHeight={(height) => {
            setPageHeight(height);
            showFocusedField(scrollView.current);
          }}
        >
          <BannerWrapper
            height={bar.noPadding && Platform.OS === 'android' ? windowHeight : safeHeight}
            noPadding={bar.noPadding}
            ref={scrollView}
            onContentLayoutChange={bar.followsContent ? follow : undefined}
          >
            <Column>
              {isOnErrorPage ? (
                errorPage
              ) : (
                <AppLoader errorComponent={errorPage} needsOnlyUser={isFromZelmo}>
                  <ErrorHandlingProvider onCriticalError={onCriticalError} staysWhile={payments.areOpen}>
                    <MainLayoutScrollContext value={scrollView}>
                      {isFromZelmo ? children : <InstantMessagingProvider>{children}</InstantMessagingProvider>}
                    </MainLayoutScrollContext>
                  </ErrorHandlingProvider>
                </AppLoader>
              )}
            </Column>
          </BannerWrapper>
        </AboveKeyboard>
      </PortalProvider>
    </FlowContext>
  );
}
