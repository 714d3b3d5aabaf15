import { useContext, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { DoubleTapShieldContainer, Toast, ToastProvider, ToastSeverity } from '~/design-system';
import { getElapsedTime } from '~/platform/clock';
import { type GlobalToast, GlobalToastsDataContext } from '../../screen-kit/toasts/GlobalToastsProvider';
import { LivePricesLostToast } from './LivePricesLostToast';
import { type NavigationRoutes, type ToastPosition, useToastPosition } from './useToastPosition';

const TOAST_TIMEOUT_MS = 3500;
/** Without this, VoiceOver would ignore everything behind the overlay, even if the overlay is empty. */
const nonModalOverlayProps = { unstable_accessibilityContainerViewIsModal: false };

/** Shows toasts above all screens, including modal screens. */
export function GlobalToastsOverlay({ routes }: { routes?: NavigationRoutes }) {
  const position = useToastPosition(routes);
  // Without a connection, lists may show "Try again" while this toast is visible.
  const livePricesLostPosition = useToastPosition(routes, true);
  const toasts = (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <DoubleTapShieldContainer isOpen>
        <ToastProvider>
          <LivePricesLostToast {...livePricesLostPosition} />
          <GlobalToastsRenderer {...position} />
        </ToastProvider>
      </DoubleTapShieldContainer>
    </View>
  );
  // On iPhones, modal screens would otherwise cover the toasts.
  return Platform.OS === 'ios' ? <FullWindowOverlay {...nonModalOverlayProps}>{toasts}</FullWindowOverlay> : toasts;
}

function GlobalToastsRenderer(position: ToastPosition) {
  const { toastsShowing, closeToast } = useContext(GlobalToastsDataContext);
  return toastsShowing.map((toast) => (
    <GlobalToastItem key={toast.id} toast={toast} position={position} onClose={() => closeToast(toast.id)} />
  ));
}

function GlobalToastItem({
  toast,
  position,
  onClose,
}: {
  toast: GlobalToast;
  position: ToastPosition;
  onClose: () => void;
}) {
  const { postedAt, message, severity = ToastSeverity.Info, margin, iconColor, onPress } = toast;
  // A toast that moves to the other edge of the screen keeps its remaining time. With a timeout of 0, it would never
  // disappear.
  const getDisplay = () => ({
    placement: position.placement,
    timeout: Math.max(postedAt + TOAST_TIMEOUT_MS - getElapsedTime(), 1),
  });
  const [{ placement, timeout }, setDisplay] = useState(getDisplay);
  if (placement !== position.placement) setDisplay(getDisplay());
  return (
    <Toast
      visible
      message={message}
      severity={severity}
      placement={placement}
      margin={margin ?? position.margin}
      iconColor={iconColor}
      timeout={timeout}
      onPress={
        onPress &&
        (() => {
          onPress();
          onClose();
        })
      }
      onClose={onClose}
    />
  );
}
