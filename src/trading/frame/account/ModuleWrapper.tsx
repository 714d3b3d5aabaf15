import { type ReactNode } from 'react';
import { DataProvider } from './DataProvider';

/** Makes sure that the user's data and a selected account are available to the content. */
export const ModuleWrapper = ({ children }: { children?: ReactNode }) => <DataProvider>{children}</DataProvider>;
