/*
 * Renders strings as radio buttons whose selection is owned by the caller. A press passes the
 * index of the option to onChange, and the selection moves only when a new value comes in. In
 * browsers, the arrow keys click the next button, so they reach onChange by the same path.
 */
import { Box } from '../../foundations/box/Box';
import { GridBasis } from '../../foundations/theme/grid';
import { Label } from '../label/Label';
import { getRadioTabIndex, radioGroupKeyboardProps } from '../radioGroupKeyboard';
import { RadioButton } from './RadioButton';

export interface RadioButtonsGroupProps {
  /**
   * Shown above the buttons and also used as the accessible name, unless an aria-label is given.
   */
  label?: string;
  'aria-label'?: string;
  options: readonly string[];
  /** Index of the selected option. */
  value?: number;
  onChange?: (index: number) => void;
  isHorizontalLayout?: boolean;
  disabled?: boolean;
  testID?: string;
}

export function RadioButtonsGroup({
  label,
  'aria-label': name = label,
  options,
  value,
  onChange,
  isHorizontalLayout = false,
  disabled = false,
  testID = 'radiobuttonsgroup',
}: RadioButtonsGroupProps) {
  // The group is enabled or disabled as a whole. If disabled, no entry is true, so no button is a
  // tab stop in browsers.
  const areEnabled = options.map(() => !disabled);
  return (
    <Box {...radioGroupKeyboardProps} role="radiogroup" aria-label={name} testID={testID} flex={{ gap: GridBasis }}>
      {!!label && <Label disabled={disabled}>{label}</Label>}
      <Box flex={{ gap: 1.5 * GridBasis, flexDirection: isHorizontalLayout ? 'row' : 'column', flexWrap: 'wrap' }}>
        {options.map((option, index) => (
          <RadioButton
            // Options have no ID, so the index is the key.
            key={index}
            label={option}
            selected={value === index}
            disabled={disabled}
            tabIndex={getRadioTabIndex(index, value, areEnabled)}
            onPress={() => onChange?.(index)}
            testID={`${testID}_radiobutton-${index}`}
          />
        ))}
      </Box>
    </Box>
  );
}
