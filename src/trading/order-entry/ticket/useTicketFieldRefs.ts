import { type RefObject, useRef } from 'react';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';

export type TicketEntryHandle = {
  /** Focuses the field and scrolls its message into view. */
  focusInvalidField(field: 'volume' | 'price'): void;
};

/** Refs to parts of the form, for the buttons below it. */
export type TicketFieldRefs = {
  entry: RefObject<TicketEntryHandle | null>;
  levels: RefObject<RiskManagementHandle | null>;
};

export function useTicketFieldRefs(): TicketFieldRefs {
  const entry = useRef<TicketEntryHandle>(null);
  const levels = useRef<RiskManagementHandle>(null);
  return { entry, levels };
}
