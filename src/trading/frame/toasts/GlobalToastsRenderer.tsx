import { useContext } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { Toast, ToastPlacement, ToastProvider, ToastSeverity } from '~/design-system';
import { GlobalToastsDataContext } from './GlobalToastsProvider';
import { LivePricesLost } from './LivePricesLost';
import { noticeMargin } from './noticeMargin';

const TIMEOUT_MS = 3500;
/** Otherwise VoiceOver finds nothing but the overlay, even while that is empty. */
const notModal = { unstable_accessibilityContainerViewIsModal: false };

/** The app's notices, above every screen, modal ones included. */
export function GlobalToastsOverlay() {
  const toasts = (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <ToastProvider>
        <LivePricesLost />
        <GlobalToastsRenderer />
      </ToastProvider>
    </View>
  );
  // iPhones put modal screens into windows of their own.
  return Platform.OS === 'ios' ? <FullWindowOverlay {...notModal}>{toasts}</FullWindowOverlay> : toasts;
}

function GlobalToastsRenderer() {
  const { toastsShowing, closeToast } = useContext(GlobalToastsDataContext);
  return toastsShowing.map(({ id, message, severity = ToastSeverity.Info, margin, iconColor, onPress }) => (
    <Toast
      key={id}
      visible
      message={message}
      severity={severity}
      placement={ToastPlacement.Bottom}
      margin={margin ?? noticeMargin}
      iconColor={iconColor}
      timeout={TIMEOUT_MS}
      onPress={
        onPress &&
        (() => {
          onPress();
          closeToast(id);
        })
      }
      onClose={() => closeToast(id)}
    />
  ));
}
