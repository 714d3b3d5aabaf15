import { type ReactNode } from 'react';
import { DataProvider } from './DataProvider';

/** The outer frame of trading content: what it shows belongs to one of the signed-in user's accounts. */
export const ModuleWrapper = ({ children }: { children?: ReactNode }) => <DataProvider>{children}</DataProvider>;
