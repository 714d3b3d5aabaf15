import { DrawerProvider, RequestError, useNavigate, useResponsive } from '~/page-kit';
import { useSettings } from '../core/settings/SettingsProvider';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';
import { ResponsiveModal } from './ResponsiveModal';
import { TermsAndConditions } from './TermsAndConditions';

/** Portal version of the form. Errors open the portal's error page. */
export function CryptoActivationModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { isMediumOrLess } = useResponsive();
  const navigate = useNavigate();
  const { paths } = useSettings();
  const [, refreshFunnelStatus] = useFunnelStatusContext();
  const handleOnConfirm = async () => {
    await refreshFunnelStatus();
    onClose();
  };
  const showError = (error: unknown) => {
    // After a 401 response, the user is signed out and returns to this page after signing in, so no error is shown.
    if (error instanceof RequestError && error.status === 401) return;
    if (isMediumOrLess) onClose();
    navigate(paths.error);
  };
  return (
    <ResponsiveModal fullscreen visible={visible} onClose={onClose}>
      <DrawerProvider>
        <TermsAndConditions
          showCloseButton={isMediumOrLess}
          onCancel={onClose}
          onConfirm={() => void handleOnConfirm()}
          onError={showError}
        />
      </DrawerProvider>
    </ResponsiveModal>
  );
}
