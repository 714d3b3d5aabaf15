import { type DropdownOverlayProps } from './DropdownOverlayProps';

/** In a browser the list lies in its dropdown, and the page tells of presses elsewhere. */
export const DropdownOverlay = ({ children }: DropdownOverlayProps) => children;
