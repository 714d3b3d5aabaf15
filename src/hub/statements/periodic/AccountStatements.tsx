/*
 * Shows the form and the list of one account's statements and decides what follows each request.
 * The page and filters belong to the parent and change through onChange, and
 * useRequestedStatements supplies the rows for them. The form and the list both end up in generate
 * or download: generate asks for a statement and acts on the status of a refusal, and download
 * saves a PDF. The ID of the latest request links it to its row, so that its progress can be
 * announced.
 */
import { type Dispatch, type SetStateAction, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { LoadFailed, RequestError } from '~/page-kit';
import { saveFile } from '~/platform/files';
import { useLogger } from '../../shell/core/logging/useLogger';
import { type AccountCardProps } from '../accounts/accountCardProps';
import { ScreenReaderMessage } from '../ScreenReaderMessage';
import { calculateBounds } from '../periods/statementPeriods';
import {
  accountType,
  filename,
  formatStatementPeriod,
  getTrackerStatementId,
  isStatementInProgress,
  type PeriodType,
  type StatementRef,
  type StatementSummaryRow,
  TaskStatus,
} from '../requests/statement';
import { useStatements } from '../requests/useStatements';
import { Generator } from './Generator';
import { StatementList, StatementListEmpty, StatementListLoading } from './StatementList';
import { getStatusMessage } from './StatementRow';
import { useRequestedStatements } from './useRequestedStatements';
import { useShowStatementToast } from './useShowStatementToast';

type StatementListSettings = { page: number; filters: readonly PeriodType[] };
type Props = StatementListSettings & {
  account: AccountCardProps;
  today: Date;
  onChange: Dispatch<SetStateAction<StatementListSettings>>;
};

/** Status codes of responses that reject a statement request. */
const refusalStatuses = { inProgress: 409, ready: 422, tooMany: 429 };

/** Form for generating an account's statements, and a list of the requested ones. */
export function AccountStatements({ account, today, page, filters, onChange }: Props) {
  const { lang } = useLocale();
  const { createStatements, downloadStatements } = useStatements();
  const toast = useShowStatementToast();
  const { logError, logInfo } = useLogger();
  const owner = { account_id: account.number, account_type: accountType(account.types) };
  const { rows, total, hasFailed, refresh, retry } = useRequestedStatements(
    { ...owner, page, filters },
    (row) => toast('ready', getTrackerStatementId(row)),
    logInfo,
  );

  /** ID of the most recently requested statement. */
  const [requestedId, setRequestedId] = useState<string>();
  const reportFailure = (error: unknown) => {
    logError('[Statement] A statement could not be requested or saved', error);
    toast('failed');
  };
  // Handles its own errors, so generate can await it without a catch. If there is no file, nothing
  // is saved or shown.
  const download = async (statement: StatementRef) => {
    try {
      const file = await downloadStatements(statement);
      if (file) await saveFile(filename(statement), file, 'application/pdf');
    } catch (error) {
      reportFailure(error);
    }
  };
  const generate = async (statement: StatementRef) => {
    // Stops announcing the previous request while this one is sent.
    setRequestedId(undefined);
    // Turns a rejection into a value, because some statuses aren't failures. An error that isn't a
    // RequestError gets no status and is reported as a failure below.
    const refusal = await createStatements(statement, account).then(
      () => undefined,
      (error: unknown) => ({ error, status: error instanceof RequestError ? error.status : undefined }),
    );
    // At the limit there is no new statement to follow, so the list isn't refreshed and no row is
    // announced.
    if (refusal?.status === refusalStatuses.tooMany) return toast('limit');
    // Also set when the statement is already in progress (409), so that its existing row is
    // announced.
    setRequestedId(getTrackerStatementId(statement));
    // Returns to the first page, because the new request is at the top.
    if (!refusal) onChange((shown) => ({ ...shown, page: 1 }));
    refresh();
    // With 422 the statement is ready already, so it is downloaded instead. A 409 needs nothing
    // more than the refresh, and other errors show the failure toast.
    if (refusal?.status === refusalStatuses.ready) await download(statement);
    else if (refusal && refusal.status !== refusalStatuses.inProgress) reportFailure(refusal.error);
    return undefined;
  };
  // A failed statement is requested again; for the others, the action is a download.
  const handleAction = (statement: StatementSummaryRow) =>
    statement.task_status === TaskStatus.FAILURE ? generate(statement) : download(statement);

  // Screen readers announce the progress of the latest request. A toast announces when it is ready.
  const pendingStatement = rows?.find(
    (row) => isStatementInProgress(row) && getTrackerStatementId(row) === requestedId,
  );
  const state = pendingStatement && getStatusMessage(pendingStatement);

  // An active filter rules out the empty state: a filter without matches must still show the list,
  // so that the user can change the filter.
  const isEmpty = total === 0 && rows !== undefined && filters.length === 0;
  return (
    <>
      <ScreenReaderMessage>
        {state && `${formatStatementPeriod(pendingStatement, lang)}: ${lang(state)}`}
      </ScreenReaderMessage>
      <View style={Platform.OS !== 'android' && styles.generator}>
        <Generator
          account={owner}
          bounds={calculateBounds(new Date(account.createdTime), today)}
          onGenerate={generate}
          onDownload={download}
        />
      </View>
      {total === undefined && (hasFailed ? <LoadFailed onRetry={retry} /> : <StatementListLoading />)}
      {isEmpty && <StatementListEmpty />}
      {total !== undefined && !isEmpty && (
        <StatementList
          statements={rows}
          totalResults={total}
          page={page}
          filters={filters}
          onRetry={hasFailed ? retry : undefined}
          onPageChange={(next) => onChange({ page: next, filters })}
          // Skips the request if the user closes the menu without changing the filter.
          onFilterChange={(next) => next.join() !== filters.join() && onChange({ page: 1, filters: next })}
          onAction={handleAction}
        />
      )}
    </>
  );
}

/**
 * Stacks the form above the list that follows it, so that an open dropdown stays in front of the
 * rows. The style is left out on Android.
 */
const styles = StyleSheet.create({ generator: { zIndex: 1 } });
