import { type ReactNode } from 'react';

export type SelectOption = { label: string; value: string };

/** Props shared by both selects, which are controlled components. */
export type SelectProps = {
  options: readonly SelectOption[];
  selectedValues?: readonly string[];
  /** Content of the closed select. */
  label: ReactNode;
  'aria-label': string;
  optionRenderer?: (row: { option: SelectOption; isChecked: boolean }) => ReactNode;
  /** Called with the new selection. With a drawer, only when the user applies it. */
  onSelection?: (values: string[]) => void;
  /** Called on every change, even before it is applied. */
  onOptionChange?: (values: string[]) => void;
  onMenuClose?: (values: string[]) => void;
  closeOnSelect?: boolean;
  multiselect?: boolean;
  disabled?: boolean;
  /** Makes the select taller and adds a border. */
  moreVisible?: boolean;
  color?: string;
  borderColor?: string;
};

export type DrawerSelectProps = {
  headerText?: string;
  headerWidth?: number | `${number}%`;
  /** Called when the closed select is pressed, even if it is disabled. */
  labelOnPress?: () => void;
  /** Called when the drawer closes without a selection. */
  onCancel?: (values: string[]) => void;
  /** Renders content below the options. `confirm` applies the selection, and `setSelection` changes it. */
  footerContainer?: (confirm: () => void, setSelection: (values: string[]) => void) => ReactNode;
  includeChevron?: boolean;
};

export const noSelectedValues: readonly string[] = [];
