/*
 * Checks which statement periods count as completed between two dates and how a partial or
 * unavailable choice is resolved to one of them. The expected bounds come from `calculateBounds`,
 * whose result is then passed to `resolvePeriod`, so the later cases also depend on the first
 * function.
 */
import { calculateBounds, canCalculateBounds, resolvePeriod } from './statementPeriods';

/**
 * Text without an offset is read as local time. At noon, the local and UTC dates agree in time
 * zones less than 12 hours from UTC.
 */
const day = (text: string) => new Date(`${text}T12:00:00`);
const createRange = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

// The period containing the opening date counts, the one containing `now` doesn't. From 2023-05-20
// to 2024-02-10, that gives May to December and January, and quarters 2 to 4.
test.each([
  {
    opened: '2023-05-20',
    now: '2024-02-10',
    months: { 2024: [1], 2023: createRange(5, 12) },
    quarters: { 2023: [2, 3, 4] },
    years: [2023],
  },
  { opened: '2024-01-15', now: '2024-02-01', months: { 2024: [1] }, quarters: {}, years: [] },
  { opened: '2023-12-31', now: '2024-01-01', months: { 2023: [12] }, quarters: { 2023: [4] }, years: [2023] },
  { opened: '2024-03-10', now: '2024-07-04', months: { 2024: [3, 4, 5, 6] }, quarters: { 2024: [1, 2] }, years: [] },
  {
    opened: '2022-11-30',
    now: '2025-01-15',
    months: { 2024: createRange(1, 12), 2023: createRange(1, 12), 2022: [11, 12] },
    quarters: { 2024: createRange(1, 4), 2023: createRange(1, 4), 2022: [4] },
    years: [2024, 2023, 2022],
  },
])(
  'for an account opened on $opened, returns the statement periods that are over on $now',
  ({ opened, now, months, quarters, years }) => {
    const bounds = calculateBounds(day(opened), day(now));
    const byYear = (type: 'm' | 'q') => Object.fromEntries(bounds[type].map(({ year, details }) => [year, details]));
    expect([byYear('m'), byYear('q'), bounds.a.map(({ year }) => year)]).toEqual([months, quarters, years]);
    // The order of the two dates must not matter.
    expect(calculateBounds(day(now), day(opened))).toEqual(bounds);
  },
);

test('an account has no statement periods during its first month', () => {
  // These dates are 30 days apart but share a calendar month, which is what counts. 2023-12-31 and
  // 2024-01-01 above are one day apart and do have bounds.
  const dates = [day('2024-01-01'), day('2024-01-31')] as const;
  expect(canCalculateBounds(...dates)).toBe(false);
  expect(() => calculateBounds(...dates)).toThrow('Cannot calculate bounds for a period of a month or less.');
});

const statementBounds = calculateBounds(day('2023-05-20'), day('2024-02-10'));
test.each([
  ['an empty selection', {}, [2024, 'm', 1]],
  ['a year without a month', { calendar_year: 2023 }, [2023, 'm', 12]],
  ['a completed month', { calendar_year: 2023, period_detail: 5 }, [2023, 'm', 5]],
  ['a month before the account was opened', { calendar_year: 2023, period_detail: 4 }, [2023, 'm', 12]],
  ['quarters of a year without completed quarters', { period_type: 'q', calendar_year: 2024 }, [2023, 'q', 4]],
  ['a year after the last completed one', { period_type: 'a', calendar_year: 2024 }, [2023, 'a', 0]],
  ['a year before the first one', { period_type: 'a', calendar_year: 2019 }, [2023, 'a', 0]],
] as const)('resolves %s to a completed statement period', (_what, choice, expected) => {
  // April 2023 isn't among months 5 to 12, so the latest month, 12, replaces it. 2019 precedes
  // every available year, so the earliest one, 2023, is used.
  const { calendar_year, period_type, period_detail } = resolvePeriod(choice, statementBounds);
  expect([calendar_year, period_type, period_detail]).toEqual(expected);
});

test.each([
  ['monthly statements', '2023-05-20', {}, [2023, 'm', 11]],
  ['annual statements', '2022-05-20', { period_type: 'a' }, [2022, 'a', 0]],
  ['a selected month', '2023-05-20', { calendar_year: 2023, period_detail: 12 }, [2023, 'm', 12]],
  ['a new account with a single month', '2023-12-20', {}, [2023, 'm', 12]],
] as const)(
  "on New Year's morning in Tokyo, prefers statement periods that are also over in UTC (%s)",
  (_what, opened, choice, expected) => {
    // At 08:00 on 1 January in Tokyo (UTC+9), it is 23:00 on 31 December in UTC. December is over
    // only locally, so the default is November, but an explicit choice of 12 is kept.
    const { calendar_year, period_type, period_detail } = resolvePeriod(
      choice,
      calculateBounds(day(opened), new Date('2024-01-01T08:00')),
    );
    expect([calendar_year, period_type, period_detail]).toEqual(expected);
  },
);

test('falls back to monthly statements if there are no completed periods of the selected type', () => {
  // No full year is over yet, so the type becomes monthly. 2023 is before the only available year,
  // which leaves January 2024.
  const young = calculateBounds(day('2024-01-15'), day('2024-02-01'));
  expect(resolvePeriod({ period_type: 'a', calendar_year: 2023 }, young)).toEqual({
    calendar_year: 2024,
    period_type: 'm',
    period_detail: 1,
  });
});
