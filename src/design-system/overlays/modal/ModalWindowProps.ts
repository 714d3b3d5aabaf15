import { type ReactNode } from 'react';
import { type ViewProps } from 'react-native';

export interface ModalWindowProps extends Pick<ViewProps, 'aria-label' | 'aria-labelledby' | 'id'> {
  visible: boolean;
  /** Called when the system has closed the window. */
  onDismiss: () => void;
  children: ReactNode;
}
