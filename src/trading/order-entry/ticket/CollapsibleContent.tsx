import { type ReactNode } from 'react';
import { useStore } from 'zustand';
import { FoldingBox, useTheme } from '~/design-system';
import { type TicketForm } from './TicketFormState';

/** Unfolds the form once a side is chosen. */
export function CollapsibleContent({ formStore$, children }: { formStore$: TicketForm; children: ReactNode }) {
  const { animations } = useTheme();
  const isRevealed = useStore(formStore$, ({ selectedSide }) => Boolean(selectedSide));
  return (
    <FoldingBox isOpen={isRevealed} duration={animations.tappableDuration || 500} fades>
      {isRevealed && children}
    </FoldingBox>
  );
}
