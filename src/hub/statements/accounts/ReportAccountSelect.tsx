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

/** Heights in pixels, without the margin below the select. */
const selectorHeights = { [SelectHeaderSize.Small]: 32, [SelectHeaderSize.Medium]: 40, [SelectHeaderSize.Large]: 48 };

type Props = {
  /** Account types in display order. Undefined while loading. */
  kinds?: readonly ReportAccountKind[];
  /** ID of the initially selected account. Defaults to the first account. */
  preselectId?: string;
  selected?: AccountCardProps;
  /**
   * Called with the initial account, or undefined if there are no accounts, and whenever the user selects another one.
   */
  onSelect: (account: AccountCardProps | undefined) => void;
  /** Called if the accounts fail to load. If omitted, an error with a retry button is shown. */
  onFailure?: () => void;
  title?: HubMessage;
  size?: SelectHeaderSize;
  disabled?: boolean;
};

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

/** MT5 accounts don't have individual names, so use their numbers instead. */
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
  // Renders the open dropdown in front of the content that follows it.
  field: { zIndex: 3 },
  box: { borderRadius: 4 },
  empty: { height: 300, marginTop: 4 * GridBasis, paddingTop: GridBasis, paddingBottom: 4 * GridBasis },
});
