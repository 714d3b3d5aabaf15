import { type ReactNode } from 'react';

export type SelectOption = { label: string; value: string };

/** What both selects of the hub take. The owner keeps the selection. */
export type SelectProps = {
  options: readonly SelectOption[];
  selectedValues?: readonly string[];
  /** The closed select's face. */
  label: ReactNode;
  'aria-label': string;
  optionRenderer?: (row: { option: SelectOption; isChecked: boolean }) => ReactNode;
  /** What was chosen in the end. */
  onSelection?: (values: string[]) => void;
  /** Every change until then. */
  onOptionChange?: (values: string[]) => void;
  onMenuClose?: (values: string[]) => void;
  closeOnSelect?: boolean;
  multiselect?: boolean;
  disabled?: boolean;
  /** Taller, with a border. */
  moreVisible?: boolean;
  color?: string;
  borderColor?: string;
};

/** For the select in a drawer alone. */
export type DrawerSelectProps = {
  headerText?: string;
  headerWidth?: number | `${number}%`;
  /** Also on a press that opens nothing. */
  labelOnPress?: () => void;
  /** The drawer was left without a choice. */
  onCancel?: (values: string[]) => void;
  /** Under the rows: `confirm` ends the choosing, `setSelection` changes what is ticked. */
  footerContainer?: (confirm: () => void, setSelection: (values: string[]) => void) => ReactNode;
  includeChevron?: boolean;
};

export const noSelectedValues: readonly string[] = [];
