/*
 * Draws a bank account as a row, with name, number and currency on one line and its verification
 * status or a notice of unavailability below. `BankAccountSelector` uses the row both in the open
 * list and in the closed header, and takes the texts for its option labels from the same status
 * table. The row doesn't handle presses, which is left to the surrounding select.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextTransform, TextVariant, TextWeight } from '~/design-system/funding';
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { BankAccountPageMessages } from '../../bank-accounts/records/bankAccountMessages';
import { getBankNameAndAccountNumber } from '../../bank-accounts/records/bankAccountRules';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';

type Props = {
  bankAccount: BankAccount;
  disabled?: boolean;
  /** Whether the account is shown in the select's header. */
  header?: boolean;
};

/** Bank account row with its verification status. */
export function BankAccountOption({ bankAccount, disabled = false, header = false }: Props) {
  const { lang } = useLocale();
  const { bankName, accountNumber } = getBankNameAndAccountNumber(bankAccount);
  // In the header the row keeps its normal colours and shows the status, even if `disabled` is
  // set.
  const isUnavailable = disabled && !header;
  const variant = isUnavailable ? TextVariant.Secondary : TextVariant.Primary;
  return (
    <View testID="bankAccountSelectorItem" style={[styles.option, header && styles.header]}>
      <View style={styles.line}>
        <Text size={TextSize.size14} numberOfLines={1} variant={variant} style={styles.name}>
          {bankName}
        </Text>
        <Text size={TextSize.size12} weight={TextWeight.Medium} variant={variant}>
          {accountNumber}
        </Text>
        <Text size={TextSize.size12} weight={TextWeight.Light} variant={variant}>
          {bankAccount.currency}
        </Text>
      </View>
      {isUnavailable ? (
        <Text size={TextSize.size10} variant={TextVariant.Secondary}>
          {lang(commonMessages.notAvailableForTheAccount)}
        </Text>
      ) : (
        <BankAccountStatusDescription status={bankAccount.status} />
      )}
    </View>
  );
}

const { bankAccountPageVerified, bankAccountPageEverified, bankAccountPageNotVerified } = BankAccountPageMessages;

/**
 * Keyed by the account's status. The record is partial, so a lookup can give undefined and callers
 * have to handle a status without a text.
 */
export const statusDescriptions: Partial<Record<string, { text: FundingMessage; variant: TextVariant }>> = {
  confirmed: { text: bankAccountPageVerified, variant: TextVariant.Success },
  e_verified: { text: bankAccountPageEverified, variant: TextVariant.Success },
  unconfirmed: { text: bankAccountPageNotVerified, variant: TextVariant.Alert },
};

export function BankAccountStatusDescription({ status }: Pick<BankAccount, 'status'>) {
  const { lang } = useLocale();
  // For a status that isn't in the table this is undefined, and the component renders nothing
  // instead of an empty line.
  const description = statusDescriptions[status];
  return (
    description && (
      <Text
        size={TextSize.size10}
        weight={TextWeight.Medium}
        variant={description.variant}
        transform={TextTransform.Uppercase}
      >
        {lang(description.text)}
      </Text>
    )
  );
}

/**
 * `header` comes after `option` in the style array, so its zero vertical padding wins while the
 * horizontal padding stays. Its `flex` fills the field and leaves the chevron at the right edge.
 */
const styles = StyleSheet.create({
  option: { paddingHorizontal: 2 * GridBasis, paddingVertical: GridBasis },
  header: { flex: 1, paddingVertical: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  name: { flex: 1 },
});
