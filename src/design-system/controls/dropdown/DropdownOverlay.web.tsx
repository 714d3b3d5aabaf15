import { type DropdownOverlayProps } from './DropdownOverlayProps';

/** Browsers render the list in place, and `useOutsidePress` handles presses outside the list. */
export const DropdownOverlay = ({ children }: DropdownOverlayProps) => children;
