/*
 * Renders the controlled address field for a PayPal account that isn't on file, with a notice
 * below it. The form keeps no state: each edit goes to the parent through onChange and comes back
 * as email. It only colours the field, so the parent must check the address itself before the
 * withdrawal goes on.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Input,
  InputSize,
  InputStatus,
  InputType,
  Text,
  TextSize,
  TextWeight,
} from '~/design-system/funding';
import { message } from '../../translations';
import { validateEmailAddress } from '../rules/validateEmailAddress';

type Props = { email: string; onChange: (email: string) => void };

/** E-mail field for a new PayPal account. */
export function NewPaypalAccountForm({ email, onChange }: Props) {
  const { lang } = useLocale();
  const label = lang(message('paypal.emailAddress'));
  // An empty field keeps the default status, although validateEmailAddress('') returns false, so
  // the form doesn't open with an error.
  const isInvalid = email !== '' && !validateEmailAddress(email);
  return (
    <View style={styles.form}>
      <Text size={TextSize.size14} weight={TextWeight.Bold}>
        {label}
      </Text>
      <Input
        type={InputType.Text}
        aria-label={label}
        size={InputSize.Large}
        status={isInvalid ? InputStatus.Invalid : InputStatus.Default}
        {...{ autoFocus: true }}
        value={email}
        onChange={onChange}
        testID="emailInput"
      />
      <InlineNotification
        status={InlineNotificationStatus.Informational}
        type={InlineNotificationType.Multiline}
        body={lang(message('paypal.newAccountInfo'))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: GridBasis } });
