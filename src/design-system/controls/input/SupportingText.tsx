import { Platform, StyleSheet, Text, type AccessibilityProps, type TextProps } from 'react-native';
import { useTheme } from '../../foundations/theme/useTheme';
import { InputStatus } from './enumerations';
import { supportingTextColor } from './inputLook';

/** The line under a field that explains it or tells what is wrong. */
export function SupportingText({ status, ...rest }: Pick<TextProps, 'id' | 'children'> & { status: InputStatus }) {
  const color = supportingTextColor(useTheme(), status);
  return (
    <Text
      {...rest}
      aria-live="polite"
      aria-disabled={status === InputStatus.Disabled}
      style={[styles.text, { color }]}
    />
  );
}

/** Tells screen readers of a field's state. React Native has no types for what only its web build passes on. */
export const describeField = (status: InputStatus, textId: string | undefined): AccessibilityProps => ({
  'aria-disabled': status === InputStatus.Disabled,
  ...(Platform.OS === 'web' && { 'aria-invalid': status === InputStatus.Invalid, 'aria-describedby': textId }),
});

const styles = StyleSheet.create({ text: { marginTop: 4, fontFamily: 'System', fontSize: 11, lineHeight: 15 } });
