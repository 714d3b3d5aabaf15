import { type DropdownOverlayProps } from './DropdownOverlayProps';

/** In browsers, the list is rendered inside the dropdown, and `useOutsidePress` handles presses outside the list. */
export const DropdownOverlay = ({ children }: DropdownOverlayProps) => children;
