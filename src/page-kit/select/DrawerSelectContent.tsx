/*
 * Shows the options of a select inside a drawer and turns presses into a new list of selected
 * values. A press on an option or on the clear text computes the complete new selection. Depending
 * on closeOnSelect, that selection goes straight to the caller or is kept as a draft until the
 * apply button reports it. Layout is left to BottomDrawerPicker, and closing to the caller.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps, useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Checkbox,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
} from '~/design-system/funding-ui-kit';
import { type MessageDescriptor } from '../locales/MessageDescriptor';
import { BottomDrawerPicker } from './BottomDrawerPicker';

export type SelectOption = { label: string; value: string; disabled?: boolean };
export type SelectLabels = { cancel: MessageDescriptor; clear?: MessageDescriptor; apply?: MessageDescriptor };
export type OptionRowData = { option: SelectOption; isChecked: boolean };

type Props = {
  title?: string;
  options: readonly SelectOption[];
  selectedValues: readonly string[];
  /**
   * Receives the complete new selection, not just the option that was pressed.
   */
  onSelection: (values: string[]) => void;
  onClosed: () => void;
  clear?: boolean;
  /** If false, the selection is only reported after the user presses "Apply". */
  closeOnSelect?: boolean;
  multiSelect?: boolean;
  /**
   * If this returns null or undefined for an option, the default row is shown instead.
   */
  optionRenderer?: (row: OptionRowData) => ReactNode;
  slotTop?: ReactNode;
  slotBottom?: ReactNode;
  /**
   * The clear and apply controls are left out if their label is missing. With closeOnSelect set to
   * false, the apply label is therefore required, since that button is what reports the selection.
   */
  labels: SelectLabels;
};

export function DrawerSelectContent({
  title,
  options,
  selectedValues,
  onSelection,
  onClosed,
  clear,
  closeOnSelect = true,
  multiSelect = false,
  optionRenderer,
  slotTop,
  slotBottom,
  labels,
}: Props) {
  const { lang } = useLocale();
  // A draft copied from the props at mount. Later changes of selectedValues don't reach it, so the
  // component must be mounted anew for each opening. Closing without applying simply drops the
  // draft.
  const [pending, setPending] = useState([...selectedValues]);
  // Option presses and the clear text both go through this, so clearing also waits for "Apply" if
  // closeOnSelect is false.
  const choose = closeOnSelect ? onSelection : setPending;

  // In a single-select list, pressing the selected option keeps it selected. In a multi-select
  // list with Jan selected, pressing Feb gives [Jan, Feb], and pressing Jan then gives [Feb]. New
  // values go to the end, so the order is that of the presses, not of the options.
  const toggleValue = (value: string) => {
    if (!multiSelect) return [value];
    return pending.includes(value) ? pending.filter((selected) => selected !== value) : [...pending, value];
  };

  const renderOption = (option: SelectOption) => {
    const isChecked = pending.includes(option.value);
    const press = () => choose(toggleValue(option.value));
    const row = optionRenderer?.({ option, isChecked }) ?? (
      <DefaultDrawerOptionRenderer {...{ option, isChecked }} isMultiSelect={multiSelect} handleOnPress={press} />
    );
    // The row's own checkbox handles the keyboard and screen readers.
    if (multiSelect && !optionRenderer)
      return (
        <Pressable accessible={false} tabIndex={-1} disabled={option.disabled} onPress={press}>
          {row}
        </Pressable>
      );
    // Here the wrapper is the control, so it carries the role, label and state. The space key
    // handler is left out for a disabled option, because the disabled property alone is not relied
    // on for keys.
    return (
      <Pressable
        {...(!option.disabled && getKeyPressProps(' ', press))}
        role={multiSelect ? 'checkbox' : 'radio'}
        aria-label={option.label}
        aria-checked={isChecked}
        aria-disabled={option.disabled}
        disabled={option.disabled}
        onPress={press}
      >
        {row}
      </Pressable>
    );
  };

  return (
    <BottomDrawerPicker
      title={title}
      onClose={onClosed}
      data={options}
      renderItem={({ item }) => renderOption(item)}
      keyExtractor={({ value }) => value}
      footer={<View style={styles.afterLast} />}
      labels={labels}
      topSlot={slotTop}
      leftSlot={
        clear &&
        labels.clear && (
          <Text variant={TextVariant.Info} size={TextSize.size12} onPress={() => choose([])} testID="clear-button">
            {lang(labels.clear)}
          </Text>
        )
      }
      bottomSlot={
        <>
          {slotBottom}
          {!closeOnSelect && labels.apply && (
            <View style={styles.apply}>
              <Button
                type={ButtonType.Primary}
                size={ButtonSize.Large}
                title={lang(labels.apply)}
                onPress={() => onSelection(pending)}
                testID="drawer-apply"
              />
            </View>
          )}
        </>
      }
    />
  );
}

type DefaultOptionRowProps = OptionRowData & { isMultiSelect: boolean; handleOnPress: () => void };

/**
 * Only the checkbox uses handleOnPress. A single-select row has no press handling of its own and
 * depends on the Pressable around it.
 */
export const DefaultDrawerOptionRenderer = ({
  option,
  isChecked,
  isMultiSelect,
  handleOnPress,
}: DefaultOptionRowProps) =>
  isMultiSelect ? (
    <View style={styles.multiple}>
      <Text size={TextSize.size14}>{option.label}</Text>
      <Checkbox aria-label={option.label} value={isChecked} disabled={option.disabled} onChange={handleOnPress} />
    </View>
  ) : (
    <View style={styles.single}>
      <Text size={TextSize.size14} align={TextAlign.Center}>
        {option.label}
      </Text>
    </View>
  );

const row = { minHeight: 40, paddingHorizontal: 2 * GridBasis } as const;
const styles = StyleSheet.create({
  multiple: { ...row, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  single: { ...row, justifyContent: 'center' },
  afterLast: { height: 40 },
  apply: { padding: 2 * GridBasis },
});
