import { type SelectOption, type SelectProps } from './SelectContext';

type SelectItemOptions = Pick<SelectProps, 'value' | 'multiselect' | 'onChange' | 'onClose'>;

/** What a press on a row does: among several it is added or taken out, a single choice closes the list. */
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
