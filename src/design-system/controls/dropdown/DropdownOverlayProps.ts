import { type ReactNode, type RefObject } from 'react';
import { type View } from 'react-native';

export interface DropdownOverlayProps {
  /** The dropdown, which determines the position of the list. */
  container: RefObject<View | null>;
  onOutsidePress: () => void;
  children: ReactNode;
}
