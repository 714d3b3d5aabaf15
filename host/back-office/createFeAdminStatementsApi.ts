/*
 * Builds the object through which the statements page requests, lists and downloads one client's
 * statements. The client's headers are computed once and shared by the requests made here.
 * Creating posts one request per item, listing reads a summary per account and narrows it to the
 * requested periods, and downloading fetches a file and saves it under a generated name. Loading
 * and saving failures are both shown and rethrown, while failed creations are only counted and
 * shown.
 */
import { type FeAdminStatementsApi, type StatementBatchItem, statementFilename } from '~/hub';
import { saveFile } from '~/platform/files';
import { type Client, getClientHeaders } from './sandboxControl';

type StatementId = Pick<StatementBatchItem, 'year' | 'periodType' | 'periodDetail' | 'accountId' | 'accountType'>;
type StatementRows = Awaited<ReturnType<FeAdminStatementsApi['getStatementsBatchQuery']>>['rows'];

const statements = '/api/v1/statements';
/**
 * For 2024, type "a" gives `/api/v1/statements/2024`; any other type appends its type and detail
 * as two more segments. The same path serves for creating, downloading and matching summary rows,
 * so a change here affects all three.
 */
const getStatementPath = ({ year, periodType, periodDetail }: StatementId) =>
  [statements, year, ...(periodType === 'a' ? [] : [periodType, periodDetail])].join('/');
const getAccountQuery = ({ accountId, accountType }: StatementId) => new URLSearchParams({ accountId, accountType });

/** Whether the statement is already being created or is ready. */
const isAlreadyRequested = ({ status }: Response) => status === 409 || status === 422;

/**
 * Creates the statements API for the embedded page. If a request fails, `showProblem` is called and the page keeps its
 * current data.
 */
export function createFeAdminStatementsApi(
  client: Client,
  showProblem: (problem: string) => void,
): FeAdminStatementsApi {
  const headers = getClientHeaders(client);

  async function fetchOk(address: string) {
    const response = await fetch(address, { headers });
    if (!response.ok) throw new Error(`The sandbox responded with status ${response.status}`);
    return response;
  }
  // Rethrows after showing the problem, so the caller still sees a rejected promise and doesn't
  // take the failure for an empty result.
  const reportFailure = <Result>(problem: string, request: Promise<Result>) =>
    request.catch((error: unknown) => {
      showProblem(problem);
      throw error;
    });

  async function createStatement(item: StatementBatchItem) {
    const { accountId, accountType, accountCreatedTime, currency } = item;
    const response = await fetch(getStatementPath(item), {
      method: 'POST',
      headers: { ...headers, 'content-type': 'application/json' },
      body: JSON.stringify({ accountId, accountType, accountCreatedTime, currency }),
    });
    // 409 and 422 pass as success, so requesting a statement twice doesn't count as a failure in
    // `createBatchStatements`.
    if (!response.ok && !isAlreadyRequested(response))
      throw new Error(`The sandbox responded with status ${response.status}`);
  }
  async function findStatements(items: StatementBatchItem[]) {
    // Keyed by account, so three periods of one account lead to a single summary request. If an
    // account occurs more than once, its last item supplies the account type for the query.
    const accounts = new Map(items.map((item) => [item.accountId, item]));
    const rowsByAccount = await Promise.all(
      [...accounts.values()].map(async (item) => {
        // Asks for one page of at most 1000 rows per account. A single failed summary rejects the
        // whole list through `Promise.all`.
        const response = await fetchOk(`${statements}/summary?${getAccountQuery(item)}&skip=0&take=1000`);
        return ((await response.json()) as { rows: StatementRows }).rows;
      }),
    );
    // The summary isn't limited to the requested periods, so rows are matched by account and
    // statement path together. The path alone wouldn't do, as two accounts share it for the same
    // period.
    const requestedKeys = new Set(items.map((item) => `${item.accountId} ${getStatementPath(item)}`));
    const rows = rowsByAccount.flat().filter((row) =>
      requestedKeys.has(
        `${row.account_id} ${getStatementPath({
          year: row.calendar_year,
          periodType: row.period_type,
          periodDetail: row.period_detail,
          accountId: row.account_id,
          accountType: row.account_type,
        })}`,
      ),
    );
    // Counts the rows left after filtering, not those the summaries returned.
    return { rows, total_results: rows.length };
  }
  async function saveStatement(item: StatementId) {
    const file = await (await fetchOk(`${getStatementPath(item)}?${getAccountQuery(item)}`)).blob();
    const { year, periodType, periodDetail, accountId } = item;
    const name = statementFilename({
      calendar_year: year,
      period_type: periodType,
      period_detail: periodDetail,
      account_id: accountId,
    });
    await saveFile(name, file, 'application/pdf');
  }

  return {
    // Doesn't reject if some requests fail, so that the page still checks the status of the other statements.
    createBatchStatements: async (items) => {
      // Clears the message of an earlier attempt before new requests start.
      showProblem('');
      const outcomes = await Promise.allSettled(items.map(createStatement));
      // `createStatement` throws for a refused request, so with two refusals among five items the
      // page shows "2 of 5 statements could not be requested."
      const failedCount = outcomes.filter(({ status }) => status === 'rejected').length;
      if (failedCount > 0) showProblem(`${failedCount} of ${items.length} statements could not be requested.`);
    },
    getStatementsBatchQuery: (items) => reportFailure('The statements could not be loaded.', findStatements(items)),
    downloadStatements: (year, periodType, periodDetail, accountId, accountType) =>
      reportFailure(
        'The statement could not be saved.',
        saveStatement({ year, periodType, periodDetail, accountId, accountType }),
      ),
    // One failed item rejects the batch and shows the message, but downloads already started
    // aren't cancelled and may still save their files.
    downloadBatchStatements: (items) =>
      reportFailure('Some statements could not be saved.', Promise.all(items.map(saveStatement))),
  };
}
