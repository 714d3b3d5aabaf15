import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/funding';
import { Bone, ResponsiveSelect, SelectHeaderSize } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';

type Option = { value: string; label: string; disabled?: boolean };

type Props = {
  /** Title of the list. */
  title: string;
  /** Shown in the field while nothing is selected. */
  placeholder: string;
  options: readonly Option[];
  selectedValue?: string;
  onSelect: (value: string | undefined) => void;
  /** Renders an option, either in the list or in the field. */
  renderRow: (value: string, isInField: boolean) => ReactNode;
  /** Rendered above the field. */
  titleComponent?: ReactNode;
  bottomMessage?: ReactNode;
  showSpinner?: boolean;
  disabled?: boolean;
  zIndex?: number;
  testIDs?: { select?: string; field?: string };
};

const { apply, cancel, clear } = commonMessages;
export const selectLabels = { apply, cancel, clear };

/** Dropdown whose options fill a whole row, such as payment methods, cards and PayPal accounts. */
export function CustomRowSelect({
  title,
  placeholder,
  options,
  selectedValue,
  onSelect,
  renderRow,
  titleComponent,
  bottomMessage,
  showSpinner = false,
  disabled = false,
  zIndex = 2,
  testIDs = {},
}: Props) {
  const { colors } = useTheme();
  const hasSelectedOption = options.some(({ value }) => value === selectedValue);
  const field = (isOpen: boolean) => (
    <View testID={testIDs.field} style={[styles.field, { borderColor: colors.borderSecondary }]}>
      {hasSelectedOption && selectedValue !== undefined ? (
        renderRow(selectedValue, true)
      ) : (
        <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.placeholder}>
          {placeholder}
        </Text>
      )}
      <Icon
        name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
        color={disabled ? colors.iconDisabled : colors.iconDarkInversed}
      />
    </View>
  );
  return (
    <View testID={testIDs.select} style={Platform.OS !== 'android' && { zIndex }}>
      {titleComponent}
      {showSpinner ? (
        <PaymentMethodSelectorSkeleton />
      ) : (
        <ResponsiveSelect
          size={SelectHeaderSize.Large}
          labels={selectLabels}
          disabled={disabled}
          options={options}
          selectedValues={hasSelectedOption && selectedValue !== undefined ? [selectedValue] : []}
          onSelection={([value]) => onSelect(value)}
          headerRenderer={field}
          optionRenderer={({ option }) => <View style={styles.option}>{renderRow(option.value, false)}</View>}
          drawerTitle={title}
          drawerOptionHeight={64}
          maxSelectItems={5}
        />
      )}
      {bottomMessage}
    </View>
  );
}

export function PaymentMethodSelectorSkeleton() {
  const { colors } = useTheme();
  return (
    <View testID="loaderSkeleton" style={[styles.skeleton, { borderColor: colors.borderSecondary }]}>
      <Bone width={100} />
      <Bone width={20} />
    </View>
  );
}

const frame = { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 4 } as const;
const styles = StyleSheet.create({
  // Grows if a fee needs a third line.
  field: { ...frame, flexGrow: 1, paddingVertical: GridBasis / 2, paddingRight: GridBasis },
  option: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  placeholder: { flex: 1, paddingHorizontal: 2 * GridBasis },
  skeleton: { ...frame, height: 50, justifyContent: 'space-between', paddingHorizontal: 2 * GridBasis },
});
