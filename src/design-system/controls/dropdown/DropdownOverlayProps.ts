import { type ReactNode, type RefObject } from 'react';
import { type View } from 'react-native';

export interface DropdownOverlayProps {
  /** The dropdown, against whose box the list is placed. */
  container: RefObject<View | null>;
  onOutsidePress: () => void;
  children: ReactNode;
}
