import { type SelectOption, type SelectProps } from './SelectContext';

type SelectItemOptions = Pick<SelectProps, 'value' | 'multiselect' | 'onChange' | 'onClose'>;

/**
 * Returns the press handler for an option. In multi-select lists, it toggles the option. Otherwise, it selects the
 * option and closes the list.
 */
export function useSelectItem({ value, multiselect, onChange, onClose }: SelectItemOptions) {
  return (option: SelectOption) => {
    if (option.disabled) return;
    if (multiselect) {
      const isSelected = value.includes(option.value);
      onChange(isSelected ? value.filter((selected) => selected !== option.value) : [...value, option.value]);
      return;
    }
    onChange([option.value]);
    onClose();
  };
}
