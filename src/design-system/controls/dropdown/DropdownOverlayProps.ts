import { type ReactNode, type RefObject } from 'react';
import { type View } from 'react-native';

export interface DropdownOverlayProps {
  /** Dropdown to which the list is anchored. */
  container: RefObject<View | null>;
  onOutsidePress: () => void;
  children: ReactNode;
}
