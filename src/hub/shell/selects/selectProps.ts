import { type ReactNode } from 'react';

export type SelectOption = { label: string; value: string };

/** Props that both selects of the hub share. The parent keeps the selection. */
export type SelectProps = {
  options: readonly SelectOption[];
  selectedValues?: readonly string[];
  /** Content of the closed select. */
  label: ReactNode;
  'aria-label': string;
  optionRenderer?: (row: { option: SelectOption; isChecked: boolean }) => ReactNode;
  /** Called with the new selection. With a drawer, this happens only when the selection is final. */
  onSelection?: (values: string[]) => void;
  /** Called with every change of the selection. */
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

/** Props that only the select with a drawer has. */
export type DrawerSelectProps = {
  headerText?: string;
  headerWidth?: number | `${number}%`;
  /** Called when the closed select is pressed, even if it is disabled. */
  labelOnPress?: () => void;
  /** Called when the drawer is closed without a selection. */
  onCancel?: (values: string[]) => void;
  /**
   * Renders content below the options. `confirm` finishes the selection, and `setSelection` changes the selected
   * options.
   */
  footerContainer?: (confirm: () => void, setSelection: (values: string[]) => void) => ReactNode;
  includeChevron?: boolean;
};

export const noSelectedValues: readonly string[] = [];
