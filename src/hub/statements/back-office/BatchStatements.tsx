/*
 * Requests a batch of statements for the selected accounts and periods, then shows how far the
 * batch has come. Creating, retrying and refreshing all end in the same query, whose rows are
 * grouped by account and kept together with their counts as one snapshot. The notification and the
 * searchable list below it both read that snapshot. Requests that create or load share a counter
 * that locks the generate and refresh buttons, while downloads run outside it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { useLogger } from '../../shell/core/logging/useLogger';
import { hubMessages } from '../../translations';
import { PeriodType } from '../requests/statement';
import { AccountSearchInput } from './AccountSearchInput';
import { BatchStatementsNotification, type StatusResultCount } from './BatchStatementsNotification';
import { BatchStatementsList } from './BatchStatementsList';
import {
  type AccountPdfRowGroup,
  aggregatePdfRowsByAccount,
  type FeAdminStatementAccount,
  type FeAdminStatementsApi,
  getBatchFailedStatmenets,
  getBatchStatusQueries,
  getBatchSuccessStatmenets,
  getStatementsStatusCountResult,
  type StatementBatchItem,
  type TimeRangeInputs,
  toRetryBatchItem,
} from './statementBatch';

type Props = {
  selectedAccounts: readonly FeAdminStatementAccount[];
  timeRangeInputs: TimeRangeInputs;
  feAdminStatementsApi: FeAdminStatementsApi;
};

/** Progress as of the last refresh. */
type BatchProgress = { groups: AccountPdfRowGroup[]; counts: StatusResultCount; periodType: PeriodType };

/** Generates statements for several accounts and periods. The user has to refresh the progress manually. */
export function BatchStatements({ selectedAccounts, timeRangeInputs, feAdminStatementsApi: api }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { logError } = useLogger();
  // A counter, not a flag, because creating a batch includes a refresh: it goes 1, 2, 1, 0. A flag
  // would be cleared by the inner refresh while the outer task is still finishing.
  const [running, setRunning] = useState(0);
  const [progress, setProgress] = useState<BatchProgress>();
  const [search, setSearch] = useState('');

  const { periodType, years, months } = timeRangeInputs;
  // Years are needed for every period type, but months only for monthly statements.
  const isIncomplete =
    selectedAccounts.length === 0 || years.length === 0 || (periodType === PeriodType.MONTH && months.length === 0);
  const isLocked = running > 0 || isIncomplete;
  // Derived from the current inputs on each render. The progress query uses it too, so retrying
  // one statement reloads the progress of the whole selection.
  const requestedItems = getBatchStatusQueries(timeRangeInputs, selectedAccounts);

  const fetchProgress = async () => {
    const { rows, total_results } = await api.getStatementsBatchQuery(requestedItems);
    // The zeros come first, so that counts found in the rows replace them and a status missing
    // from the result still has a number.
    const counts = { success: 0, in_progress: 0, failure: 0, queued: 0, ...getStatementsStatusCountResult(rows) };
    // The period type is stored with the rows it belongs to. The inputs can change afterwards, and
    // the notification must go on describing the loaded statements.
    setProgress({
      groups: aggregatePdfRowsByAccount(rows, selectedAccounts, periodType),
      counts: { ...counts, total_results },
      periodType,
    });
    setSearch('');
  };
  // Counts a task as running until it settles. A rejection is logged and not passed on, so the
  // counter still goes down and callers can ignore the returned promise. `action` completes the
  // logged sentence, as in "could not be loaded".
  const run = async (action: string, task: () => Promise<unknown>) => {
    setRunning((count) => count + 1);
    await task().catch((error: unknown) => logError(`The statements could not be ${action}`, error));
    // Updates from the latest count, since the value captured by this render may be out of date
    // after the wait.
    setRunning((count) => count - 1);
  };
  const refresh = () => run('loaded', fetchProgress);
  // Refreshes only once the batch has been created. If creation fails, the earlier progress stays
  // on screen. A failure of the refresh is logged by its own `run` as a loading error, not as a
  // failed request.
  const create = (items: StatementBatchItem[]) =>
    run('requested', () => api.createBatchStatements(items).then(() => refresh()));
  // Doesn't touch the counter, so a download leaves the generate and refresh buttons usable.
  const save = (task: Promise<unknown>) =>
    task.catch((error: unknown) => logError('The statements could not be saved', error));

  // Empty until the first successful load. The heading, notification, search and list appear only
  // when there is at least one group.
  const groups = progress?.groups ?? [];
  return (
    <View style={styles.panel}>
      <View style={styles.generate}>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang(hubMessages.buttonLabels.generate)}
          disabled={isLocked}
          onPress={() => void create(requestedItems)}
        />
      </View>
      {progress && groups.length > 0 && (
        <>
          <View style={styles.head}>
            <Text role="heading" aria-level={2} weight={TextWeight.Medium}>
              {lang(hubMessages.action.statements)}
            </Text>
            <Pressable
              role="button"
              aria-disabled={isLocked}
              disabled={isLocked}
              onPress={() => void refresh()}
              style={styles.refresh}
            >
              <Icon
                name={IconName.TransactionHistory}
                size={IconSize.Large}
                color={isLocked ? colors.fontDisabled : colors.interactivePrimary}
              />
              <Text variant={isLocked ? TextVariant.Disabled : TextVariant.Info}>
                {lang(hubMessages.statementsFeadmin.refreshStatus)}
              </Text>
            </Pressable>
          </View>
          <BatchStatementsNotification
            statusResultCount={progress.counts}
            periodType={progress.periodType}
            downloadAll={() => void save(api.downloadBatchStatements(getBatchSuccessStatmenets(groups)))}
            retryAll={() => void create(getBatchFailedStatmenets(groups))}
          />
          <AccountSearchInput onSearch={setSearch} />
          <BatchStatementsList
            accountPdfRowList={groups.filter(({ accountId }) => accountId.includes(search))}
            download={(row) =>
              void save(
                api.downloadStatements(
                  row.calendar_year,
                  row.period_type,
                  row.period_detail,
                  row.account_id,
                  row.account_type,
                ),
              )
            }
            retry={(account, row) => void create([toRetryBatchItem(account, row)])}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 2 * GridBasis },
  generate: { width: 125 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
  },
  refresh: { flexDirection: 'row', alignItems: 'center', gap: 0.5 * GridBasis, minHeight: 44 },
});
