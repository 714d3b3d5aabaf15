import { type RefObject, useRef } from 'react';
import { type TextInput } from 'react-native';
import { type RiskManagementHandle } from '../../risk-management/RiskManagement';

/** The fields of the form, for the buttons below it: where something is wrong, the cursor goes there. */
export type TicketFields = {
  volume: RefObject<TextInput | null>;
  price: RefObject<TextInput | null>;
  levels: RefObject<RiskManagementHandle | null>;
};

export function useTicketFields(): TicketFields {
  const volume = useRef<TextInput>(null);
  const price = useRef<TextInput>(null);
  const levels = useRef<RiskManagementHandle>(null);
  return { volume, price, levels };
}
