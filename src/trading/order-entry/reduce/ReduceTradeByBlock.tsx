/*
 * Shows two linked inputs for the size of a reduction, with one error tooltip for the pair.
 * Values, ranges and the selected field come from the form state, and input goes back through the
 * form's handlers, so this code keeps no state of its own. The tooltip's arrow follows the
 * selected field, while its text depends on which value is invalid.
 */
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Input,
  InputStatus,
  InputType,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  Tooltip,
  TooltipArrowPlacement,
  TooltipPlacement,
  TooltipType,
  useLocale,
} from '~/design-system';
import { calculatePrecision } from '../../data/calculations/orderUtilities';
import { getVolumeMessageKeys } from '../../data/formatting/getVolumeMessageKeys';
import { type ReduceTradeFormValues } from './formValuesReducer';
import { type useLocalValidation } from './useLocalValidation';

type Field = ReduceTradeFormValues['lots'];

/**
 * An empty field or 0 isn't marked as invalid, so no error shows before the user has entered an
 * amount. Code that submits the value has to check for these itself.
 */
const hasInvalidValue = ({ value, isValid }: Field) => Boolean(value) && !isValid;

/** Fields for the quantity to close, in lots and as a percentage of the trade. */
export function ReduceTradeByBlock({ form, symbol }: { form: ReturnType<typeof useLocalValidation>; symbol: string }) {
  const { lang } = useLocale();
  const { lots, percent, selectedField } = form.state;
  const { unit, outOfRange } = getVolumeMessageKeys(symbol);
  // With the percentage selected, its own error comes first, then that of the lots. With the lots
  // selected, an invalid percentage gets no message, though its field is still marked.
  const isLotsSelected = selectedField === 'QUANTITY';
  // A valid percentage can result in an invalid number of lots.
  const errorMessage =
    !isLotsSelected && hasInvalidValue(percent)
      ? lang('invalid_percent_range', percent.allowedRange)
      : hasInvalidValue(lots) && lang(outOfRange, lots.allowedRange);
  return (
    <>
      <Text size={TextSize.size15} weight={TextWeight.Bold} style={styles.title}>
        {lang('reduce_trade_by')}
      </Text>
      <Tooltip
        type={TooltipType.Error}
        placement={TooltipPlacement.Top}
        arrowPlacement={isLotsSelected ? TooltipArrowPlacement.Left : TooltipArrowPlacement.Right}
        content={errorMessage}
        active={Boolean(errorMessage)}
      >
        <View style={styles.fields}>
          <ReductionField
            field={lots}
            label={lang(unit)}
            precision={calculatePrecision(lots.allowedRange.min, symbol)}
            onChange={form.onLotsChange}
            onFocus={form.onLotsFocus}
            testID="reduce-lots"
          />
          <ReductionField
            field={percent}
            label="%"
            precision={2}
            onChange={form.onPercentChange}
            onFocus={form.onPercentFocus}
            testID="reduce-percent"
          />
        </View>
      </Tooltip>
    </>
  );
}

type ReductionFieldProps = {
  field: Field;
  label: string;
  /**
   * Fixed at 2 for the percentage, and derived from the smallest allowed quantity for lots.
   */
  precision: number;
  onChange: (value: number | undefined) => void;
  onFocus: () => void;
  testID: string;
};

const ReductionField = ({ field, label, ...input }: ReductionFieldProps) => (
  <View style={styles.field}>
    <Input
      {...input}
      aria-label={label}
      type={InputType.Number}
      value={field.value}
      min={0}
      status={hasInvalidValue(field) ? InputStatus.Invalid : undefined}
    />
    <Text size={TextSize.size12} variant={TextVariant.Secondary} align={TextAlign.Right}>
      {label.toUpperCase()}
    </Text>
  </View>
);

/**
 * flex: 1 with minWidth: 0 gives both fields the same width, even if the content of one is wider.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 2 * GridBasis },
  fields: { flexDirection: 'row', gap: GridBasis },
  field: { flex: 1, minWidth: 0, gap: 0.5 * GridBasis },
});
