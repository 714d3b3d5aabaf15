import { type ReactNode } from 'react';
import { Collapsible, useTheme } from '~/design-system';

export const ROW_EXPAND_DURATION_MS = 250;

type Props = { isOpen: boolean; height: number; children: ReactNode };

/** Collapsible area for a row's actions. The actions are only mounted while the area is open. */
export function CollapsibleRowActions({ isOpen, height, children }: Props) {
  // With a large font, the buttons may wrap to more than one line.
  const maxHeight = useTheme().zone.fontScale > 1 ? undefined : height;
  return (
    <Collapsible isOpen={isOpen} maxHeight={maxHeight} duration={ROW_EXPAND_DURATION_MS} withFade>
      {isOpen && children}
    </Collapsible>
  );
}

/** Height of a small button and the 16 px above it. */
export const BUTTONS_MAX_HEIGHT = 48;
