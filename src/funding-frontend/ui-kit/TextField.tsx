import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';

type Props = {
  label: string;
  placeholder?: string;
  value: string;
  onChange?: (value: string) => void;
  onSubmitEditing?: () => void;
  error?: string;
  disabled?: boolean;
  startsFocused?: boolean;
  /** Type of value that the phone may fill in automatically. */
  autoComplete?: 'one-time-code';
  testID?: string;
};

export const TextField = ({ label, error, onChange, startsFocused = false, ...input }: Props) => (
  <View style={styles.field}>
    <Text size={TextSize.size14} weight={TextWeight.Medium} variant={TextVariant.Secondary}>
      {label}
    </Text>
    <Input
      {...input}
      {...{ autoFocus: startsFocused }}
      type={InputType.Text}
      size={InputSize.Medium}
      variant={InputVariant.SecondaryBordered}
      aria-label={label}
      onChange={onChange}
      status={error ? InputStatus.Invalid : InputStatus.Default}
      supportingText={error}
    />
  </View>
);

const styles = StyleSheet.create({ field: { gap: GridBasis } });
