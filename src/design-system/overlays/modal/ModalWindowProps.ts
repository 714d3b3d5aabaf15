import { type ReactNode } from 'react';
import { type ViewProps } from 'react-native';

export interface ModalWindowProps extends Pick<ViewProps, 'aria-label' | 'aria-labelledby' | 'id'> {
  visible: boolean;
  /** The system has taken the window away. */
  onDismiss: () => void;
  children: ReactNode;
}
