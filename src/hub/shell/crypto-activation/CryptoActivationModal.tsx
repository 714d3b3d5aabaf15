import { DrawerProvider, useNavigate, useResponsive } from '~/funding-frontend';
import { useSettings } from '../core/settings/SettingsProvider';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';
import { ResponsiveModal } from './ResponsiveModal';
import { TermsAndConditions } from './TermsAndConditions';

/** The terms of crypto trading over a page of the portal. */
export function CryptoActivationModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { isMediumOrLess } = useResponsive();
  const navigate = useNavigate();
  const { error } = useSettings().paths;
  const [, refreshFunnelStatus] = useFunnelStatusContext();
  const handleOnConfirm = async () => {
    await refreshFunnelStatus();
    onClose();
  };
  const showError = () => {
    if (isMediumOrLess) onClose();
    navigate(error);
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
