/*
 * Puts together the currency select, a note on the password, the password input and the
 * disclaimer, with a hedging warning in front of the disclaimer on request. It keeps no state of
 * its own: the currency and the password go to the parent through callbacks, and the parent's
 * props decide what is shown.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextWeight } from '~/design-system/hub';
import { hubMessages } from '../translations';
import { AccountPassword } from './AccountPassword';
import { AccountPlatform } from './AccountPlatform';
import { AddNewAccountDisclaimer } from './AddNewAccountDisclaimer';
import { CurrencySelect } from './CurrencySelect';
import { HedgingWarning } from './HedgingWarning';
import { PASSWORD_LENGTH } from './passwordRules';

const passwordCriteriaMessage = hubMessages.passwordCriteriaMT5Subaccount;
const passwordPurposeMessage = hubMessages.MT5PasswordInformation;

type Props = {
  currency: string | null;
  /**
   * Passed on unchanged as the options of the select, so the caller decides which currencies can
   * be chosen.
   */
  currencies: readonly string[];
  onCurrencySelect: (currency: string | null) => void;
  /**
   * Accepts null as well as a password, so the parent has to handle both.
   */
  setValidPassword: (password: string | null) => void;
  /** Whether the account is being created. */
  isSpinner: boolean;
  showHedgingWarningBanner: boolean;
};

/** MT5 part of the account form, with the currency and password fields. */
export function MT5AddNewAccountForm({
  currency,
  currencies,
  onCurrencySelect,
  setValidPassword,
  isSpinner,
  showHedgingWarningBanner,
}: Props) {
  const { lang } = useLocale();
  // Passed to the criteria message as its `boldenText` value, so the translation decides where the
  // bold text stands. The fields of `PASSWORD_LENGTH` go in the same way, which ties the limits in
  // the note to the shared rules.
  const boldenText = (
    <Text size={TextSize.size14} weight={TextWeight.Bold}>
      {lang(passwordPurposeMessage)}
    </Text>
  );
  return (
    <>
      <CurrencySelect currency={currency} currencyOptions={currencies} onCurrencySelect={onCurrencySelect} />
      <View style={styles.note}>
        <Text size={TextSize.size14}>{lang(passwordCriteriaMessage, { boldenText, ...PASSWORD_LENGTH })}</Text>
      </View>
      <AccountPassword
        accountType={AccountPlatform.MT5}
        setValidPassword={setValidPassword}
        disabled={isSpinner}
        isLarge
        isMT5SubaccountCreation
      />
      {showHedgingWarningBanner && <HedgingWarning />}
      <AddNewAccountDisclaimer />
    </>
  );
}

const styles = StyleSheet.create({ note: { marginTop: 3 * GridBasis, marginBottom: GridBasis } });
