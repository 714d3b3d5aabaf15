/*
 * Lets staff tick a client's accounts, choose a time range and hand both to the batch of
 * statements. The accounts and their `checked` flags belong to the parent and change through
 * `setAccounts`, whereas the time range choice is kept here. Each render derives the bounds from
 * the accounts and the current time, then resolves the choice against them. The inputs and the
 * batch receive the same resolved range, so what is shown is also what is requested.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Checkbox, GridBasis, Text, TextSize } from '~/design-system/hub';
import { AccountItemWithInfoList, useResponsive } from '~/page-kit';
import { useCurrentQuarterHour } from '~/platform/useCurrentQuarterHour';
import { hubMessages } from '../../translations';
import { calculateBounds, canCalculateBounds, getEarliestAccountDate } from '../periods/statementPeriods';
import { PeriodType } from '../requests/statement';
import { BatchStatements } from './BatchStatements';
import { type FeAdminStatementAccount, type FeAdminStatementsApi } from './statementBatch';
import { TimeRangeInput } from './TimeRangeInput';
import { resolveTimeRange, type TimeRangeSelection } from './resolveTimeRange';

export type SingleUserProps = {
  accounts: readonly FeAdminStatementAccount[];
  setAccounts: (update: (accounts: readonly FeAdminStatementAccount[]) => FeAdminStatementAccount[]) => void;
  feAdminStatementsApi: FeAdminStatementsApi;
};

export function SingleUser({ accounts, setAccounts, feAdminStatementsApi }: SingleUserProps) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const [selectAll, setSelectAll] = useState(false);
  // Holds only what was picked. Years and months may be absent, and `resolveTimeRange` turns the
  // choice into the complete range.
  const [choice, setChoice] = useState<TimeRangeSelection>({ periodType: PeriodType.MONTH });
  const today = new Date(useCurrentQuarterHour());

  // Uses all accounts, not just the ticked ones, so ticking doesn't change the periods on offer.
  // Without accounts, or if no bounds can be calculated, `bounds` is undefined and
  // `TimeRangeInput` shows a notice instead of its fields.
  const openedAt = getEarliestAccountDate(accounts);
  const bounds =
    accounts.length > 0 && canCalculateBounds(openedAt, today) ? calculateBounds(openedAt, today) : undefined;
  const range = resolveTimeRange(choice, bounds);

  /** Updates the selected accounts and resets the months to the latest one. */
  const updateSelection = (isChecked: (account: FeAdminStatementAccount) => boolean) => {
    // A press on an account passes the predicate `isMatch !== checked`, where a match needs both
    // the ID and the currency. The pressed account flips (true !== true gives false), and the
    // others keep their value (false !== true gives true).
    setAccounts((current) => current.map((account) => ({ ...account, checked: isChecked(account) })));
    setChoice({ ...choice, months: undefined });
  };
  return (
    <View style={[styles.column, isSmallOrLess && styles.narrow]}>
      <Text role="heading" aria-level={2} size={TextSize.size21}>
        {lang(hubMessages.statementsFeadmin.generateStatement)}
      </Text>
      <View style={styles.head}>
        <Text>{lang(hubMessages.statementsFeadmin.selectAccounts)}</Text>
        <Checkbox
          label={lang(hubMessages.statementsFeadmin.selectAll)}
          value={selectAll}
          onChange={() => {
            setSelectAll(!selectAll);
            // `selectAll` still has the value of this render, despite the setter call above, so
            // `!selectAll` is the new value in both lines.
            updateSelection(() => !selectAll);
          }}
        />
      </View>
      <AccountItemWithInfoList
        accounts={accounts}
        onPress={(id, currency) =>
          updateSelection((account) => (account.accountId === id && account.currency === currency) !== account.checked)
        }
      />
      <TimeRangeInput bounds={bounds} range={range} onChange={setChoice} hasAccounts={accounts.length > 0} />
      <BatchStatements
        timeRangeInputs={range}
        selectedAccounts={accounts.filter(({ checked }) => checked)}
        feAdminStatementsApi={feAdminStatementsApi}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: 650, gap: 2 * GridBasis },
  narrow: { maxWidth: 345 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: GridBasis },
});
