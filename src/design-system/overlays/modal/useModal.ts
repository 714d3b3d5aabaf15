/*
 * Reads the `modalContext` operations from the nearest provider of `ModalContext`.
 */
import { useContext } from 'react';
import { ModalContext, type ModalOperations } from './ModalContext';

export const useModal = (): ModalOperations => useContext(ModalContext).modalContext;
