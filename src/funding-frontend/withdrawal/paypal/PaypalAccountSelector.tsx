/*
 * Shows the PayPal accounts in a dropdown and reports the one the user picks. Accounts are turned
 * into string values for CustomRowSelect, and the callbacks turn such a value back into an account
 * by looking it up in the list. The same currency check decides whether an option is disabled, how
 * its row looks and whether a selection is passed on. The parent owns both the list and the
 * selection.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { getWebStyles } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { commonTextStyles } from '../../payment-methods/accounts/commonTextStyles';
import { CustomRowSelect } from '../../payment-methods/methods/CustomRowSelect';
import { message } from '../../translations';
import { type PaypalAccount } from '../methods/WithdrawalDraft';

type Props = {
  /** Undefined while the accounts are loading. */
  accounts?: readonly PaypalAccount[];
  selected?: PaypalAccount;
  onSelect: (account: PaypalAccount) => void;
  /** Currency of the trading account. Saved PayPal accounts in other currencies can't be selected. */
  validCurrency: string;
};

export function PaypalAccountSelector({ accounts, selected, onSelect, validCurrency }: Props) {
  const { lang } = useLocale();
  const title = lang(message('paypal.selectAccount'));
  // Ids are numbers but the select works with strings, so both sides are compared as text. Returns
  // undefined while the accounts are loading or if no account has this value.
  const find = (value: string | undefined) => accounts?.find(({ id }) => String(id) === value);
  // The entry with id 0 has no currency and must stay selectable, so it is exempt. With
  // validCurrency 'USD', { id: 7, currency: 'EUR' } is disabled, while { id: 0 } isn't.
  const isDisabled = ({ id, currency }: PaypalAccount) => id !== 0 && currency !== validCurrency;
  return (
    <CustomRowSelect
      title={title}
      placeholder={lang(commonMessages.selectAccount)}
      options={(accounts ?? []).map((account) => ({
        label: account.email ? `${account.email} ${account.currency}` : lang(message('paypal.useDifferentAccount')),
        value: String(account.id),
        disabled: isDisabled(account),
      }))}
      selectedValue={selected && String(selected.id)}
      onSelect={(value) => {
        const account = find(value);
        // Checks the currency again, so that onSelect never receives an account that can't be
        // selected, even if the select reports a disabled value.
        if (account && !isDisabled(account)) onSelect(account);
      }}
      renderRow={(value, isInField) => {
        // The row comes from the list and not from selected, so an address typed for the entry
        // with id 0 doesn't appear here.
        const account = find(value);
        return account && <PaypalSelectorRow {...account} header={isInField} disabled={isDisabled(account)} />;
      }}
      titleComponent={
        <Text {...commonTextStyles.label} style={styles.title}>
          {title}
        </Text>
      }
      showSpinner={!accounts}
      testIDs={{ field: 'paypalAccountSelector' }}
    />
  );
}

type RowProps = Pick<PaypalAccount, 'email' | 'currency'> & { header: boolean; disabled: boolean };

/**
 * A missing address marks the entry for a different account, which gets the translated label
 * instead. That entry also has no currency, so the text on the right stays empty.
 */
function PaypalSelectorRow({ email, currency, header, disabled }: RowProps) {
  const { lang } = useLocale();
  return (
    <View testID="cardSelectorRow" style={[styles.row, disabled && getWebStyles(unavailableStyle)]}>
      <View style={styles.line}>
        {email === undefined ? (
          <Text size={TextSize.size14} weight={TextWeight.Bold} variant={TextVariant.Secondary} numberOfLines={1}>
            {lang(message('paypal.useDifferentAccount'))}
          </Text>
        ) : (
          <Text
            size={TextSize.size14}
            variant={disabled ? TextVariant.Secondary : TextVariant.Primary}
            numberOfLines={1}
            style={styles.name}
          >
            {email}
          </Text>
        )}
        <Text size={header ? TextSize.size12 : TextSize.size14} variant={TextVariant.Secondary}>
          {currency}
        </Text>
      </View>
      {disabled && (
        <Text size={TextSize.size11} weight={TextWeight.Light} variant={TextVariant.Secondary}>
          {lang(message('paypal.incorrectCurrency'))}
        </Text>
      )}
    </View>
  );
}

/**
 * The cast is needed because ViewStyle doesn't accept this web cursor value.
 */
const unavailableStyle = { cursor: 'not-allowed' } as unknown as ViewStyle;
const styles = StyleSheet.create({
  title: { marginBottom: GridBasis },
  row: { flex: 1, justifyContent: 'center', minHeight: 32, paddingHorizontal: 2 * GridBasis },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: GridBasis },
  name: { flexShrink: 1 },
});
