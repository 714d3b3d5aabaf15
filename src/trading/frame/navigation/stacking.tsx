import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement } from 'react';

/** How a screen comes to lie on its stack. */
export const presented = (presentation: 'card' | 'modal' | 'fullScreenModal'): NativeStackNavigationOptions => ({
  presentation,
});

type LayoutProps = { route: { name: string }; children: ReactElement };

/** On phones the system covers a screen and moves the focus. */
export const screenLayout = ({ children }: LayoutProps): ReactElement => children;
