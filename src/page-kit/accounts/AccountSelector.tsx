/*
 * Lets the user pick an account, or optionally a new one, from a responsive select. Accounts
 * become options whose values are their IDs as strings; the select hands a chosen value back to
 * `handleSelection`, which finds the account again and reports it through `onSelect`. The selected
 * ID belongs to the parent, so the header changes only when a new `selectedId` arrives.
 * `validateAccount` is consulted for the label, the look and the selection of an option, so it
 * should give the same answer for the same account.
 */
import { type ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  type Locale,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/funding-ui-kit';
import { type MessageDescriptor } from '../locales/MessageDescriptor';
import { Bone } from '../ui/Bone';
import { type SelectLabels } from '../select/DrawerSelectContent';
import { ResponsiveSelect, SelectHeaderSize } from '../select/ResponsiveSelect';
import {
  AccountSelectorOption,
  type DisabledMessage,
  getAccountDescription,
  getDisabledReason,
  type SelectorAccount,
} from './AccountSelectorOption';

/** ID of the option that opens a new account. */
export const NEW_ACCOUNT_OPTION_ID = '0';

type Props = {
  /** Set this if a page has several account selectors, for example "From" and "To". */
  'aria-label'?: string;
  accounts?: readonly SelectorAccount[];
  selectedId?: string;
  /** Called with the selected account, or with only an ID for the option that opens a new account. */
  onSelect: (account: SelectorAccount | { account_id: typeof NEW_ACCOUNT_OPTION_ID }) => void;
  /**
   * A truthy result rejects the account, even if it is `true` and gives no reason.
   */
  validateAccount?: (account: SelectorAccount) => DisabledMessage;
  /**
   * Replaces the select with the skeleton, while `titleComponent` stays visible.
   */
  showSpinner?: boolean;
  titleComponent?: ReactNode;
  addNewAccountOption?: boolean;
  disabled?: boolean;
  /**
   * Not applied on Android.
   */
  zIndex?: number;
  size?: SelectHeaderSize;
  locale?: Locale;
  labels: SelectLabels & { newAccount: MessageDescriptor; selectAccount: MessageDescriptor };
};

const allowAnyAccount = () => undefined;

export function AccountSelector({
  'aria-label': name,
  accounts = [],
  selectedId,
  onSelect,
  validateAccount = allowAnyAccount,
  showSpinner = false,
  titleComponent,
  addNewAccountOption = false,
  disabled = false,
  zIndex = 3,
  size = SelectHeaderSize.Large,
  locale,
  labels,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Compares IDs as strings because the option values are strings too. An ID that matches no
  // account gives `undefined`, which `AccountSelectorOption` renders as the option for a new
  // account.
  const findAccount = (id: string | undefined) => accounts.find(({ account_id }) => String(account_id) === id);
  const commonProps = { locale, labels };

  // The new-account ID is handled before the lookup, so it never reaches `validateAccount`. An
  // empty selection finds no account and does nothing.
  const handleSelection = ([id]: string[]) => {
    if (id === NEW_ACCOUNT_OPTION_ID) return onSelect({ account_id: NEW_ACCOUNT_OPTION_ID });
    const account = findAccount(id);
    // The options passed to the select carry no disabled flag, so a press on a rejected account
    // has to be stopped here.
    if (account && !validateAccount(account)) onSelect(account);
    return undefined;
  };

  // Passing `disabled` as the message only mutes the text, since a header shows no reason.
  const renderHeader = (isOpen: boolean) => (
    <View
      testID="accountSelector"
      style={[styles.header, { borderColor: colors.borderSecondary }, getCursorStyle(disabled)]}
    >
      {selectedId ? (
        <AccountSelectorOption {...commonProps} header account={findAccount(selectedId)} disabledMessage={disabled} />
      ) : (
        <Text
          size={TextSize.size14}
          weight={TextWeight.Medium}
          variant={TextVariant.Secondary}
          style={styles.placeholder}
        >
          {lang(labels.selectAccount)}
        </Text>
      )}
      <Icon
        name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
        color={disabled ? colors.fontDisabled : colors.fontPrimary}
      />
    </View>
  );

  // A locked account gives, for example, "First MT4 €0 EUR, It is locked". If the reason is
  // `true`, its text is empty and gets filtered out, so no trailing comma remains.
  const accountOptions = accounts.map((account) => ({
    // Screen readers only announce the label, so it has to include the reason.
    label: [getAccountDescription(account, locale), getDisabledReason(validateAccount(account), lang)]
      .filter(Boolean)
      .join(', '),
    value: String(account.account_id),
  }));
  const newAccount = { label: lang(labels.newAccount), value: NEW_ACCOUNT_OPTION_ID };
  // One rejected account is enough to set the drawer option height to 56.
  return (
    <View style={[styles.selector, Platform.OS !== 'android' && { zIndex }]}>
      {titleComponent}
      {showSpinner ? (
        <AccountSelectorSkeleton />
      ) : (
        <ResponsiveSelect
          {...{ size, disabled, labels }}
          aria-label={name}
          // Users of voice control say the visible text to open the select, so the accessible name has to contain it.
          selectedLabel={name && !selectedId ? lang(labels.selectAccount) : undefined}
          useFirstOptionHeight
          // Half a row shows that the list can be scrolled.
          maxSelectItems={6.5}
          drawerTitle={lang(labels.selectAccount)}
          // Leaves space for the reason why an account can't be selected.
          drawerOptionHeight={accounts.some(validateAccount) ? 56 : undefined}
          options={addNewAccountOption ? [newAccount, ...accountOptions] : accountOptions}
          selectedValues={selectedId ? [selectedId] : []}
          onSelection={handleSelection}
          headerRenderer={renderHeader}
          optionRenderer={({ option }) => {
            // `undefined` selects the new-account look and also skips validation below.
            const account = option.value === NEW_ACCOUNT_OPTION_ID ? undefined : findAccount(option.value);
            return (
              <AccountSelectorOption
                {...commonProps}
                account={account}
                disabledMessage={account && validateAccount(account)}
              />
            );
          }}
        />
      )}
    </View>
  );
}

/**
 * Gives `undefined` on native platforms, because only `web` has an entry.
 */
const getCursorStyle = (disabled: boolean): ViewStyle | undefined =>
  Platform.select({ web: { cursor: disabled ? 'not-allowed' : 'pointer' } as unknown as ViewStyle });

/**
 * Has the same border as the header, so the frame stays similar once the accounts are loaded.
 */
export function AccountSelectorSkeleton() {
  const { colors } = useTheme();
  return (
    <View style={[styles.skeleton, { borderColor: colors.borderSecondary }]}>
      <Bone width={150} />
      <View style={styles.amount}>
        <Bone width={40} />
        <Bone width={20} />
      </View>
    </View>
  );
}

/**
 * `as const` keeps the literal types, such as "row", that the style types require when this is
 * spread.
 */
const frame = { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 4 } as const;
const styles = StyleSheet.create({
  selector: { width: '100%', marginBottom: 16 },
  header: { ...frame, flex: 1, gap: 4, paddingRight: GridBasis },
  placeholder: { flex: 1, paddingHorizontal: 2 * GridBasis },
  skeleton: { ...frame, height: 42, justifyContent: 'space-between', paddingHorizontal: 2 * GridBasis },
  amount: { flexDirection: 'row', gap: 8 },
});
