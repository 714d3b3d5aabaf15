import { type ReactNode } from 'react';
import { FoldingBox } from '~/design-system';

export const UNFOLD_MS = 250;

/** The room below a row in which its actions appear. They are there only while it is open. */
export const Unfolding = ({ isOpen, height, children }: { isOpen: boolean; height: number; children: ReactNode }) => (
  <FoldingBox isOpen={isOpen} maxHeight={height} duration={UNFOLD_MS} fades>
    {isOpen && children}
  </FoldingBox>
);

/** What stands below a card: 16 of space and a small button. */
export const BUTTONS_MAX_HEIGHT = 48;
