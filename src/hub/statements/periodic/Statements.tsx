/*
 * Holds the state of the page: the selected account, the page number and the filters. Until an
 * account is selected, only the account select appears below the title. After that, the account's
 * details follow, and then either its statements or, if no period can be calculated yet, a
 * notification. Dismissing the banner moves the focus to the title, since the pressed button
 * disappears.
 */
import { useRef, useState } from 'react';
import { Platform, StyleSheet, type Text, View } from 'react-native';
import { GridBasis } from '~/design-system/hub';
import { FlowTitleContext } from '~/page-kit';
import { moveFocus } from '~/platform/focus';
import { useCurrentQuarterHour } from '~/platform/useCurrentQuarterHour';
import { hubMessages } from '../../translations';
import { AccountDetails } from '../accounts/AccountDetails';
import { type AccountCardProps } from '../accounts/accountCardProps';
import { ReportAccountSelect } from '../accounts/ReportAccountSelect';
import { canCalculateBounds } from '../periods/statementPeriods';
import { ReportPage } from '../ReportPage';
import { type PeriodType } from '../requests/statement';
import { AccountStatements } from './AccountStatements';
import { GeneratorErrorNotification } from './StatementGeneratorPanel';
import { NewStatementLayoutAnnouncementBanner } from './NewStatementLayoutAnnouncementBanner';

/** Page with an account's monthly, quarterly and annual statements. */
export function Statements() {
  const [account, setAccount] = useState<AccountCardProps>();
  // When the account changes, the filter is kept, but the page is reset.
  const [{ page, filters }, setView] = useState<{ page: number; filters: readonly PeriodType[] }>({
    page: 1,
    filters: [],
  });
  const title = useRef<Text>(null);
  // A new object on each render, even if the time is the same. Hooks that depend on it should
  // compare the time, not the object.
  const today = new Date(useCurrentQuarterHour());
  // React batches both updates in an event handler, so the new account isn't rendered with the old
  // page number. From page 3 of one account, the user gets to page 1 of the next. Selecting
  // undefined removes everything below the select.
  const select = (next: AccountCardProps | undefined) => {
    setAccount(next);
    setView({ page: 1, filters });
  };
  return (
    <FlowTitleContext value={title}>
      <View style={styles.banner}>
        <NewStatementLayoutAnnouncementBanner onDismiss={() => moveFocus(title)} />
      </View>
      <ReportPage title={hubMessages.action.statements}>
        <View style={styles.page}>
          <View style={Platform.OS !== 'android' && styles.top}>
            <ReportAccountSelect kinds={['mt5', 'marl']} selected={account} onSelect={select} />
          </View>
          {account && <AccountDetails account={account} />}
          {account &&
            (canCalculateBounds(new Date(account.createdTime), today) ? (
              <AccountStatements {...{ account, today, page, filters }} onChange={setView} />
            ) : (
              <GeneratorErrorNotification />
            ))}
        </View>
      </ReportPage>
    </FlowTitleContext>
  );
}

const styles = StyleSheet.create({
  banner: { maxWidth: 1000 },
  page: { gap: 2 * GridBasis },
  // Renders the open dropdown in front of the content that follows it.
  top: { zIndex: 2 },
});
