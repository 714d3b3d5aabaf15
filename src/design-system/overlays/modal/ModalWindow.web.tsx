import { createPortal } from 'react-dom';
import { FullScreenView } from '../layer/FullScreenView';
import { type ModalWindowProps } from './ModalWindowProps';

/**
 * Covers the page, wherever it is mounted. Browsers don't close windows by themselves, so `onDismiss` is never called.
 */
export function ModalWindow({ visible, children, ...name }: ModalWindowProps) {
  if (!visible) return null;
  return createPortal(
    <FullScreenView {...name} role="dialog" aria-modal>
      {children}
    </FullScreenView>,
    document.body,
  );
}
