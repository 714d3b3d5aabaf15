import { createPortal } from 'react-dom';
import { FullScreenView } from '../layer/FullScreenView';
import { type ModalWindowProps } from './ModalWindowProps';

/** Covers the page, wherever it is rendered. Browsers don't close it on their own, so `onDismiss` is never called. */
export function ModalWindow({ visible, children, ...name }: ModalWindowProps) {
  if (!visible) return null;
  return createPortal(
    <FullScreenView {...name} role="dialog" aria-modal>
      {children}
    </FullScreenView>,
    document.body,
  );
}
