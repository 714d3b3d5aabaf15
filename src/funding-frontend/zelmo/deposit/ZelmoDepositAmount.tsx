import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Checkbox,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextVariant,
} from '~/design-system/funding';
import { Bone, LoadFailed } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { AmountField } from '../../flow/AmountField';
import { BoldText } from '../../core/ui/InlineLink';
import { message } from '../../translations';
import { BackButton } from '../../ui-kit/BackButton';
import { type ZelmoAccount, type ZelmoPaymentProvider } from '../accounts/zelmoAccount';
import { NonFieldErrors } from '../confirmation/NonFieldErrors';
import { clearError, type SetFieldErrors, type ZelmoFieldErrors } from '../fieldErrors';
import { usePhoneBackButton } from '../usePhoneBackButton';
import { CardPaymentNotes } from './CardPaymentNotes';
import { PaymentMethodInformation } from './PaymentMethodInformation';
import { isWithinPaymentLimits, type PaymentLimits } from './paymentLimits';
import { RegulationsLink } from './PublicSiteLink';

type Props = {
  account: ZelmoAccount;
  method: ZelmoPaymentProvider;
  amount?: number;
  setAmount: (amount?: number) => void;
  limits: { data?: PaymentLimits | null; failed: boolean; retry: () => void };
  errors: ZelmoFieldErrors;
  setErrors: SetFieldErrors;
  isBusy: boolean;
  isRefreshing: boolean;
  onSubmit: () => void;
  onBack: () => void;
  /** Shown above the buttons. */
  children?: ReactNode;
};

/** Step for entering the amount and accepting the conditions. */
export function ZelmoDepositAmount({ account, method, amount, setAmount, limits, errors, setErrors, ...step }: Props) {
  const { lang } = useLocale();
  const [hasAgreed, setHasAgreed] = useState(false);
  const { currency } = account;
  const goBack = () => {
    if (step.isBusy) return;
    clearError(setErrors, 'provider');
    step.onBack();
  };
  usePhoneBackButton(goBack);
  return (
    <View style={styles.step}>
      <NonFieldErrors errors={errors} setErrors={setErrors} fields={['amount']} />
      <AmountField
        label={lang(commonMessages.depositAmount)}
        currency={currency}
        value={amount}
        onChange={(typed) => {
          setAmount(typed);
          clearError(setErrors, 'amount');
        }}
        validators={[() => errors?.amount]}
        disabled={step.isBusy}
        testID="zelmoDepositAmount"
      />
      <PaymentMethodInformation account={account} method={method} />
      {limits.failed ? (
        <LoadFailed onRetry={limits.retry} />
      ) : (
        <DepositLimitsLine limits={limits.data} currency={currency} />
      )}
      {method === 'safecharge' && (
        <CardPaymentNotes account={account} amount={amount} onAmountChange={setAmount} disabled={step.isBusy} />
      )}
      {method === 'bluemedia' && currency === 'CZK' && (
        <InlineNotification
          status={InlineNotificationStatus.Informational}
          type={InlineNotificationType.Multiline}
          body={lang(message('zelmo.deposit.czechNotice'))}
        />
      )}
      <View style={styles.consent}>
        <Checkbox
          aria-label={lang(message('zelmo.deposit.consentName'))}
          value={hasAgreed}
          onChange={() => setHasAgreed(!hasAgreed)}
        />
        <Text size={TextSize.size12} variant={TextVariant.Secondary} style={styles.consentText}>
          {lang(message('zelmo.deposit.consent'), { regulations: <RegulationsLink /> })}
        </Text>
      </View>
      {step.children}
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(message('zelmo.deposit.submit')).toUpperCase()}
        loading={step.isBusy || step.isRefreshing}
        disabled={!isWithinPaymentLimits(amount, limits.data ?? undefined) || !hasAgreed}
        onPress={step.onSubmit}
      />
      <BackButton disabled={step.isBusy} onPress={goBack} />
    </View>
  );
}

function DepositLimitsLine({ limits, currency }: { limits?: PaymentLimits | null; currency: string }) {
  const { lang } = useLocale();
  if (!limits) return <Bone width={200} />;
  const strong = (limit?: number | null) => <BoldText size={TextSize.size12}>{`${limit ?? ''} ${currency}`}</BoldText>;
  const minimum = strong(limits.minimum_amount);
  return (
    <Text size={TextSize.size12}>
      {limits.maximum_amount
        ? lang(message('zelmo.deposit.limits'), { minimum, maximum: strong(limits.maximum_amount) })
        : lang(message('zelmo.deposit.minimum'), { minimum })}
    </Text>
  );
}

const styles = StyleSheet.create({
  step: { gap: 2 * GridBasis, padding: 2 * GridBasis },
  consent: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  consentText: { flex: 1 },
});
