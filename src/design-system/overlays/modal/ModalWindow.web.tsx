import { createPortal } from 'react-dom';
import { FullScreenView } from '../layer/FullScreenView';
import { type ModalWindowProps } from './ModalWindowProps';

/** Over the whole page, wherever it is mounted. A browser takes no windows away, so it is never dismissed. */
export function ModalWindow({ visible, children, ...name }: ModalWindowProps) {
  if (!visible) return null;
  return createPortal(
    <FullScreenView {...name} role="dialog" aria-modal>
      {children}
    </FullScreenView>,
    document.body,
  );
}
