import { type ReactNode } from 'react';
import { DataProvider } from './DataProvider';

export const ModuleWrapper = ({ children }: { children?: ReactNode }) => <DataProvider>{children}</DataProvider>;
