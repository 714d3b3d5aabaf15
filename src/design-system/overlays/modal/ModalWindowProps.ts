import { type ReactNode } from 'react';
import { type ViewProps } from 'react-native';

export interface ModalWindowProps extends Pick<ViewProps, 'aria-label' | 'aria-labelledby' | 'id'> {
  visible: boolean;
  /** Called on iPhones after the window has closed, even if the app closed it. */
  onDismiss: () => void;
  children: ReactNode;
}
