import { useEffect, useEffectEvent, useState } from 'react';
import { uuid } from '~/platform/random';
import { type ModalProps } from './ModalContext';
import { useModal } from './useModal';

/** Modal window that can be declared anywhere and is rendered by the nearest `ModalProvider`. */
export function Modal(props: ModalProps) {
  const [id] = useState(uuid);
  const { loadModal, showModal, hideModal, removeModal } = useModal();

  const load = useEffectEvent(() => loadModal(id, props));
  useEffect(() => {
    load();
    return () => removeModal(id);
  }, [id, removeModal]);

  useEffect(() => {
    if (props.visible) showModal(id, props);
    else hideModal(id);
  }, [id, props, showModal, hideModal]);
  return null;
}
