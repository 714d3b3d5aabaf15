/*
 * Checks how a selection of accounts and periods becomes batch requests, and how returned rows are
 * grouped and turned back into requests. Expected values are written as literal arrays, so the
 * order of accounts and periods is part of what is tested. The last table covers the step before
 * that, where omitted years or months are filled in from fixed period bounds.
 */
import { calculateBounds } from '../periods/statementPeriods';
import { type StatementSummaryRow } from '../requests/statement';
import {
  aggregatePdfRowsByAccount,
  getBatchFailedStatmenets,
  getBatchStatusQueries,
  getBatchSuccessStatmenets,
} from './statementBatch';
import { resolveTimeRange } from './resolveTimeRange';

/**
 * Takes only the ID, so it can be passed straight to map, whose extra index argument is ignored.
 */
const account = (accountId: string) => ({ accountId, accountType: 'mt5', currency: 'USD', createdTime: '2023-05-20' });

test('requests monthly statements only for the first of the selected years', () => {
  const items = getBatchStatusQueries({ periodType: 'm', years: ['2024', '2023'], months: ['3', '1'] }, [
    account('2'),
    account('1'),
  ]);
  // Accounts keep their input order, and so do the months within each account. The year 2023
  // yields nothing, because months are combined with years[0] only.
  expect(items.map(({ accountId, year, periodDetail }) => [accountId, year, periodDetail])).toEqual([
    ['2', 2024, 3],
    ['2', 2024, 1],
    ['1', 2024, 3],
    ['1', 2024, 1],
  ]);
  // For annual statements the selected month 3 is ignored. Each year gives one item with
  // periodDetail 0.
  const years = getBatchStatusQueries({ periodType: 'a', years: ['2024', '2023'], months: ['3'] }, [account('1')]);
  expect(years).toMatchObject([
    { year: 2024, periodDetail: 0, force: false },
    { year: 2023, periodDetail: 0, force: false },
  ]);
});

test('groups statements by account, sorted by month', () => {
  const row = (account_id: string, period_detail: number, task_status: StatementSummaryRow['task_status']) => ({
    account_id,
    account_type: 'mt5' as const,
    calendar_year: 2024,
    period_type: 'm' as const,
    period_detail,
    task_status,
    updated_at: '',
  });
  // The row of account "other" matches none of the accounts passed below, so it must not appear in
  // any group.
  const rows = [
    row('20', 3, 'success'),
    row('20', 1, 'failure'),
    row('other', 1, 'success'),
    row('001-1', 2, 'queued'),
  ];
  // The IDs go in as 001-1, 20, 3 and come out as 3, 20, 001-1. "001-1" is not an integer key, so
  // it follows the numeric ones. Account 3 has no rows but still gets a group.
  const groups = aggregatePdfRowsByAccount(rows, ['001-1', '20', '3'].map(account), 'm');
  expect(
    groups.map(({ accountId, rows: accountRows }) => [accountId, accountRows.map((item) => item.period_detail)]),
  ).toEqual([
    ['3', []],
    ['20', [1, 3]],
    ['001-1', [2]],
  ]);
  expect(getBatchFailedStatmenets(groups)).toMatchObject([{ accountId: '20', periodDetail: 1, force: true }]);
  // toEqual treats undefined properties as absent, so overriding both flags with undefined matches
  // an item that never had them.
  expect(getBatchSuccessStatmenets(groups)).toEqual([
    {
      ...getBatchStatusQueries({ periodType: 'm', years: ['2024'], months: ['3'] }, [account('20')])[0],
      force: undefined,
      experimental: undefined,
    },
  ]);
});

/**
 * Date months count from 0, so this account was opened on 20 May 2023 and today is 10 February
 * 2024. The latest completed month is January 2024 and the latest completed year is 2023.
 */
const statementBounds = calculateBounds(new Date(2023, 4, 20), new Date(2024, 1, 10));
const newAccountBounds = calculateBounds(new Date(2024, 0, 20), new Date(2024, 1, 10));
// Each row holds a description, the selection, the bounds and the expected pair of year and month
// lists. If only 2023 is chosen, the month defaults to December, the last one of that year.
test.each([
  ['an empty selection', { periodType: 'm' }, statementBounds, [['2024'], ['1']]],
  ['a year without months', { periodType: 'm', years: ['2023'] }, statementBounds, [['2023'], ['12']]],
  [
    'selected months of a year',
    { periodType: 'm', years: ['2023'], months: ['7', '5'] },
    statementBounds,
    [['2023'], ['7', '5']],
  ],
  ['annual statements', { periodType: 'a' }, statementBounds, [['2023'], []]],
  ['annual statements if no year is over', { periodType: 'a' }, newAccountBounds, [[], []]],
  ['an empty list of accounts', { periodType: 'm' }, undefined, [[], []]],
] as const)(
  'determines the years and months of the statements to request for %s',
  (_what, choice, within, expected) => {
    const { years, months } = resolveTimeRange(choice, within);
    expect([years, months]).toEqual(expected);
  },
);
