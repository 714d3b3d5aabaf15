import { type FeAdminStatementsApi, type StatementBatchItem, statementFilename } from '~/hub';
import { saveFile } from '~/platform/files';
import { type Client, getClientHeaders } from './sandboxControl';

type StatementId = Pick<StatementBatchItem, 'year' | 'periodType' | 'periodDetail' | 'accountId' | 'accountType'>;
type StatementRows = Awaited<ReturnType<FeAdminStatementsApi['getStatementsBatchQuery']>>['rows'];

const statements = '/api/v1/statements';
const getStatementPath = ({ year, periodType, periodDetail }: StatementId) =>
  [statements, year, ...(periodType === 'a' ? [] : [periodType, periodDetail])].join('/');
const getAccountQuery = ({ accountId, accountType }: StatementId) => new URLSearchParams({ accountId, accountType });

/** It is being made, or ready: then there is nothing to do. */
const isAlreadyRequested = ({ status }: Response) => status === 409 || status === 422;

/**
 * The back office's own calls for statements. What fails is told to the staff here; the page keeps what it knows.
 */
export function createFeAdminStatementsApi(client: Client, tell: (problem: string) => void): FeAdminStatementsApi {
  const headers = getClientHeaders(client);

  async function read(address: string) {
    const reply = await fetch(address, { headers });
    if (!reply.ok) throw new Error(`The sandbox answered with ${reply.status}`);
    return reply;
  }
  const telling = <Answer>(problem: string, work: Promise<Answer>) =>
    work.catch((error: unknown) => {
      tell(problem);
      throw error;
    });

  async function create(item: StatementBatchItem) {
    const { accountId, accountType, accountCreatedTime, currency } = item;
    const reply = await fetch(getStatementPath(item), {
      method: 'POST',
      headers: { ...headers, 'content-type': 'application/json' },
      body: JSON.stringify({ accountId, accountType, accountCreatedTime, currency }),
    });
    if (!reply.ok && !isAlreadyRequested(reply)) throw new Error(`The sandbox answered with ${reply.status}`);
  }
  async function find(items: StatementBatchItem[]) {
    const accounts = new Map(items.map((item) => [item.accountId, item]));
    const answers = await Promise.all(
      [...accounts.values()].map(async (item) => {
        const reply = await read(`${statements}/summary?${getAccountQuery(item)}&skip=0&take=1000`);
        return ((await reply.json()) as { rows: StatementRows }).rows;
      }),
    );
    const wanted = new Set(items.map((item) => `${item.accountId} ${getStatementPath(item)}`));
    const rows = answers.flat().filter((row) =>
      wanted.has(
        `${row.account_id} ${getStatementPath({
          year: row.calendar_year,
          periodType: row.period_type,
          periodDetail: row.period_detail,
          accountId: row.account_id,
          accountType: row.account_type,
        })}`,
      ),
    );
    return { rows, total_results: rows.length };
  }
  async function save(item: StatementId) {
    const file = await (await read(`${getStatementPath(item)}?${getAccountQuery(item)}`)).blob();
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
    // One that is refused doesn't keep the others from being followed.
    createBatchStatements: async (items) => {
      tell('');
      const outcomes = await Promise.allSettled(items.map(create));
      const refused = outcomes.filter(({ status }) => status === 'rejected').length;
      if (refused > 0) tell(`${refused} of ${items.length} statements could not be requested.`);
    },
    getStatementsBatchQuery: (items) => telling('The statements could not be looked up.', find(items)),
    downloadStatements: (year, periodType, periodDetail, accountId, accountType) =>
      telling('The statement could not be saved.', save({ year, periodType, periodDetail, accountId, accountType })),
    downloadBatchStatements: (items) => telling('Not every statement could be saved.', Promise.all(items.map(save))),
  };
}
