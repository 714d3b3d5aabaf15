import { createContext } from 'react';
import { type BaseModalProps } from './BaseModal';

/** What an owner says of its modal; the rest comes from the provider. */
export type ModalProps = Omit<BaseModalProps, 'id' | 'openModal' | 'closeModal' | 'showOverlay' | 'subModal'>;

export interface ModalOperations {
  /** Registers a modal, or replaces it. */
  loadModal: (id: string, properties: ModalProps) => void;
  /** Shows a registered modal, with these of its properties changed. */
  showModal: (id: string, properties?: Partial<ModalProps>) => void;
  hideModal: (id: string) => void;
  removeModal: (id: string) => void;
}

const noop = () => undefined;

export const ModalContext = createContext<{ modalContext: ModalOperations }>({
  modalContext: { loadModal: noop, showModal: noop, hideModal: noop, removeModal: noop },
});
