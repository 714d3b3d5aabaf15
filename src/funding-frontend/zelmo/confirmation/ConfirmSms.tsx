import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  ToastAlignment,
  ToastPlacement,
  ToastSeverity,
  useToasts,
} from '~/design-system/funding';
import { now } from '~/platform/clock';
import { commonMessages } from '../../core/locales/commonMessages';
import { OutcomeUnknownWarning } from '../../flow/OutcomeUnknownWarning';
import { SummaryRows } from '../../flow/Summary';
import { type FundingMessage, message } from '../../translations';
import { TextField } from '../../ui-kit/TextField';
import { usePhoneBackButton } from '../usePhoneBackButton';
import { filterLettersAndDigits } from './filters';
import { NonFieldErrors } from './NonFieldErrors';
import { type SmsConfirmedOperation } from './useSmsConfirmedOperation';

type Props = {
  operation: SmsConfirmedOperation;
  /** Name of the operation to confirm. `rows` contains its accounts and amount. */
  title: FundingMessage;
  rows: ComponentProps<typeof SummaryRows>['rows'];
  onCancel: () => void;
};

/**
 * Step for entering the SMS code. Shows the details of the operation, so that the user can compare them with the SMS.
 * The back end stores only one operation per type, so the code may belong to an operation that was started on another
 * page.
 */
export function ConfirmSms({ operation, title, rows, onCancel }: Props) {
  const { lang } = useLocale();
  const showResentToast = useCodeResentToast();
  const [code, setCode] = useState('');
  const { busy, errors, setErrors } = operation;
  const isUnknown = operation.step === 'unknown';
  const isDisabled = busy || isUnknown;
  const confirm = () => {
    if (code) void operation.commit(code);
  };
  usePhoneBackButton(() => {
    if (!busy) onCancel();
  });
  const sendAgain = lang(message('zelmo.sms.sendAgain'));
  return (
    <View style={styles.step}>
      <View>
        <Text role="heading" aria-level={2} weight={TextWeight.Medium}>
          {lang(title)}
        </Text>
        <SummaryRows rows={rows} />
      </View>
      <Text size={TextSize.size14}>{lang(message('zelmo.sms.compare'), { sendAgain })}</Text>
      <TextField
        label={lang(message('zelmo.sms.code'))}
        placeholder={lang(message('zelmo.sms.code'))}
        startsFocused
        autoComplete="one-time-code"
        value={code}
        onChange={(typed) => {
          setCode(filterLettersAndDigits(typed));
          setErrors(null);
        }}
        onSubmitEditing={confirm}
        error={errors?.commit_sms}
        disabled={isDisabled}
        testID="smsCode"
      />
      <Pressable
        role="button"
        aria-disabled={isDisabled}
        disabled={isDisabled}
        hitSlop={14}
        onPress={async () => {
          const isSent = await operation.sendAgain();
          if (isSent !== undefined) showResentToast(isSent);
        }}
        style={styles.again}
      >
        <Text
          size={TextSize.size12}
          variant={isDisabled ? TextVariant.Disabled : TextVariant.Error}
          style={styles.link}
        >
          {sendAgain}
        </Text>
      </Pressable>
      <NonFieldErrors errors={errors} setErrors={setErrors} fields={['commit_sms']} />
      {isUnknown && <OutcomeUnknownWarning />}
      <View style={styles.buttons}>
        <Button
          type={ButtonType.Secondary}
          size={ButtonSize.Medium}
          fit
          title={lang(commonMessages.cancel).toUpperCase()}
          loading={busy}
          onPress={onCancel}
        />
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Medium}
          fit
          title={lang(message('zelmo.deposit.confirmAndContinue')).toUpperCase()}
          loading={busy}
          disabled={isUnknown || !code}
          onPress={confirm}
        />
      </View>
    </View>
  );
}

/** Each toast has its own ID, so that it doesn't replace the previous one. */
function useCodeResentToast() {
  const { lang } = useLocale();
  const toasts = useToasts();
  return (isSent: boolean) =>
    toasts.show({
      id: `CONFIRM_SMS_${now()}_NOTIFICATION_TOAST`,
      message: lang(message(isSent ? 'zelmo.sms.resent' : 'zelmo.sms.notResent')),
      severity: isSent ? ToastSeverity.Success : ToastSeverity.Error,
      placement: ToastPlacement.Bottom,
      alignment: ToastAlignment.Right,
    });
}

const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  again: { alignSelf: 'flex-start' },
  link: { textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: GridBasis },
});
