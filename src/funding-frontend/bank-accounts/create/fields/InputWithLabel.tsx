import { StyleSheet, View } from 'react-native';
import {
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  Spinner,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { LabelWithInfo } from './LabelWithInfo';

export type InputWithLabelProps = {
  testID: string;
  label: string;
  tooltip?: string;
  required?: boolean;
  secondaryLabelStyles?: boolean;
  value?: string | null;
  /** Called with null when the field is cleared. */
  onChange: (text: string | null) => void;
  onBlur?: () => void;
  /** Shown below the field. */
  description?: string;
  showSpinner?: boolean;
  /** Validation status. Determines the border colour. */
  status?: InputStatus;
  variant?: InputVariant;
};

export function InputWithLabel({
  testID,
  label,
  tooltip,
  required,
  secondaryLabelStyles = false,
  value,
  onChange,
  onBlur,
  description,
  showSpinner = false,
  status = InputStatus.Default,
  variant = InputVariant.PrimaryBordered,
}: InputWithLabelProps) {
  return (
    <View style={styles.field}>
      <LabelWithInfo label={label} tooltip={tooltip} required={required} secondaryStyles={secondaryLabelStyles} />
      <Input
        type={InputType.Text}
        size={InputSize.Large}
        aria-label={label}
        testID={testID}
        variant={variant}
        status={status}
        value={value ?? ''}
        onChange={(text) => onChange(text || null)}
        onBlur={onBlur}
        slotRight={
          showSpinner && (
            <View style={styles.spinner}>
              <Spinner />
            </View>
          )
        }
      />
      {!!description && (
        <Text size={TextSize.size10} variant={TextVariant.Secondary} weight={TextWeight.Light} style={styles.below}>
          {description}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  spinner: { width: 24, marginRight: 8 },
  below: { marginTop: 4 },
});
