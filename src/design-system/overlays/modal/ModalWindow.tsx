import { Modal } from 'react-native';
import { dismissTopOverlay } from '../layer/useDismissHandler';
import { ModalAnimationType, ModalSupportedOrientations } from './enumerations';
import { type ModalWindowProps } from './ModalWindowProps';

/** System window that covers the screen, without its own styles or animations. */
export function ModalWindow(props: ModalWindowProps) {
  return (
    <Modal
      {...props}
      transparent
      hardwareAccelerated
      animationType={ModalAnimationType.None}
      supportedOrientations={[ModalSupportedOrientations.Portrait]}
      presentationStyle="overFullScreen"
      // The back button event is sent to this window, even if a list is open inside it.
      onRequestClose={dismissTopOverlay}
    />
  );
}
