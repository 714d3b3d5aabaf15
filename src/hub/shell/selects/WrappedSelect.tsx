import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GridBasis, Select, type SelectWidthType, Text, TextSize } from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { SelectHeader } from './SelectHeader';
import { noSelectedValues, type SelectOption, type SelectProps } from './selectProps';

type Props = SelectProps & {
  /** Maximum number of rows visible without scrolling. */
  maxSelectItems?: number;
  widthType?: SelectWidthType;
};

const noop = () => undefined;

/** Select for wide windows, with the options in a dropdown. */
export function WrappedSelect({
  options,
  selectedValues = noSelectedValues,
  label,
  optionRenderer,
  onSelection = noop,
  onOptionChange = noop,
  onMenuClose = noop,
  closeOnSelect = false,
  multiselect = false,
  disabled = false,
  moreVisible = false,
  maxSelectItems,
  widthType,
  ...header
}: Props) {
  const { isMediumOrLess } = useResponsive();
  const [isOpen, setIsOpen] = useState(false);
  // Stored in a ref, so that `onMenuClose` isn't called twice. A press on the header also counts as a press outside the
  // options, and both can be handled before the next render.
  const isShown = useRef(false);
  const latestSelection = useRef<string[]>([...selectedValues]);

  const show = (open: boolean) => {
    isShown.current = open;
    setIsOpen(open);
  };
  const close = () => {
    if (!isShown.current) return;
    show(false);
    onMenuClose(latestSelection.current);
  };
  const change = (toggled: string[]) => {
    const values = multiselect ? toggled : toggled.filter((value) => !selectedValues.includes(value));
    latestSelection.current = values;
    onSelection(values);
    onOptionChange(values);
    if (closeOnSelect) close();
  };
  const press = () => {
    if (disabled) return;
    if (isShown.current) close();
    else show(true);
  };
  const narrowWidth = moreVisible ? undefined : { width: 120 };
  return (
    <View style={[Platform.OS !== 'android' && styles.raised, isMediumOrLess ? narrowWidth : styles.wide]}>
      <SelectHeader
        {...header}
        popupType="listbox"
        isOpen={isOpen}
        disabled={disabled}
        hasChevron={!disabled}
        moreVisible={moreVisible}
        height={40}
        onPress={press}
      >
        {label}
      </SelectHeader>
      <Select
        aria-label={header['aria-label']}
        multiSelect
        open={isOpen}
        options={options}
        selectedValues={selectedValues}
        optionRenderer={optionRenderer ?? renderOption}
        maxSelectItems={maxSelectItems}
        widthType={widthType}
        onSelection={change}
        onOutsidePress={close}
      />
    </View>
  );
}

/** `optionRenderer` is called as a plain function, so hooks have to be in a separate component. */
const renderOption = (row: { option: SelectOption }) => <OptionRenderer {...row} />;

const OptionRenderer = ({ option }: { option: SelectOption }) => (
  <View style={styles.option}>
    <Text size={TextSize.size14}>{option.label}</Text>
  </View>
);

const styles = StyleSheet.create({
  raised: { zIndex: 3 },
  wide: { minWidth: 200 },
  option: { paddingHorizontal: 1.5 * GridBasis },
});
