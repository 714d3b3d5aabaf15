/*
 * Renders a pressable field and passes its open state, options, selected values and a ref to
 * `useSelect`. Pressing the field sets the open state and reports focus, and the close callback
 * clears it and reports blur. The component keeps no selection of its own: it derives the
 * displayed options from `value` on each render, so a new choice shows up only after the parent
 * passes the changed values back.
 */
import { useId, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextAlign, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { SelectItemType, SelectSize, SelectVariant } from '../../overlays/select/enumerations';
import { isSection } from '../../overlays/select/listRows';
import { type SelectOption, type SelectProps } from '../../overlays/select/SelectContext';
import { useSelect } from '../../overlays/select/useSelect';
import { getKeyPressProps } from '../getKeyPressProps';
import { InputSize, InputStatus, InputValueAligment, InputVariant } from './enumerations';
import { SlotRight } from './inputFrame';
import { InputBase, type InputBaseProps } from './InputBase';
import { inputTextSizes } from './inputAppearance';
import { MultiSelectSelectedOption } from './MultiSelectSelectedOption';
import { getFieldAriaProps, SupportingText } from './SupportingText';

type InputSelectListProps = Pick<
  SelectProps,
  'options' | 'multiselect' | 'renderItem' | 'drawerTitle' | 'slotTop' | 'autoHeight' | 'dropdownWidth'
>;
/**
 * The select replaces these three props: it displays a rendered node as the value, reports arrays
 * of values, and counts as focused while its list is open.
 */
type InputSelectFrameProps = Omit<InputBaseProps, 'value' | 'onChange' | 'isFocused'>;

export interface InputSelectProps extends InputSelectListProps, InputSelectFrameProps {
  /** Values of the selected options. */
  value?: readonly string[] | null;
  /**
   * Receives option values, not whole options. Choosing one option in a single select gives an
   * array such as ['USD'].
   */
  onChange?: (value: string[]) => void;
}

/**
 * Typed as a full record, so adding an input size without a matching list size is a compile error.
 */
const listSizes: Record<InputSize, SelectSize> = {
  [InputSize.Large]: SelectSize.Large,
  [InputSize.Medium]: SelectSize.Medium,
  [InputSize.Small]: SelectSize.Small,
};

/**
 * Variants that are absent here, such as `Transparent`, fall back to the primary list.
 */
const listVariants: Partial<Record<InputVariant, SelectVariant>> = {
  [InputVariant.Secondary]: SelectVariant.Secondary,
  [InputVariant.SecondaryBordered]: SelectVariant.SecondaryBordered,
  [InputVariant.PrimaryBordered]: SelectVariant.PrimaryBordered,
};

/** Input for selecting values from a list, which opens next to the input or, in narrow windows, as a bottom sheet. */
export function InputSelect({
  'aria-label': label,
  options,
  value,
  onChange,
  multiselect = false,
  renderItem,
  drawerTitle,
  slotTop,
  autoHeight,
  dropdownWidth,
  size = InputSize.Medium,
  variant = InputVariant.Primary,
  status = InputStatus.Default,
  valueAligment = InputValueAligment.Left,
  placeholder,
  slotRight,
  supportingText,
  onFocus,
  onBlur,
  testID,
  ...frame
}: InputSelectProps) {
  const { colors } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  // Attached to a view around the box only, without the supporting text. `collapsable={false}` on
  // that view keeps React Native from flattening it, so that the ref has a native view to refer
  // to.
  const anchor = useRef<View>(null);
  const supportingTextId = useId();
  // Treats null and undefined as an empty selection, so the code below can rely on an array.
  const selectedValues = value ?? [];
  const isDisabled = status === InputStatus.Disabled;

  useSelect({
    isOpen,
    viewRef: anchor,
    options,
    value: selectedValues,
    size: listSizes[size],
    variant: listVariants[variant] ?? SelectVariant.Primary,
    multiselect,
    onChange: (next) => onChange?.(next),
    onClose: () => {
      setIsOpen(false);
      onBlur?.();
    },
    renderItem,
    drawerTitle,
    slotTop,
    autoHeight,
    dropdownWidth,
  });
  // `onFocus` and `onBlur` are taken out of `frame` and so don't reach `InputBase`. They follow
  // the opening and closing of the list, not the focus of a native text field.
  const open = () => {
    setIsOpen(true);
    onFocus?.();
  };

  // Filtering the options, not mapping the values, gives the list order: ['USD', 'EUR'] becomes
  // "Euro, Dollar" if the euro is listed first. Values without a matching option are left out, for
  // example while the options are still loading.
  const selectedOptions = options
    .flatMap((option): readonly SelectOption[] => (isSection(option) ? option.value : [option]))
    .filter((option) => selectedValues.includes(option.value));
  const selectedText = selectedOptions.map((option) => option.label).join(', ');
  const renderSelection = (): ReactNode => {
    // A custom renderer comes first, even for multiple selection. It is also called with an empty
    // array when nothing is selected.
    if (renderItem) return renderItem(selectedOptions, SelectItemType.SelectedOption);
    // Shows as many labels as fit, so it needs the options themselves and not the joined text.
    if (multiselect)
      return <MultiSelectSelectedOption selectedItems={selectedOptions} size={listSizes[size]} status={status} />;
    // If nothing is selected, the placeholder appears in the secondary variant. The disabled
    // variant takes precedence over both others.
    return (
      <Text
        size={inputTextSizes[size]}
        variant={
          isDisabled ? TextVariant.Disabled : selectedOptions.length > 0 ? TextVariant.Primary : TextVariant.Secondary
        }
        align={textAlignments[valueAligment]}
        numberOfLines={1}
      >
        {selectedText || placeholder}
      </Text>
    );
  };

  // The key handler is separate from `onPress`, which `disabled` controls, so it has to be left
  // out explicitly for a disabled field. The description id is passed only if there is a
  // supporting text for it to refer to.
  return (
    <Pressable
      {...getFieldAriaProps(status, supportingText && supportingTextId)}
      {...(!isDisabled && getKeyPressProps(' ', open))}
      // The open list receives focus, so the field doesn't need `aria-controls`.
      // oxlint-disable-next-line jsx-a11y/role-has-required-aria-props
      role="combobox"
      aria-label={label}
      aria-expanded={isOpen}
      // On phones, screen readers read the accessible name instead of the content, so the selected text has to be
      // passed as a value. Browsers ignore this property, and screen readers read the content there.
      accessibilityValue={{ text: selectedText }}
      disabled={isDisabled}
      onPress={open}
      testID={testID}
    >
      <View ref={anchor} collapsable={false}>
        <InputBase
          {...frame}
          aria-label={label}
          size={size}
          variant={variant}
          status={status}
          valueAligment={valueAligment}
          isFocused={isOpen}
          value={<View style={styles.value}>{renderSelection()}</View>}
          slotRight={
            <SlotRight>
              {slotRight}
              <Icon
                name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
                size={20}
                color={colors.iconDarkInversed}
              />
            </SlotRight>
          }
        />
      </View>
      {!!supportingText && (
        <SupportingText id={supportingTextId} status={status}>
          {supportingText}
        </SupportingText>
      )}
    </Pressable>
  );
}

/**
 * The component can use this constant although it is declared further down, because rendering
 * starts only after the module has been evaluated.
 */
const textAlignments: Record<InputValueAligment, TextAlign> = {
  [InputValueAligment.Left]: TextAlign.Left,
  [InputValueAligment.Right]: TextAlign.Right,
  [InputValueAligment.Center]: TextAlign.Center,
};

/**
 * `minWidth: 0` allows the value to become narrower than its content, so that a long text can be
 * truncated.
 */
const styles = StyleSheet.create({
  value: { flex: 1, minWidth: 0 },
});
