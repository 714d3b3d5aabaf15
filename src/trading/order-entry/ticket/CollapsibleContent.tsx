/*
 * Derives a single boolean from the form store, so other changes to the store don't render this
 * wrapper again. The children are not mounted until a side is selected.
 */
import { type ReactNode } from 'react';
import { useStore } from 'zustand';
import { Collapsible, useTheme } from '~/design-system';
import { type TicketFormStore } from './TicketFormState';

/** Reveals the form once the user has selected a side. */
export function CollapsibleContent({ formStore$, children }: { formStore$: TicketFormStore; children: ReactNode }) {
  const { animations } = useTheme();
  const isRevealed = useStore(formStore$, ({ selectedSide }) => Boolean(selectedSide));
  return (
    <Collapsible isOpen={isRevealed} duration={animations.tappableDuration || 500} withFade>
      {isRevealed && children}
    </Collapsible>
  );
}
