/*
 * Renders the bank, branch code, account number and currency parts of the form that creates a bank
 * account. Form values come in as props and changes leave through `dispatch` or a callback, so
 * these sections keep no copy of what the user enters. The country's rules decide whether a branch
 * code is asked for and, together with the bank identifier type, how the account number is
 * checked. Bank details appear either as read-only rows or as inputs whose edits each send a
 * complete bank object.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  type CurrencyCode,
  IconName,
  Input,
  InputSize,
  InputStatus,
  InputType,
  InputVariant,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { commonMessages } from '../../../core/locales/commonMessages';
import { BankAccountPageMessages } from '../../records/bankAccountMessages';
import { type Bank, type BankAddress } from '../../records/bankAccount';
import { isEmptyBankData } from '../../records/validators';
import {
  type AccountIdentifierPrefixConfig,
  type BranchCodePrefixConfig,
  getAccountIdentifier,
  getBranchCode,
  supportedCreateBankAccountCurrencies,
} from '../countryRules';
import { createBankAccountMessages } from '../createBankAccountMessages';
import { AccountAction, type BankAccountFormDispatch, type BankAccountFormState } from '../bankAccountFormState';
import { FieldLabel } from './FieldLabel';
import { FieldRow } from './FieldRow';
import { InputWithLabel } from './InputWithLabel';
import { LabelWithInfo } from './LabelWithInfo';
import { ValidatedInput } from './ValidatedInput';
import { textStyles, ValidationMessage } from './ValidationMessage';

/**
 * The divider's colour depends on the theme, so it is added inline to the static `line` style.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={styles.section}>
      <Text size={TextSize.size12} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
        {title}
      </Text>
      <View style={[styles.line, { backgroundColor: colors.borderDark }]} />
      {children}
    </View>
  );
}

/** Details of a bank from the registry. */
export function RegisteredBankAddress({ bank }: { bank?: Bank }) {
  const { lang } = useLocale();
  // Falls back to an empty object because destructuring a missing address would throw. The name
  // row is shown even without a bank, with a blank value, while the address and city rows
  // disappear when `isEmptyBankData` reports them empty. The `!` assertions below depend on that
  // check.
  const { address1, city } = bank?.address ?? {};
  return (
    <View testID="registeredBankAddress">
      <Section title={lang(createBankAccountMessages.bankAccountDetails)}>
        <RowDetail label={lang(createBankAccountMessages.bankName)} value={bank?.name ?? ''} />
        {!isEmptyBankData(address1) && (
          <RowDetail label={lang(createBankAccountMessages.bankAddress)} value={address1!} />
        )}
        {!isEmptyBankData(city) && <RowDetail label={lang(createBankAccountMessages.city)} value={city!} />}
      </Section>
    </View>
  );
}

/**
 * Label and value share the width 1:2 after the gap of 8, so a row 308 wide gives the label 100
 * and the value 200. This keeps the values of successive rows aligned.
 */
export const RowDetail = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.detail}>
    <Text size={TextSize.size12} weight={TextWeight.Medium} style={styles.detailLabel}>
      {label}
    </Text>
    <Text size={TextSize.size12} style={styles.detailValue}>
      {value}
    </Text>
  </View>
);

