import { type DropdownLayerProps } from './DropdownLayerProps';

/** In a browser the list lies in its dropdown, and the page tells of presses elsewhere. */
export const DropdownLayer = ({ children }: DropdownLayerProps) => children;
