import { type ReactNode } from 'react';
import { FoldingBox, useTheme } from '~/design-system';

export const UNFOLD_MS = 250;

type Props = { isOpen: boolean; height: number; children: ReactNode };

/** The room below a row in which its actions appear. They are there only while it is open. */
export function Unfolding({ isOpen, height, children }: Props) {
  // In large letters the buttons may need more rows.
  const maxHeight = useTheme().zone.letters > 1 ? undefined : height;
  return (
    <FoldingBox isOpen={isOpen} maxHeight={maxHeight} duration={UNFOLD_MS} fades>
      {isOpen && children}
    </FoldingBox>
  );
}

/** What stands below a card: 16 of space and a small button. */
export const BUTTONS_MAX_HEIGHT = 48;
