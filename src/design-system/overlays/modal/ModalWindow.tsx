import { Modal } from 'react-native';
import { dismissTopOverlay } from '../layer/useDismissHandler';
import { ModalAnimationType, ModalSupportedOrientations } from './enumerations';
import { type ModalWindowProps } from './ModalWindowProps';

/** The platform's window over the whole screen. It has no look and no movement of its own. */
export function ModalWindow(props: ModalWindowProps) {
  return (
    <Modal
      {...props}
      transparent
      hardwareAccelerated
      animationType={ModalAnimationType.None}
      supportedOrientations={[ModalSupportedOrientations.Portrait]}
      presentationStyle="overFullScreen"
      // The back button goes to the window, also when a list is open in it.
      onRequestClose={dismissTopOverlay}
    />
  );
}
