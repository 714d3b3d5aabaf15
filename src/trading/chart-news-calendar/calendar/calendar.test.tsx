/*
 * Tests the calendar on two levels. The first tests call the date, grouping and importance helpers
 * directly with fixed inputs. The later ones open the whole app, go to the calendar through the
 * Labs entry and check the rendered rows. Those tests share the module-level settings store, so it
 * is reset before each of them.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { pressButton } from '../../../../test/openTicket';
import { openTradingApp } from '../../../../test/openTradingApp';
import { getDayRange, getMonth, getNextMonth, getPrevMonth, getWeekDates, getWeekDay } from './calendarDates';
import {
  type EconomicCalendarEvent,
  getEventImportanceLevel,
  priorityToImpactLevels,
  transformCalendarResponse,
} from './EconomicCalendarItem';
import { economicCalendarStore$ } from './economicCalendarStore';
import { getFirstDayOfWeekFromLocale } from './getFirstDayOfWeekFromLocale';

/**
 * Supplies the required fields, so that each test only names the values it depends on.
 */
const createEvent = (fields: Partial<EconomicCalendarEvent>): EconomicCalendarEvent => ({
  id: 1,
  timestamp: 0,
  event: 'Rate',
  country: 'US',
  icon: '',
  ...fields,
});

// The timestamps are in seconds and lie around midnight: 1714608000 is 2024-05-02 00:00 UTC, and
// 1714607999 is one second earlier, on the previous day. Strings and numbers are both accepted,
// and the numeric ID 1 becomes a string.
test('groups the events in the economic calendar by UTC day', () => {
  const items = transformCalendarResponse([
    createEvent({ timestamp: '1714608000', priority: 5, actual: null, forecast: '', previous: '2%' }),
    createEvent({ id: 'b', timestamp: 1714607999 }),
    createEvent({ id: 'c', timestamp: 1714608060 }),
  ]);
  expect(Object.keys(items)).toEqual(['2024-05-02', '2024-05-01']);
  expect(items['2024-05-02']!.map(({ id, time }) => [id, time])).toEqual([
    ['1', '00:00'],
    ['c', '00:01'],
  ]);
  // A missing value is shown as a dash, while an empty string stays empty.
  expect(items['2024-05-02']![0]).toMatchObject({
    impactLevels: [true, true, true],
    actual: '-',
    forecast: '',
    previous: '2%',
  });
  // A timestamp that isn't a number must throw instead of putting the event under an invalid day.
  expect(() => transformCalendarResponse([createEvent({ timestamp: 'soon' })])).toThrow();
});

test.each([
  [undefined, 'low'],
  [0, 'low'],
  [1, 'low'],
  [2, 'medium'],
  [3, 'high'],
  [5, 'high'],
])('an economic event with priority %p has %s importance', (priority, level) =>
  expect(getEventImportanceLevel(priorityToImpactLevels(priority))).toBe(level),
);

// January 31 checks that the day is reset before the month changes, since February 31 would
// overflow into March. December checks the change of year.
test.each([
  ['2024-01-31', '2024-02-01', '2023-12-01', 'January 2024', 'Wed'],
  ['2024-12-15', '2025-01-01', '2024-11-01', 'December 2024', 'Sun'],
  ['no date', '', '', '', ''],
  ['', '', '', '', ''],
])(
  'for the date %p, returns %p as the next month and %p as the previous month',
  (date, next, previous, month, weekDay) =>
    expect([getNextMonth(date), getPrevMonth(date), getMonth(date), getWeekDay(date)]).toEqual([
      next,
      previous,
      month,
      weekDay,
    ]),
);

test("starts the calendar week on Sunday or Monday, depending on the user's locale", () => {
  // With Monday as the first day, Sunday 2024-05-05 is the last day of its week: (0 - 1 + 7) % 7 =
  // 6 days back gives 2024-04-29.
  expect([getWeekDates('2024-05-02', 1)[0], getWeekDates('2024-05-05', 1)[6]]).toEqual(['2024-04-29', '2024-05-05']);
  expect(getWeekDates('2024-05-05', 0)[0]).toBe('2024-05-05');
  // Passes `null` because `undefined` would select the default parameter, which is the runtime's
  // own `Intl.Locale`.
  const getFirstDayOnPhone = (locale: string) => getFirstDayOfWeekFromLocale(locale, null as never);
  expect(['en-US', 'EN-ca', 'en', 'en-GB', 'de'].map(getFirstDayOnPhone)).toEqual([0, 0, 1, 1, 1]);
  expect(getDayRange('2024-05-01')).toEqual({ from: 1714521600000, to: 1714607999000 });
});

describe('economic calendar', () => {
  // Passing `true` replaces the whole state. Otherwise the importance filter applied in one test
  // would still hide rows in the next.
  beforeEach(() => economicCalendarStore$.setState(economicCalendarStore$.getInitialState(), true));

  const openCalendar = async () => {
    const app = await openTradingApp();
    fireEvent.press(await screen.findByText('Labs'));
    await pressButton('Calendar');
    const waitUntil = (check: () => void) =>
      waitFor(async () => {
        await app.forward(250);
        check();
      });
    return { ...app, waitUntil };
  };
  // Event rows are told apart from other buttons by the impact markers inside them.
  const getRows = () =>
    screen.queryAllByRole('button').filter((row) => within(row).queryAllByTestId(/^impact-/).length > 0);
  // Counts the lit markers per row, which is 3 for an event of high importance.
  const getImpactLevels = () => getRows().map((row) => within(row).queryAllByTestId('impact-lit').length);

  test('filters the events in the economic calendar by importance', async () => {
    const { waitUntil } = await openCalendar();
    await waitUntil(() => expect(getRows().length).toBeGreaterThan(7));
    fireEvent.press(getRows()[0]!);
    expect(within(getRows()[0]!).getByText('Forecast')).toBeOnTheScreen();
    expect(screen.queryByTestId('economic-calendar-filter-badge')).toBeNull();

    fireEvent.press(screen.getByTestId('economic-calendar-filter-button'));
    fireEvent.press(await screen.findByRole('checkbox', { name: 'Low' }));
    fireEvent.press(screen.getByRole('checkbox', { name: 'Medium' }));
    await pressButton('Apply');
    // The set must contain exactly 3, so an empty list would fail as well.
    await waitUntil(() => expect(new Set(getImpactLevels())).toEqual(new Set([3])));
    expect(screen.getByTestId('economic-calendar-filter-badge')).toBeOnTheScreen();
    // Leaving and reopening the calendar shows that the filter outlives the screen.
    await pressButton('Back');
    await pressButton('Calendar');
    await waitUntil(() => expect(new Set(getImpactLevels())).toEqual(new Set([3])));
  });

  test('shows an error instead of an empty day if the economic calendar cannot be loaded', async () => {
    const { control, waitUntil } = await openCalendar();
    await waitUntil(() => expect(getRows().length).toBeGreaterThan(7));
    // Only one request fails, so the retry below can succeed. Changing the month selects another
    // day, which causes the new request.
    control.fault({ path: '*/calendar', kind: 'status', status: 400, times: 1 });
    await pressButton('Next month');
    await waitUntil(() => expect(screen.getByText('This could not be loaded')).toBeOnTheScreen());
    expect(screen.queryByText('No events')).toBeNull();
    await pressButton('Try again');
    await waitUntil(() => expect(getRows().length).toBeGreaterThan(7));
    await pressButton('Back to today');
    expect(screen.queryByText('Back to today')).toBeNull();
  });
});
