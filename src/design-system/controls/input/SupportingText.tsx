/*
 * Shows the text below a field in a colour that depends on the status, and passes the same text to
 * a live region for screen readers. The field uses `getFieldAriaProps` with the id given to the
 * text, which links the two on the web.
 */
import { Platform, StyleSheet, Text, type AccessibilityProps } from 'react-native';
import { LiveRegion } from '~/platform/LiveRegion';
import { useTheme } from '../../foundations/theme/useTheme';
import { InputStatus } from './enumerations';
import { getSupportingTextColor } from './inputAppearance';

/**
 * `children` has to be a plain string because it also serves as the live region's message.
 */
type SupportingTextProps = { id: string; status: InputStatus; children: string };

/** Hint or error message below a field. */
export function SupportingText({ id, status, children }: SupportingTextProps) {
  const color = getSupportingTextColor(useTheme(), status);
  const isInvalid = status === InputStatus.Invalid;
  // Only an invalid status marks the message as a form error and lifts the initial silence.
  return (
    <LiveRegion message={children} isFormError={isInvalid} isInitiallySilent={!isInvalid}>
      <Text id={id} aria-disabled={status === InputStatus.Disabled} style={[styles.text, { color }]}>
        {children}
      </Text>
    </LiveRegion>
  );
}

/** Returns a field's ARIA properties. React Native has no types for the web-only ones. */
export const getFieldAriaProps = (status: InputStatus, textId: string | undefined): AccessibilityProps => ({
  'aria-disabled': status === InputStatus.Disabled,
  ...(Platform.OS === 'web' && { 'aria-invalid': status === InputStatus.Invalid, 'aria-describedby': textId }),
});

const styles = StyleSheet.create({ text: { marginTop: 4, fontFamily: 'System', fontSize: 11, lineHeight: 15 } });
