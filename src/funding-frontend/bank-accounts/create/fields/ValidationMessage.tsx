import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import {
  Icon,
  type IconName,
  IconSize,
  type Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { TextArea } from '~/page-kit';
import { LiveRegion } from '~/platform/LiveRegion';
import { type BankIdentifierEntry } from '../bankAccountFormState';

type TextStyle = Omit<ComponentProps<typeof Text>, 'children'>;
const message = (variant: TextVariant): TextStyle => ({ size: TextSize.size12, weight: TextWeight.Medium, variant });

export const textStyles = {
  validationSuccessMessage: message(TextVariant.Success),
  validationAlertMessage: message(TextVariant.Alert),
  validationErrorMessage: message(TextVariant.Error),
};

type Props = { iconName?: IconName; iconColor?: string; textStyle: TextStyle; validationMessage: string };

export function ValidationMessage({ iconName, iconColor, textStyle, validationMessage }: Props) {
  const { colors } = useTheme();
  return (
    <LiveRegion message={validationMessage} style={styles.row}>
      {iconName && <Icon name={iconName} size={IconSize.Small} color={iconColor ?? colors.iconPrimary} />}
      <TextArea textStyle={textStyle} style={[styles.text, !!iconName && styles.apart]}>
        {validationMessage}
      </TextArea>
    </LiveRegion>
  );
}

/** Validation result for the bank identifier, if there is one. */
export function IdentifierValidationMessage({ bankIdentifier }: { bankIdentifier?: BankIdentifierEntry }) {
  if (!bankIdentifier?.validationMessage) return null;
  const styleByStatus = {
    registered: textStyles.validationSuccessMessage,
    unregistered: textStyles.validationAlertMessage,
    invalid: textStyles.validationErrorMessage,
  };
  return (
    <ValidationMessage
      textStyle={styleByStatus[bankIdentifier.status ?? 'invalid']}
      validationMessage={bankIdentifier.validationMessage}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  text: { flex: 1 },
  apart: { marginLeft: 4 },
});