/** Fields for the details of a bank that isn't in the registry. */
export function CustomBankAddress({ bank, dispatch }: { bank?: Bank; dispatch: BankAccountFormDispatch }) {
  const { lang } = useLocale();
  // Sends the whole bank rather than the changed field. Each edit is built on the `bank` prop, so
  // the parent has to pass the updated bank back down, or the next edit would send old values for
  // the other fields.
  const submit = (changed: Bank) => dispatch({ type: AccountAction.SUBMIT_BANK, payload: changed });
  const setAddress = (field: keyof BankAddress, text: string | null) => {
    // Works on a copy, since `delete` would otherwise change the address object held by the form
    // state. Spreading a missing address gives an empty object.
    const others = { ...bank?.address };
    delete others[field];
    // A blank field is left out of the address instead of being stored as an empty string. With `{
    // address1: '1 Main St', city: 'Lyon' }`, clearing the city submits `{ address1: '1 Main St'
    // }`. Trimming only serves the check: 'New ' is stored with its space, so the user can go on
    // to type 'New York'.
    submit({ ...bank, address: text?.trim() ? { ...others, [field]: text } : others });
  };
  const inputStyle = { secondaryLabelStyles: true, variant: InputVariant.SecondaryBordered };
  // Called as a plain function, not used as a component. A component defined here would be a new
  // type on each render, so React would remount the input and the user would lose focus while
  // typing.
  const addressField = (testID: string, label: string, field: keyof BankAddress) => (
    <InputWithLabel
      {...inputStyle}
      testID={testID}
      label={label}
      value={bank?.address?.[field]}
      onChange={(text) => setAddress(field, text)}
    />
  );
  return (
    <Section title={lang(createBankAccountMessages.addBankAccountDetails)}>
      <View style={styles.fields}>
        <InputWithLabel
          {...inputStyle}
          required
          testID="bankName"
          label={lang(createBankAccountMessages.bankName)}
          value={bank?.name}
          onChange={(name) => submit({ ...bank, name: name ?? undefined })}
        />
        {addressField('bankAddress1', lang(createBankAccountMessages.bankAddress), 'address1')}
        {addressField('bankAddressCity', lang(createBankAccountMessages.city), 'city')}
        <View style={styles.halves}>
          <View style={styles.half}>
            {addressField('bankAddressRegion', lang(createBankAccountMessages.stateProvince), 'region')}
          </View>
          <View style={styles.half}>
            {addressField('bankAddressPostalCode', lang(createBankAccountMessages.zipPostalCode), 'postal_code')}
          </View>
        </View>
      </View>
    </Section>
  );
}

type FormProps = { state: BankAccountFormState; dispatch: BankAccountFormDispatch };

/** Fields for the branch code, if the country uses one. */
export function BranchCodeSection({
  state,
  branchCodePrefixConfig,
  dispatch,
}: FormProps & { branchCodePrefixConfig: BranchCodePrefixConfig | null }) {
  const rule = getBranchCode(state.country.cc2);
  // Without a branch code rule the prefix is hidden too, even if a prefix config is passed.
  if (!rule) return null;
  return (
    <View style={[styles.section, styles.overNext]}>
      <FieldRow>
        {branchCodePrefixConfig && (
          <ValidatedInput
            testID="branchCodePrefix"
            rule={branchCodePrefixConfig}
            value={state.branchCodePrefix}
            onChange={(payload) => dispatch({ type: AccountAction.SUBMIT_BRANCH_CODE_PREFIX, payload })}
          />
        )}
        <ValidatedInput
          testID="branchCode"
          rule={rule}
          value={state.branchCode}
          onChange={(payload) => dispatch({ type: AccountAction.SUBMIT_BRANCH_CODE, payload })}
        />
      </FieldRow>
    </View>
  );
}

type NumberProps = FormProps & {
  /** Whether the user can't select a currency, because the bank identifier type already determines it. */
  disabled: boolean;
  /**
   * Null if there is no prefix to enter, which also selects the layout with number and currency
   * side by side.
   */
  accountIdentifierPrefixConfig: AccountIdentifierPrefixConfig | null;
};

