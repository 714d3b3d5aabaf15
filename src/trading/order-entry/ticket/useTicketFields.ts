import { type RefObject, useRef } from 'react';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';

export type EntryHandle = {
  /** Puts the cursor into the field and brings its message into view. */
  showFault(field: 'volume' | 'price'): void;
};

/** The parts of the form, for the buttons below it. */
export type TicketFields = { entry: RefObject<EntryHandle | null>; levels: RefObject<RiskManagementHandle | null> };

export function useTicketFields(): TicketFields {
  const entry = useRef<EntryHandle>(null);
  const levels = useRef<RiskManagementHandle>(null);
  return { entry, levels };
}
