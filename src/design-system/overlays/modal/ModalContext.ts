import { createContext } from 'react';
import { type BaseModalProps } from './BaseModal';

/** Properties set by the parent component. The provider adds the others. */
export type ModalProps = Omit<BaseModalProps, 'id' | 'openModal' | 'closeModal' | 'showOverlay' | 'subModal'>;

export interface ModalOperations {
  /** Registers or replaces a modal. */
  loadModal: (id: string, properties: ModalProps) => void;
  /** Shows a registered modal and updates the given properties. */
  showModal: (id: string, properties?: Partial<ModalProps>) => void;
  hideModal: (id: string) => void;
  removeModal: (id: string) => void;
}

const noop = () => undefined;

export const ModalContext = createContext<{ modalContext: ModalOperations }>({
  modalContext: { loadModal: noop, showModal: noop, hideModal: noop, removeModal: noop },
});
