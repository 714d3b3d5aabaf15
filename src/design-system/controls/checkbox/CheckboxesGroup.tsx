/*
 * Renders a labelled group of checkboxes and keeps no selection of its own. Each checkbox is
 * checked if its index is in `values`, and a change goes to the parent as a new index array
 * through `onChange`. The parent has to pass that array back as `values` for the selection to
 * advance.
 */
import { Box } from '../../foundations/box/Box';
import { GridBasis } from '../../foundations/theme/grid';
import { Label } from '../label/Label';
import { Checkbox } from './Checkbox';

export interface CheckboxesGroupProps {
  label?: string;
  'aria-label'?: string;
  options: readonly string[];
  /** Indexes of the checked options, in the order in which they were checked. */
  values?: readonly number[];
  onChange?: (values: number[]) => void;
  isHorizontalLayout?: boolean;
  disabled?: boolean;
  textMaxWidth?: number;
  testID?: string;
}

export function CheckboxesGroup({
  label,
  'aria-label': name = label,
  options,
  values = [],
  onChange,
  isHorizontalLayout = false,
  disabled,
  textMaxWidth,
  testID = 'checkboxes-group',
}: CheckboxesGroupProps) {
  // Checking appends the index, which keeps the order of checking, and the set prevents
  // duplicates. With `values` [2, 0], checking 1 reports [2, 0, 1] and unchecking 2 reports [0].
  const toggleOption = (index: number, isChecked: boolean) =>
    onChange?.(isChecked ? [...new Set([...values, index])] : values.filter((value) => value !== index));
  return (
    <Box role="group" aria-label={name} testID={testID} flex={{ gap: GridBasis }}>
      {!!label && <Label disabled={disabled}>{label}</Label>}
      <Box flex={{ gap: 1.5 * GridBasis, flexDirection: isHorizontalLayout ? 'row' : 'column', flexWrap: 'wrap' }}>
        {options.map((option, index) => (
          <Checkbox
            // Options have no ID, so the index is the key.
            key={index}
            label={option}
            value={values.includes(index)}
            onChange={(isChecked) => toggleOption(index, isChecked)}
            disabled={disabled}
            textMaxWidth={textMaxWidth}
          />
        ))}
      </Box>
    </Box>
  );
}
