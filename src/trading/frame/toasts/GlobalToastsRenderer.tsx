import { useContext, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { ShieldGround, Toast, ToastProvider, ToastSeverity } from '~/design-system';
import { elapsed } from '~/platform/clock';
import { type GlobalToast, GlobalToastsDataContext } from '../../screen-kit/toasts/GlobalToastsProvider';
import { LivePricesLost } from './LivePricesLost';
import { type NoticePlace, type Routes, useNoticePlace } from './useNoticePlace';

const TIMEOUT_MS = 3500;
/** Otherwise VoiceOver finds nothing but the overlay, even while that is empty. */
const notModal = { unstable_accessibilityContainerViewIsModal: false };

/** The app's notices, above every screen, modal ones included. */
export function GlobalToastsOverlay({ routes }: { routes?: Routes }) {
  const place = useNoticePlace(routes);
  const toasts = (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <ShieldGround isOpen>
        <ToastProvider>
          <LivePricesLost {...place} />
          <GlobalToastsRenderer {...place} />
        </ToastProvider>
      </ShieldGround>
    </View>
  );
  // iPhones put modal screens into windows of their own.
  return Platform.OS === 'ios' ? <FullWindowOverlay {...notModal}>{toasts}</FullWindowOverlay> : toasts;
}

function GlobalToastsRenderer(place: NoticePlace) {
  const { toastsShowing, closeToast } = useContext(GlobalToastsDataContext);
  return toastsShowing.map((toast) => (
    <Notice key={toast.id} toast={toast} place={place} onClose={() => closeToast(toast.id)} />
  ));
}

function Notice({ toast, place, onClose }: { toast: GlobalToast; place: NoticePlace; onClose: () => void }) {
  const { postedAt, message, severity = ToastSeverity.Info, margin, iconColor, onPress } = toast;
  // One that moves to the other edge has only the rest of its time there; 0 would keep it for ever.
  const stay = () => ({ placement: place.placement, timeout: Math.max(postedAt + TIMEOUT_MS - elapsed(), 1) });
  const [{ placement, timeout }, setStay] = useState(stay);
  if (placement !== place.placement) setStay(stay());
  return (
    <Toast
      visible
      message={message}
      severity={severity}
      placement={placement}
      margin={margin ?? place.margin}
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