export function AccountNumberWithCurrency({ state, disabled, accountIdentifierPrefixConfig, dispatch }: NumberProps) {
  const { colors } = useTheme();
  const { country, bankIdentifierType, accountIdentifierValidationMessage: refusal } = state;
  // The rule for the account number depends on both country and identifier type, so nothing can be
  // shown until a type is set.
  if (!bankIdentifierType) return null;
  // Splits off `config` so that it can be flattened into a single rule below. The order of the
  // spreads matters: fields beside `config` override those inside it, and `required: true` comes
  // last so that neither can make the number optional.
  const { config, ...rule } = getAccountIdentifier(country.cc2, bankIdentifierType);
  const setNumber = (payload: string | null) => {
    dispatch({ type: AccountAction.SUBMIT_ACCOUNT_IDENTIFIER, payload });
    // The refusal was about the previous number, so it is cleared with each edit. Otherwise the
    // field would stay marked as refused while the user corrects it.
    dispatch({ type: AccountAction.SUBMIT_ACCOUNT_IDENTIFIER_VALIDATION_MESSAGE, payload: null });
  };
  const number = (
    <ValidatedInput
      testID="accountNumber"
      rule={{ ...config, ...rule, required: true }}
      value={state.accountIdentifier}
      onChange={setNumber}
      isRefused={!!refusal}
    />
  );
  const currency = (
    <CurrencySelector
      currency={state.currency}
      disabled={disabled}
      onSelect={(payload) => dispatch({ type: AccountAction.SUBMIT_CURRENCY, payload })}
    />
  );
  // With a prefix, prefix and number share a row and the currency moves below at half width.
  // Without one, number and currency share a row that can wrap. A refusal marks the prefix as well
  // as the number, and its message appears once below either layout.
  return (
    <View style={[styles.section, styles.overStatement]}>
      {accountIdentifierPrefixConfig ? (
        <View style={styles.fields}>
          <FieldRow>
            <ValidatedInput
              testID="accountIdentifierPrefix"
              rule={accountIdentifierPrefixConfig}
              value={state.accountIdentifierPrefix}
              onChange={(payload) => dispatch({ type: AccountAction.SUBMIT_ACCOUNT_IDENTIFIER_PREFIX, payload })}
              isRefused={!!refusal}
            />
            {number}
          </FieldRow>
          <View style={styles.halfWidth}>{currency}</View>
        </View>
      ) : (
        <View style={styles.wrapping}>
          <View style={styles.number}>{number}</View>
          <View style={styles.currency}>{currency}</View>
        </View>
      )}
      {!!refusal && (
        <ValidationMessage
          iconName={IconName.Error}
          iconColor={colors.interactiveError}
          textStyle={textStyles.validationErrorMessage}
          validationMessage={refusal}
        />
      )}
    </View>
  );
}

type CurrencyProps = { currency: CurrencyCode | null; onSelect: (currency: CurrencyCode) => void; disabled: boolean };

/**
 * Built once when the module loads, which works because the labels are the currency codes
 * themselves and need no translation.
 */
const currencyOptions = supportedCreateBankAccountCurrencies.map((code) => ({ value: code, label: code }));

/**
 * The select works with arrays, so the single currency is wrapped in one for `value` and taken out
 * again in `onChange`. A null currency stays null, which leaves nothing selected.
 */
export function CurrencySelector({ currency, onSelect, disabled }: CurrencyProps) {
  const { lang } = useLocale();
  const label = lang(commonMessages.currency);
  return (
    <View>
      <FieldLabel required secondaryStyles label={label} />
      <Input
        type={InputType.Select}
        size={InputSize.Large}
        variant={InputVariant.SecondaryBordered}
        status={disabled ? InputStatus.Disabled : InputStatus.Default}
        aria-label={label}
        testID="currencySelector"
        drawerTitle={label}
        placeholder={lang(commonMessages.select)}
        options={currencyOptions}
        value={currency && [currency]}
        onChange={([chosen]) => onSelect(chosen as CurrencyCode)}
      />
    </View>
  );
}

/** Bank statement heading, with a tooltip about the requirements. */
export function UploadBankStatementTooltip() {
  const { lang } = useLocale();
  return (
    <LabelWithInfo
      required
      secondaryStyles
      isDark
      label={lang(commonMessages.uploadBankStatementTitle)}
      tooltip={lang(BankAccountPageMessages.statusActionRequiredDescription)}
    />
  );
}

/**
 * Falling `zIndex` values let content that overhangs a section, or the number field, cover what
 * follows it. In `wrapping`, number and currency need 220 + 16 + 120 = 356 to fit on one line and
 * wrap below that. Extra width is split 3:1, so at 456 the number gets 295 and the currency 145.
 * `halves` aligns to the bottom so that the inputs stay level when one label takes more lines.
 */
const styles = StyleSheet.create({
  section: { marginTop: 16 },
  overNext: { zIndex: 2 },
  overStatement: { zIndex: 1 },
  line: { height: 1, marginTop: 7, marginBottom: 16 },
  detail: { flexDirection: 'row', gap: 8, marginBottom: 8 },
  detailLabel: { flex: 1 },
  detailValue: { flex: 2 },
  fields: { gap: 16 },
  halves: { flexDirection: 'row', gap: 8, alignItems: 'flex-end' },
  half: { flex: 1 },
  halfWidth: { width: '50%' },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  number: { flexGrow: 3, flexShrink: 1, flexBasis: 220, zIndex: 2 },
  currency: { flexGrow: 1, flexBasis: 120, zIndex: 1 },
});
