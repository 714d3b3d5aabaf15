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
  /** What is wrong with it. */
  error?: string;
  disabled?: boolean;
  startsFocused?: boolean;
  /** What the phone may fill in. */
  autoComplete?: 'one-time-code';
  testID?: string;
};

/** A field for a text, with its label and with what is wrong. */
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
