import { type ReactNode } from 'react';

/** On phones the system moves the focus from screen to screen. */
export const FocusKeeper = ({ children }: { children: ReactNode }): ReactNode => children;
