/*
 * Shows the details of one bank account and, if it isn't confirmed, loads it individually to find
 * out whether it has a statement. The loaded account isn't stored here: it goes up through
 * `updateBankAccount` and returns as props with `hasDetails` set. Local state records only that a
 * reload is running or that the last load failed. The upload area starts further loads through
 * `refreshDetails`, and they share their response handling with the first one.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Text, TextSize, TextTransform, TextVariant, TextWeight, useTheme } from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage, message } from '../../translations';
import { type BankAccount } from '../records/bankAccount';
import { BankAccountListEntryMessages } from '../records/bankAccountMessages';
import { getMaskedBankAccountNumber, isConfirmed } from '../records/bankAccountRules';
import { useBankAccounts } from '../records/useBankAccounts';
import { isEmptyBankData } from '../records/validators';
import { UploadBankDocumentDetails } from './UploadBankDocumentDetails';

type Props = { bankAccount: BankAccount; hasDetails: boolean; updateBankAccount: (account: BankAccount) => void };

/** Display names for the types of bank identifiers. */
const identifiers: Partial<Record<string, string>> = { swift: 'SWIFT', aba: 'ABA', sentinel: 'Sentinel' };
const sortCode = message('BankDepositInstructions.transferInformation.labels.sortCode');

const accountTypes: Partial<Record<string, FundingMessage>> = {
  checking: message('deposit.summary.bank.account.type.checking'),
  savings: message('deposit.summary.bank.account.type.savings'),
};

/** Bank account details, with instructions if the account isn't confirmed. */
export function BankAccountListEntryDetails({ bankAccount, hasDetails, updateBankAccount }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { getBankAccount } = useBankAccounts();
  const { account_id: id, status, bank, party } = bankAccount;

  // Undefined covers the first load as well as a finished one, because `hasDetails` tells those
  // two apart. A reload needs its own value, `again`, since `hasDetails` may still be true from
  // the previous response.
  const [loadState, setLoadState] = useState<'again' | 'failed'>();
  // Updates the page even if the user has collapsed the account before the response arrives, for example during a long
  // upload.
  const applyResponse = (response?: BankAccount) => {
    if (response) updateBankAccount(response);
    setLoadState(response ? undefined : 'failed');
  };
  // A rejected request and one that resolves without an account both end as `failed` and leave the
  // account's data as it was. A failed request therefore doesn't reject this promise, and callers
  // can discard it.
  const loadDetails = () => getBankAccount(id).then(applyResponse, () => applyResponse());
  const refresh = () => {
    // Set before the request starts, so a retry replaces the error with the spinner at once.
    setLoadState('again');
    void loadDetails();
  };
  const begin = useEffectEvent(() => {
    // Confirmed accounts need no request, and neither do accounts loaded earlier, so opening an
    // entry again doesn't repeat it. After a failed load `hasDetails` is still false, so the next
    // mount tries again.
    if (!isConfirmed(status) && !hasDetails) void loadDetails();
  });
  useEffect(() => begin(), []);
  // Undefined if the type is missing or has no translation. A missing type hides its line below,
  // while an unknown one is shown as received.
  const accountType = accountTypes[bankAccount.bank_account_type ?? ''];
  // An unknown type gives undefined, which the `filter` below drops: `swift` with `TESTDEFF` reads
  // `SWIFT: TESTDEFF`, and an unknown type reads just `TESTDEFF`.
  const identifier = bank?.identifier_type === 'sort_code' ? lang(sortCode) : identifiers[bank?.identifier_type ?? ''];

  // Accounts from the list lack their statements, so `hasDocuments` means something only together
  // with `hasDetails`. After a failed first load, `isLoading` and `hasFailed` are both true, and
  // the upload area has to give the failure priority.
  return (
    <View testID="bankAccountDetails" style={[styles.details, { backgroundColor: colors.backgroundPrimary }]}>
      <UploadBankDocumentDetails
        accountId={id}
        status={status}
        hasDocuments={hasDetails && !!bankAccount.account_statements?.length}
        isLoading={!hasDetails || loadState === 'again'}
        hasFailed={loadState === 'failed'}
        refreshDetails={refresh}
      />
      <Row label={lang(commonMessages.name)}>
        <DetailValue>{party?.full_name}</DetailValue>
      </Row>
      <Row label={lang(commonMessages.accountNumber)}>
        <DetailValue testID="accountNumber">{getMaskedBankAccountNumber(bankAccount)}</DetailValue>
      </Row>
      <Row label={lang(commonMessages.bankInformation)}>
        <View testID="bankDetails" style={styles.groups}>
          <View>
            <DetailValue>{bank?.name}</DetailValue>
            {[bank?.address?.address1, bank?.address?.city].map(
              (line, index) => !isEmptyBankData(line) && <DetailValue key={index}>{line}</DetailValue>,
            )}
          </View>
          <View>
            {bank && (
              <DetailValue testID="bankAccountIdentifier">
                {[identifier, bank.identifier].filter(Boolean).join(': ')}
              </DetailValue>
            )}
            {!!bankAccount.branch_code && (
              <DetailValue testID="branchCode">
                {`${lang(BankAccountListEntryMessages.branchCode)} ${bankAccount.branch_code}`}
              </DetailValue>
            )}
          </View>
          {!!bankAccount.bank_account_type && (
            <DetailValue testID="bankAccountType" transform={TextTransform.Capitalize}>
              {`${lang(BankAccountListEntryMessages.bankAccountType)} ${accountType ? lang(accountType) : bankAccount.bank_account_type}`}
            </DetailValue>
          )}
        </View>
      </Row>
    </View>
  );
}

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text size={TextSize.size12} weight={TextWeight.Bold} variant={TextVariant.Secondary} style={styles.cell}>
      {label}
    </Text>
    <View style={styles.cell}>{children}</View>
  </View>
);

/**
 * Renders nothing for a missing or empty value, so callers can pass optional fields directly. The
 * `!!` turns an empty string into false, because React Native doesn't accept bare strings inside a
 * `View`.
 */
const DetailValue = ({ children, ...text }: { children?: string; testID?: string; transform?: TextTransform }) =>
  !!children && (
    <Text size={TextSize.size12} {...text}>
      {children}
    </Text>
  );

const styles = StyleSheet.create({
  details: { paddingHorizontal: 20, paddingBottom: 20, borderBottomLeftRadius: 4, borderBottomRightRadius: 4 },
  row: { flexDirection: 'row', minHeight: 20, marginVertical: 5 },
  cell: { flex: 1 },
  groups: { gap: 10 },
});
