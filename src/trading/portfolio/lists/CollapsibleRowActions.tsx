import { type ReactNode } from 'react';
import { Collapsible, useTheme } from '~/design-system';

export const ROW_EXPAND_DURATION_MS = 250;

type Props = { isOpen: boolean; height: number; children: ReactNode };

/** The room below a row in which its actions appear. They are there only while it is open. */
export function CollapsibleRowActions({ isOpen, height, children }: Props) {
  // In large letters the buttons may need more rows.
  const maxHeight = useTheme().zone.letters > 1 ? undefined : height;
  return (
    <Collapsible isOpen={isOpen} maxHeight={maxHeight} duration={ROW_EXPAND_DURATION_MS} withFade>
      {isOpen && children}
    </Collapsible>
  );
}

/** What stands below a card: 16 of space and a small button. */
export const BUTTONS_MAX_HEIGHT = 48;
