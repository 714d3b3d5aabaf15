import { type ReactNode, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { Column, PortalProvider } from '~/design-system/funding';
import { ErrorHandlingProvider } from '../core/errors/ErrorHandlingProvider';
import { BannerWrapper } from '../core/notices/BannerWrapper';
import { InstantMessagingProvider } from '../core/notices/InstantMessagingProvider';
import { AppLoader, AppLoaderHalvixError } from '../core/pages/AppLoader';
import { NavigationBar } from '../core/pages/NavigationBar';
import { useLocation } from '../core/router';
import { ERROR_PATH } from '../core/settings/constants';
import { MainLayoutScrollContext } from '../core/ui/MainLayoutScrollContext';
import { useSafeContentHeight } from '../core/ui/SafeAreaProvider';
import { type FlowBar, FlowContext, type FlowPayment } from './FlowContext';
import { useBackButton } from './useBackButton';
import { useFollowContent } from './useFollowContent';

type Props = {
  title: string;
  isFromZelmo?: boolean;
  hasOnePage?: boolean;
  followsContent?: boolean;
  onClose: () => void;
  onRetry: () => void;
  onCriticalError: () => void;
  children: ReactNode;
};

/** The bar, the banners, and the flow below them once it can run. */
export function FlowFrame({
  title,
  isFromZelmo = false,
  hasOnePage = false,
  followsContent = false,
  onClose,
  onRetry,
  onCriticalError,
  children,
}: Props) {
  const [ownBar, setBar] = useState<FlowBar>();
  const [payments] = useState(() => new Set<FlowPayment>());
  const [isPaying, setIsPaying] = useState(false);
  const [flow] = useState(() => ({
    setBar,
    onSendingChange: setIsPaying,
    addPayment: (payment: FlowPayment) => {
      payments.add(payment);
      return () => void payments.delete(payment);
    },
  }));
  const bar = ownBar ?? { label: title, isFirstStep: true, isLastStep: hasOnePage, onBack: onClose };
  const unlessSending = (leave: () => void) => () => {
    if (![...payments].some(({ isSending }) => isSending())) leave();
  };
  const close = unlessSending(onClose);
  const goBack = unlessSending(() => {
    const isUnknown = [...payments].some((payment) => payment.isUnknown?.());
    if (bar.isLastStep) onClose();
    else if (isUnknown && bar.onStartAnew) bar.onStartAnew();
    else bar.onBack();
  });
  /** What else fails must not take away a payment: whoever doesn't see what became of it makes it again. */
  const fail = () => {
    if (![...payments].some(({ isSending, isUnknown }) => isSending() || isUnknown?.())) onCriticalError();
  };
  // While a payment is on its way the press has to end here, too.
  useBackButton(goBack, isPaying || !(bar.isFirstStep || bar.isLastStep) ? 1 : 0);

  const [barHeight, setBarHeight] = useState(0);
  const { height: windowHeight } = useWindowDimensions();
  const safeHeight = useSafeContentHeight(barHeight);
  const { scrollView, follow } = useFollowContent(safeHeight);
  const isOnErrorPage = useLocation().pathname === ERROR_PATH;
  const errorPage = <AppLoaderHalvixError onRetry={onRetry} onClose={onClose} />;
  return (
    <FlowContext value={{ ...flow, close }}>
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
        <BannerWrapper
          height={bar.noPadding && Platform.OS === 'android' ? windowHeight : safeHeight}
          noPadding={bar.noPadding}
          ref={scrollView}
          onContentLayoutChange={followsContent ? follow : undefined}
        >
          <Column>
            {isOnErrorPage ? (
              errorPage
            ) : (
              <AppLoader errorComponent={errorPage} needsOnlyUser={isFromZelmo}>
                <ErrorHandlingProvider onCriticalError={fail}>
                  <MainLayoutScrollContext value={scrollView}>
                    {isFromZelmo ? children : <InstantMessagingProvider>{children}</InstantMessagingProvider>}
                  </MainLayoutScrollContext>
                </ErrorHandlingProvider>
              </AppLoader>
            )}
          </Column>
        </BannerWrapper>
      </PortalProvider>
    </FlowContext>
  );
}
