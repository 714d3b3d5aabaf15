import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextAlign, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { AccountSelector, LoadFailed, SelectHeaderSize, useLoadData } from '~/page-kit';
import { HubAccountType } from '../../shell/core/accounts/accountDetails';
import { useAccounts } from '../../shell/core/accounts/useAccounts';
import { LabelText } from '../../shell/LabelText';
import { type HubMessage, hubMessages } from '../../translations';
import { statementMessages } from '../statementMessages';
import { type AccountCardProps, accountMappersByKind, type ReportAccountKind } from './accountCardProps';

const labels = {
  apply: hubMessages.buttonLabels.apply,
  clear: hubMessages.buttonLabels.clear,
  cancel: hubMessages.cancel,
  selectAccount: hubMessages.select,
  newAccount: { id: '', defaultMessage: '' },
};

/** Heights of the selector in pixels, without the space below it. */
const selectorHeights = { [SelectHeaderSize.Small]: 32, [SelectHeaderSize.Medium]: 40, [SelectHeaderSize.Large]: 48 };

type Props = {
  /** Account types to offer, in this order. Undefined while they are unknown. */
  kinds?: readonly ReportAccountKind[];
  /** ID of the account that is selected initially. Defaults to the first account in the list. */
  preselectId?: string;
  selected?: AccountCardProps;
  /**
   * Called with the initial account, or undefined if there is none, and then with each account that the user selects.
   */
  onSelect: (account: AccountCardProps | undefined) => void;
  /** Called if the accounts can't be loaded. If omitted, an error with a retry button is shown. */
  onFailure?: () => void;
  title?: HubMessage;
  size?: SelectHeaderSize;
  disabled?: boolean;
};

/** Selector for the account that a report is about. */
export function ReportAccountSelect({
  kinds,
  preselectId,
  selected,
  onSelect,
  onFailure,
  title = statementMessages.account.select,
  size = SelectHeaderSize.Large,
  disabled,
}: Props) {
  const { colors } = useTheme();
  const { lang, locale } = useLocale();
  const { getAccounts } = useAccounts();
  const { data, failed, retry } = useLoadData(() => getAccounts(), []);
  const accounts = data && kinds?.flatMap((kind) => accountMappersByKind[kind](data));

  const selectInitialAccount = useEffectEvent(() => {
    if (accounts) onSelect(accounts.find(({ number }) => number === preselectId) ?? accounts[0]);
  });
  const kindsKey = kinds?.join();
  useEffect(() => selectInitialAccount(), [data, kindsKey]);

  const reportFailure = useEffectEvent(() => onFailure?.());
  useEffect(() => {
    if (failed) reportFailure();
  }, [failed]);

  if (failed && !onFailure) return <LoadFailed onRetry={retry} />;
  if (accounts?.length === 0) return <NoAccountsMessage />;
  return (
    <View style={styles.field}>
      <LabelText message={title} />
      <View style={[styles.box, { height: selectorHeights[size], backgroundColor: colors.backgroundPrimary }]}>
        <AccountSelector
          aria-label={lang(title)}
          showSpinner={!accounts}
          accounts={accounts?.map(toSelectorAccount)}
          selectedId={selected?.number}
          onSelect={({ account_id }) => {
            if (account_id !== selected?.number) onSelect(accounts?.find(({ number }) => number === account_id));
          }}
          {...{ size, disabled, locale, labels }}
        />
      </View>
    </View>
  );
}

/** Uses the numbers of MT5 accounts as their names, because they have no individual ones. */
const toSelectorAccount = ({ number, name, types, balance, currency }: AccountCardProps) => ({
  account_id: number,
  name: types.includes(HubAccountType.TORVEK_ONE) ? number : name,
  account_type: types,
  balance,
  currency,
});

function NoAccountsMessage() {
  const { lang } = useLocale();
  return (
    <View style={styles.empty}>
      <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(statementMessages.account.none)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the open list above the content that follows.
  field: { zIndex: 3 },
  box: { borderRadius: 4 },
  empty: { height: 300, marginTop: 4 * GridBasis, paddingTop: GridBasis, paddingBottom: 4 * GridBasis },
});
