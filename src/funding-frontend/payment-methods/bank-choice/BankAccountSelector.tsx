/*
 * Shows the bank accounts in a select, with a button for adding one and, if `onConfirm` is given,
 * a button that continues the deposit. The parent owns the selection: this component receives an
 * id, looks the account up in the options and reports changes through `onSelect`. It also reports
 * a change by itself when the selected account has become unusable. Depending on the state, the
 * field is a skeleton, a pressable that opens the form for a new account, or the select.
 */
import { useEffect, useEffectEvent } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/funding';
import { Bone, ResponsiveSelect, SelectHeaderSize } from '~/page-kit';
import { type BankAccount } from '../../bank-accounts/records/bankAccount';
import { getBankAccountDisplayName } from '../../bank-accounts/records/bankAccountRules';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { commonMessages } from '../../core/locales/commonMessages';
import { SelectorHeader } from '../accounts/SelectorHeader';
import { selectLabels } from '../methods/CustomRowSelect';
import { type BankAccountOption as Option, getUsableBankAccount } from './bankAccountOptions';
import { BankAccountOption, statusDescriptions } from './BankAccountOption';
import { type CreateBankAccount, useAddBankAccount } from './useAddBankAccount';

type Props = {
  /** Undefined while the accounts are loading. */
  accounts?: readonly Option[];
  /**
   * The id may refer to an account that isn't in `accounts`. The header then shows the placeholder
   * and the confirmation button is disabled.
   */
  selectedId?: number;
  onSelect: (account: BankAccount | null) => void;
  showSpinner?: boolean;
  /** The flow's dispatch function, used to open the form for a new bank account. */
  dispatch: (action: CreateBankAccount) => void;
  selectedPaymentMethodName?: string;
  isDisabled?: boolean;
  /** Called when the user confirms the selected account. If omitted, there is no confirmation button. */
  onConfirm?: () => void;
};

