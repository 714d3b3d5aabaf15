import { useState, type Dispatch, type ReactNode, type SetStateAction } from 'react';
import { BaseModal } from './BaseModal';
import { ModalContext, type ModalOperations, type ModalProps } from './ModalContext';

/** In registration order. */
type ModalsById = ReadonlyMap<string, ModalProps>;

/** Renders its descendants' modals, which receive the provider's contexts. */
export function ModalProvider({ children }: { children?: ReactNode }) {
  const [modals, setModals] = useState<ModalsById>(new Map());
  const [context] = useState(() => ({ modalContext: createModalOperations(setModals) }));
  const { showModal, hideModal } = context.modalContext;

  const visible = [...modals.keys()].filter((id) => modals.get(id)?.visible);
  return (
    <ModalContext value={context}>
      {children}
      {[...modals].map(([id, properties]) => (
        <BaseModal
          {...properties}
          key={id}
          id={id}
          showOverlay={visible.length === 0 || id === visible.at(-1)}
          subModal={visible.indexOf(id) > 0}
          openModal={showModal}
          closeModal={hideModal}
        />
      ))}
    </ModalContext>
  );
}

function createModalOperations(setModals: Dispatch<SetStateAction<ModalsById>>): ModalOperations {
  /** Updates a registered modal. Unknown IDs are ignored. */
  const updateModal = (id: string, changed: Partial<ModalProps>) =>
    setModals((modals) => {
      const modal = modals.get(id);
      return modal ? new Map(modals).set(id, { ...modal, ...changed }) : modals;
    });
  return {
    loadModal: (id, properties) => setModals((modals) => new Map(modals).set(id, { ...properties })),
    showModal: (id, properties) => updateModal(id, { ...properties, visible: true }),
    hideModal: (id) => updateModal(id, { visible: false }),
    removeModal: (id) => setModals((modals) => new Map([...modals].filter(([otherId]) => otherId !== id))),
  };
}
