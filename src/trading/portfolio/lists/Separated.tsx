import { type ReactNode } from 'react';
import { Divider } from '~/design-system';

/** A row below a line, unless it is the first. */
export const Separated = ({ index, children }: { index: number; children: ReactNode }) => (
  <>
    {index > 0 && <Divider />}
    {children}
  </>
);