export function BankAccountSelector({
  accounts,
  selectedId,
  onSelect,
  showSpinner = false,
  dispatch,
  selectedPaymentMethodName,
  isDisabled = false,
  onConfirm,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const addBankAccount = useAddBankAccount(dispatch);
  // The select works with string values while account ids are numbers, so both sides are converted
  // before they are compared.
  const findOption = (id: string | number | undefined) =>
    accounts?.find(({ value }) => String(value.account_id) === String(id));

  // Replaces a selected account that can no longer be used.
  const usable = accounts && getUsableBankAccount(accounts, selectedId);
  // Example: with 9 and 7 usable and 5 selected but disabled, `usable` is 7, the last usable one,
  // so the choice is stale and 7 is reported. If nothing is usable, null is reported. Without a
  // selection this is false, and making a first choice is left to the parent.
  const isStale = !!accounts && !!selectedId && usable?.account_id !== selectedId;
  // `AchBankPaymentOption` has its own effect for replacing an unusable account. React runs a
  // child's effects before its parent's, so when both fire in the same commit, the parent's choice
  // is reported last.
  const replaceStaleChoice = useEffectEvent(() => onSelect(usable ?? null));
  useEffect(() => {
    if (isStale) replaceStaleChoice();
  }, [isStale]);

  // Builds the plain text label of an option, since the select can't read it from the rendered
  // row. A missing status text is filtered out, so the label doesn't end in a space.
  const describe = ({ value, disabled }: Option) => {
    const description = disabled ? commonMessages.notAvailableForTheAccount : statusDescriptions[value.status]?.text;
    return [getBankAccountDisplayName(value), description && lang(description)].filter(Boolean).join(' ');
  };
  const selected = selectedId ? findOption(selectedId) : undefined;
  // False while `accounts` is undefined, so a list that is still loading isn't treated as having
  // no accounts.
  const isEmpty = accounts?.length === 0;
  // Passed to the select, which supplies the open state, and also called directly with false for
  // the empty field. The chevron is left out there, because nothing can be opened.
  const header = (isOpen: boolean) => (
    <View
      testID="bankAccountSelector"
      style={[
        styles.header,
        { borderColor: colors.borderSecondary },
        isDisabled && { backgroundColor: colors.interactiveDisabled },
      ]}
    >
      {selected ? (
        <BankAccountOption bankAccount={selected.value} header />
      ) : (
        <Placeholder isFast={selectedPaymentMethodName === TransferMethod.DBSFast} hasAccounts={!!accounts?.length} />
      )}
      {!isEmpty && (
        <Icon
          name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
          color={isDisabled ? colors.iconDisabled : colors.iconDarkInversed}
        />
      )}
    </View>
  );

  return (
    <View style={[styles.selector, Platform.OS !== 'android' && styles.raised]}>
      <SelectorHeader
        title={lang(commonMessages.bankAccount)}
        buttonText={lang(commonMessages.addBankAccount)}
        buttonIconName={IconName.AddOutlined}
        isDisabled={isDisabled}
        onButtonPress={addBankAccount}
      />
      {showSpinner && <BankAccountSelectorSkeleton />}
      {!showSpinner && isEmpty && (
        // There is nothing to select, so pressing the field opens the form for a new account.
        <Pressable role="button" disabled={isDisabled} onPress={addBankAccount} style={styles.field}>
          {header(false)}
        </Pressable>
      )}
      {!showSpinner && !isEmpty && (
        <ResponsiveSelect
          size={SelectHeaderSize.Large}
          labels={selectLabels}
          disabled={isDisabled}
          options={(accounts ?? []).map((account) => ({
            label: describe(account),
            value: String(account.value.account_id),
            disabled: account.disabled,
          }))}
          selectedValues={selectedId ? [String(selectedId)] : []}
          onSelection={([id]) => {
            // Turns the string value back into an account. An empty selection gives an undefined
            // id, which matches no account, so neither that nor a disabled option reaches
            // `onSelect`.
            const chosen = findOption(id);
            if (chosen && !chosen.disabled) onSelect(chosen.value);
          }}
          headerRenderer={header}
          optionRenderer={({ option }) => {
            // The select's options carry only label, value and disabled flag, so the full account
            // is looked up again for the row.
            const row = findOption(option.value);
            return row && <BankAccountOption bankAccount={row.value} disabled={row.disabled} />;
          }}
          drawerTitle={lang(commonMessages.selectBankAccount)}
          drawerOptionHeight={56}
        />
      )}
      {onConfirm && (
        <View style={styles.confirm}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.deposit).toUpperCase()}
            disabled={showSpinner || !selected || selected.disabled}
            onPress={onConfirm}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Fills the header while no account is found for the selection. For DBS Fast it is a muted text
 * that depends on whether there are accounts. For other methods it is the new account prompt,
 * whether or not the list has entries.
 */
function Placeholder({ isFast, hasAccounts }: { isFast: boolean; hasAccounts: boolean }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  if (isFast)
    return (
      <Text size={TextSize.size14} variant={TextVariant.Disabled} style={styles.placeholder}>
        {lang(hasAccounts ? commonMessages.selectAccount : commonMessages.noBankAccounts)}
      </Text>
    );
  return (
    <View style={[styles.placeholder, styles.create]}>
      <Icon name={IconName.Plus} size={17} color={colors.iconDarkInversed} />
      <Text size={TextSize.size14}>{lang(commonMessages.newBankAccount)}</Text>
    </View>
  );
}

/**
 * Takes the place of the field while `showSpinner` is set. The title and the add button above it
 * stay usable.
 */
export function BankAccountSelectorSkeleton() {
  const { colors } = useTheme();
  return (
    <View style={[styles.skeleton, { borderColor: colors.borderSecondary }]}>
      <Bone width={200} />
      <Bone width={20} />
    </View>
  );
}

/**
 * Shared by the header and the skeleton, so the border looks the same when one replaces the other.
 * `as const` keeps values such as 'row' as literal types, which the style types require.
 */
const frame = { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 4 } as const;
const styles = StyleSheet.create({
  selector: { marginTop: GridBasis },
  raised: { zIndex: 1 },
  field: { height: 6 * GridBasis },
  header: { ...frame, flex: 1, paddingRight: GridBasis },
  placeholder: { flex: 1, paddingHorizontal: 2 * GridBasis },
  create: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  confirm: { marginTop: 3 * GridBasis },
  skeleton: { ...frame, height: 5.5 * GridBasis, justifyContent: 'space-between', paddingHorizontal: 2 * GridBasis },
});
