/*
 * Lays out the filters of the transaction history: account, day range, time zone and the button
 * that requests results. It keeps no filter values itself, but shows those in its props and
 * reports changes through callbacks. Each control is built once and then placed in one of several
 * layouts, depending on the account and the screen width. The account select is part of every
 * layout, because it is the way to get from one kind of account to another.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, useTheme } from '~/design-system/hub';
import { LoadFailed, SelectHeaderSize, useNavigate, useResponsive } from '~/page-kit';
import { ACCOUNTS_ENDPOINT } from '../../shell/core/accounts/useAccounts';
import { useCache } from '../../shell/core/api/CacheProvider';
import { useHubApi } from '../../shell/core/api/HubApiProvider';
import { useSettings } from '../../shell/core/settings/SettingsProvider';
import { LabelText } from '../../shell/LabelText';
import { hubMessages } from '../../translations';
import { type AccountCardProps, type ReportAccountKind } from '../accounts/accountCardProps';
import { ReportAccountSelect } from '../accounts/ReportAccountSelect';
import { TimeRangeFilter } from './TimeRangeFilter';
import { type DayRange, isLongerThanOneYear } from './dayRange';
import { TimezoneSelector } from './TimezoneSelector';
import { type TransactionHistoryTimezone } from './historyTypes';

type Props = {
  accountKinds: readonly ReportAccountKind[];
  /** Null if there are no accounts. */
  account?: AccountCardProps | null;
  /**
   * Undefined means that no account could be selected. The parent stores that as null, which
   * reduces the panel to the account select.
   */
  onAccountChange: (account: AccountCardProps | undefined) => void;
  /** Replaces all filters except the account select. */
  legacyAction?: ReactNode;
  days: DayRange;
  /**
   * Gets only the end of the range that changed. The parent merges it with the other one.
   */
  onDaysChange: (days: Partial<DayRange>) => void;
  timezones: { data?: readonly TransactionHistoryTimezone[]; failed: boolean; retry: () => void };
  /**
   * Undefined until the list has loaded, which keeps the show button disabled.
   */
  timezone?: TransactionHistoryTimezone;
  onTimezoneChange: (timezone: TransactionHistoryTimezone) => void;
  onShow: () => void;
  /**
   * True during an export. Doesn't affect `legacyAction`, which the caller controls.
   */
  disabled: boolean;
};

export function TransactionHistoryFilters(props: Props) {
  const { account, days, timezones, timezone, disabled } = props;
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isXLarge, isMediumOrMore } = useResponsive();
  // Used as the key of the account select below. A new value discards that component's state and
  // mounts it again.
  const accountsVersion = useAccountsVersion();
  const navigate = useNavigate();
  const { paths } = useSettings();
  // In the back office, there is no error page to open.
  const onFailure = useHubApi()?.isFeAdmin ? undefined : () => navigate(paths.error);

  const accountSelect = (
    <ReportAccountSelect
      key={accountsVersion}
      kinds={props.accountKinds}
      selected={account ?? undefined}
      onSelect={props.onAccountChange}
      onFailure={onFailure}
      size={SelectHeaderSize.Medium}
      disabled={disabled}
    />
  );
  // An array, which the layouts below nest in their own style arrays. React Native flattens them.
  const panel = [styles.panel, { backgroundColor: colors.backgroundPrimary }];
  // Only null ends here. While the account is undefined, the full set of filters is shown with a
  // disabled show button.
  if (account === null) return <View style={panel}>{accountSelect}</View>;
  // May also be `false`, which the parent passes for accounts that aren't legacy. The account
  // select has the same nesting in this layout and the two at the end, so React keeps it mounted
  // when the layout changes. Wrapping it differently in one of them would reset it.
  if (props.legacyAction)
    return (
      <View style={[panel, isMediumOrMore && styles.row]}>
        <View style={isMediumOrMore && styles.wide}>{accountSelect}</View>
        <View style={isMediumOrMore && styles.atEnd}>{props.legacyAction}</View>
      </View>
    );

  const timeRange = <TimeRangeFilter days={days} onChange={props.onDaysChange} disabled={disabled} />;
  const timezoneSelect = (
    <View>
      <LabelText message={hubMessages.transactionHistory.timezone} />
      {timezones.failed ? (
        <LoadFailed onRetry={timezones.retry} />
      ) : (
        <TimezoneSelector
          timezones={timezones.data}
          selectedTimezone={timezone}
          onSelect={props.onTimezoneChange}
          disabled={disabled}
        />
      )}
    </View>
  );
  // Needs an account, a time zone and a range of at most a year. Both end days count: from
  // 2024-01-15, the last day can be 2025-01-13 (365 days), but 2025-01-14 disables the button.
  const showButton = (
    <View style={isMediumOrMore && styles.button}>
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(hubMessages.transactionHistory.showTransactions)}
        disabled={disabled || !account || !timezone || isLongerThanOneYear(days)}
        onPress={props.onShow}
      />
    </View>
  );
  if (isXLarge)
    return (
      <View style={[panel, styles.row]}>
        <View style={styles.wide}>{accountSelect}</View>
        <View style={styles.wide}>{timeRange}</View>
        <View style={styles.timezone}>{timezoneSelect}</View>
        <View style={styles.atEnd}>{showButton}</View>
      </View>
    );
  // On narrower screens, the account select gets its own line. The day range and time zone share a
  // row from medium width and are stacked below that.
  return (
    <View style={panel}>
      <View style={styles.upper}>{accountSelect}</View>
      <View style={[styles.middle, isMediumOrMore && styles.row]}>
        <View style={isMediumOrMore && styles.wide}>{timeRange}</View>
        <View style={isMediumOrMore && styles.wide}>{timezoneSelect}</View>
      </View>
      {showButton}
    </View>
  );
}

/** Returns a key that changes when the cached accounts are refreshed, to remount the account select. */
function useAccountsVersion() {
  const [getFromCache] = useCache();
  const loadedAt = getFromCache(ACCOUNTS_ENDPOINT)?.timestamp;
  // Keeps the last timestamp seen together with the version, so that one update changes both.
  const [current, setCurrent] = useState({ loadedAt, version: 0 });
  // Updating state during rendering makes React render again at once, before the select gets an
  // outdated key. The comparison prevents an endless loop. The first timestamp keeps version 0, so
  // the initial load doesn't remount the select: undefined, 1000, 2000 gives versions 0, 0, 1. If
  // the cache entry disappears, the version stays.
  if (loadedAt !== undefined && loadedAt !== current.loadedAt)
    setCurrent({ loadedAt, version: current.loadedAt === undefined ? 0 : current.version + 1 });
  return current.version;
}

/**
 * Within the panel, `upper` has a higher `zIndex` than `middle`, so that the open account list
 * covers the fields below it.
 */
const styles = StyleSheet.create({
  // Renders open dropdowns in front of the content that follows them.
  panel: { zIndex: 2, gap: 2 * GridBasis, padding: 2 * GridBasis, borderRadius: 4 },
  upper: { zIndex: 3 },
  middle: { zIndex: 2, gap: 2 * GridBasis },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  // Aligns the button with the fields, not with their labels.
  atEnd: { alignSelf: 'flex-end' },
  wide: { flex: 1 },
  timezone: { flex: 1, maxWidth: 500 },
  button: { width: 200 },
});
