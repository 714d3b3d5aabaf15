/*
 * Shows a select field for payment methods, or a skeleton while `showSpinner` is set.
 * `ResponsiveSelect` receives a text label and the method as value for each option, and the
 * renderers look up the full option by that value to draw its row. The component keeps no
 * selection of its own: a choice goes out through `onSelect`, and the field changes when the
 * caller passes a new `selectedMethod`.
 */
import { type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, useTheme } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { Bone } from '../../ui-kit/Bone';
import { ResponsiveSelect, SelectHeaderSize } from '../../ui-kit/select/ResponsiveSelect';
import { PaymentMethodSelectorRow, type PaymentMethodSelectorRowProps } from './PaymentMethodSelectorRow';

/**
 * `header` is left out because the component sets it for the field itself. `method` is the lookup
 * key and must be unique: with duplicates, the first option wins.
 */
export type MethodOption = Omit<PaymentMethodSelectorRowProps, 'header'> & { method: string };

type Props = {
  options: readonly MethodOption[];
  selectedMethod?: string;
  /**
   * Receives undefined if the selection is empty or its value matches no option.
   */
  onSelect: (method: string | undefined) => void;
  /** Stands above the field. */
  titleComponent?: ReactNode;
  bottomMessage?: ReactNode;
  showSpinner?: boolean;
  disabled?: boolean;
  zIndex?: number;
};

const { apply, cancel, clear } = commonMessages;
export const selectLabels = { apply, cancel, clear };

/** The choice of a payment method, for money that comes or goes. */
export function MethodSelect({
  options,
  selectedMethod,
  onSelect,
  titleComponent,
  bottomMessage,
  showSpinner = false,
  disabled = false,
  zIndex = 2,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const find = (wanted: string | undefined) => options.find(({ method }) => method === wanted);
  // Undefined if `selectedMethod` isn't among the options. The field then shows the placeholder,
  // and the select gets an empty selection.
  const selected = find(selectedMethod);

  /** All that the header shows of a method, for those who hear it. */
  const describe = ({ label, suffix, isBraintreeAndNuvei, recommended, processingTime, ...row }: MethodOption) =>
    [
      label,
      isBraintreeAndNuvei && suffix,
      recommended && lang(commonMessages.recommended),
      processingTime,
      row.restrictions && lang(commonMessages.restrictions),
      row.additionalInfo,
    ]
      .filter(Boolean)
      .join(' ');

  const header = (isOpen: boolean) => (
    <View style={[styles.header, { borderColor: colors.borderSecondary }]}>
      {selected ? (
        <PaymentMethodSelectorRow {...selected} header />
      ) : (
        <Text size={TextSize.size14} variant={TextVariant.Tertiary} style={styles.placeholder}>
          {lang(commonMessages.paymentMethods.selectMethod)}
        </Text>
      )}
      <Icon
        name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
        color={disabled ? colors.iconDisabled : colors.iconDarkInversed}
      />
    </View>
  );
  // On Android the style is `false`, which React Native ignores, so `zIndex` has no effect there.
  return (
    <View testID="paymentMethodSelector" style={Platform.OS !== 'android' && { zIndex }}>
      {titleComponent}
      {showSpinner ? (
        <PaymentMethodSelectorSkeleton />
      ) : (
        <ResponsiveSelect
          size={SelectHeaderSize.Large}
          labels={selectLabels}
          disabled={disabled}
          options={options.map((row) => ({ label: describe(row), value: row.method }))}
          selectedValues={selected ? [selected.method] : []}
          onSelection={([method]) => onSelect(find(method)?.method)}
          headerRenderer={header}
          optionRenderer={({ option }) => {
            // `option.value` is the method passed in `options`, so this finds the icon, badge and
            // other props that the text label can't carry.
            const row = find(option.value);
            return row && <PaymentMethodSelectorRow {...row} />;
          }}
          drawerTitle={lang(commonMessages.paymentMethods.selectMethod)}
          drawerOptionHeight={64}
          maxSelectItems={5}
        />
      )}
      {bottomMessage}
    </View>
  );
}

/**
 * Stands in for the field while the options load, with the same border as the header.
 */
export function PaymentMethodSelectorSkeleton() {
  const { colors } = useTheme();
  return (
    <View style={[styles.skeleton, { borderColor: colors.borderSecondary }]}>
      <Bone width={100} />
      <Bone width={20} />
    </View>
  );
}

/**
 * Shared by the header and the skeleton so that their borders match. Without `as const`, `'row'`
 * and `'center'` would widen to `string` and no longer fit the style types.
 */
const frame = { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 4 } as const;
const styles = StyleSheet.create({
  header: { ...frame, flex: 1, paddingRight: GridBasis },
  placeholder: { flex: 1, paddingHorizontal: 2 * GridBasis },
  skeleton: { ...frame, height: 50, justifyContent: 'space-between', paddingHorizontal: 2 * GridBasis },
});
