/*
 * Checks filtering and sorting against the real configs of the portfolio tabs, so a change to a
 * tab's options can break these tests as well as a change to `filterSortData`. Small sets of
 * records go through the `shown` helper, which fills in a default state and returns only the IDs,
 * in order. Filters for profit or loss also depend on the shared price store, which is refilled
 * before each test.
 */
import { SortDirection } from '~/design-system';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { priceStore$, storePrices } from '../../data/prices/priceStore';
import { filterSortData } from './filterSortData';
import { getDefaultSortFilterState } from './sortFilterReducer';
import { type SortFilterState } from './SortFilterStorageProvider';
import { tabConfigs } from './tabConfigs';

type TestRecord = { id: string; [field: string]: unknown };

const details = (name: string) => ({ name, contractSize: 100_000, pipLocation: -4 }) as InstrumentDetails;
const euroTrade = { instrument: 'EURUSD', price: 1.1, quantity: 0.1, instrumentDetails: details('EUR/USD') };

/**
 * `winner` is long and `loser` is short from 1.1, and both quotes stored below, 1.11 and 1.12, are
 * higher, so the signs of their profits are clear. The other two have no stored price. `stopLoss:
 * 0` checks that zero doesn't count as a stop loss, and `bare` lacks the details and the creation
 * time.
 */
const trades: TestRecord[] = [
  { ...euroTrade, id: 'winner', direction: 'LONG', creationTime: 3, stopLoss: 0, takeProfit: 1.2 },
  { ...euroTrade, id: 'loser', direction: 'SHORT', creationTime: 1, quantity: 10, stopLoss: 1.3 },
  {
    id: 'unpriced',
    instrument: 'DE40EUR',
    instrumentDetails: details('Germany 40'),
    direction: 'LONG',
    price: 18_000,
    quantity: 2,
    creationTime: 2,
  },
  { id: 'bare', instrument: 'GBPUSD', direction: 'SHORT', price: 1.3, quantity: 2 },
];

const orders: TestRecord[] = [
  { id: 'limit', instrument: 'BTCUSD', type: 'LIMIT', status: 'PENDING', takeProfit: 70_000, direction: 'LONG' },
  { id: 'part', instrument: 'EURUSD', type: 'STOP', status: 'PARTIALLY_FILLED', stopLoss: 1, direction: 'SHORT' },
  { id: 'market', instrument: 'GBPUSD', type: 'MARKET', status: 'PENDING', takeProfit: 0, direction: 'SHORT' },
];

/**
 * Covers both sides of the boundary and the boundary itself: 0 counts as a gain, and `none` has to
 * appear in neither result.
 */
const closed: TestRecord[] = [
  { id: 'gain', profit: 5 },
  { id: 'even', profit: 0 },
  { id: 'loss', profit: -1 },
  { id: 'none' },
];

beforeEach(() => {
  priceStore$.clear();
  storePrices([{ instrument: 'EURUSD', timestamp: 1, bids: [{ price: 1.11 }], offers: [{ price: 1.12 }] }]);
});

/**
 * Leaving out `pricedInstruments` turns off the check against that set, whereas an empty array
 * becomes an empty set, which rejects every trade for options that need a price.
 */
const shown = (
  view: PortfolioViewKey,
  rows: TestRecord[],
  choice: Partial<SortFilterState>,
  pricedInstruments?: string[],
) =>
  filterSortData(rows, { ...getDefaultSortFilterState(''), ...choice }, tabConfigs[view], {
    pricedInstruments: pricedInstruments && new Set(pricedInstruments),
  }).map(({ id }) => id);

// Options within a category are alternatives, but all categories have to match: `loser` passes
// through its stop loss and is then dropped by `direction: ['LONG']`. No record has a field named
// `*`, so the options of that category can't match by comparing a field.
test.each<[string, PortfolioViewKey, TestRecord[], SortFilterState['selectedFiltersByCategory'], string[]]>([
  ['an instrument ID', 'open_positions', trades, { instruments: ['gbp_usd'] }, ['bare']],
  ['an instrument name', 'open_positions', trades, { instruments: ['germany-40'] }, ['unpriced']],
  ['trades in profit, if the price is known', 'open_positions', trades, { position_state: ['in_profit'] }, ['winner']],
  ['trades in loss, if the price is known', 'open_positions', trades, { position_state: ['in_loss'] }, ['loser']],
  ['a stop loss, which must not be 0', 'open_positions', trades, { '*': ['stopLoss'] }, ['loser']],
  [
    'one of several options in a category',
    'open_positions',
    trades,
    { '*': ['stopLoss', 'takeProfit'] },
    ['winner', 'loser'],
  ],
  [
    'options in several categories at once',
    'open_positions',
    trades,
    { '*': ['stopLoss', 'takeProfit'], direction: ['LONG'] },
    ['winner'],
  ],
  ['partially filled orders', 'pending_orders', orders, { order_state: ['partially_filled'] }, ['part']],
  ['orders with a take profit', 'pending_orders', orders, { order_type: ['TAKE_PROFIT'] }, ['limit']],
  ['market orders', 'pending_orders', orders, { order_type: ['MARKET_CLOSE'] }, ['market']],
  ['gains, which include a profit of 0', 'closed_positions', closed, { result: ['gains'] }, ['gain', 'even']],
  ['losses, which exclude a missing profit', 'closed_positions', closed, { result: ['losses'] }, ['loss']],
])(
  'shows only the trades or orders that match the filter for %s',
  (_title, view, rows, selectedFiltersByCategory, expected) => {
    expect(shown(view, rows, { selectedFiltersByCategory })).toEqual(expected);
  },
);

test('filters trades by profit only if the price of their instrument is known', () => {
  const choice = { selectedFiltersByCategory: { position_state: ['in_profit'] } };
  // EURUSD has a price in the store here, so the empty result comes from the set alone.
  expect(shown('open_positions', trades, choice, [])).toEqual([]);
  expect(shown('open_positions', trades, choice, ['EURUSD'])).toEqual(['winner']);
});

// The quantities are 0.1, 10, 2 and 2. Descending order keeps `unpriced` before `bare`, which
// reversing the ascending result would not. In the last case, the ID DE40EUR would sort first, but
// the name Germany 40 sorts last.
test.each<[string, string, SortDirection, string[]]>([
  [
    'numbers compared by value, not as text',
    'quantity',
    SortDirection.Ascending,
    ['winner', 'unpriced', 'bare', 'loser'],
  ],
  [
    'equal values in their original order',
    'quantity',
    SortDirection.Descending,
    ['loser', 'unpriced', 'bare', 'winner'],
  ],
  [
    'missing values last in ascending order',
    'creationTime',
    SortDirection.Ascending,
    ['loser', 'unpriced', 'winner', 'bare'],
  ],
  [
    'missing values last in descending order',
    'creationTime',
    SortDirection.Descending,
    ['winner', 'unpriced', 'loser', 'bare'],
  ],
  ['instruments compared by name', 'instrument', SortDirection.Ascending, ['winner', 'loser', 'bare', 'unpriced']],
])('sorts open trades by the selected column, with %s', (_title, selectedSort, sortDirection, expected) => {
  expect(shown('open_positions', trades, { selectedSort, sortDirection })).toEqual(expected);
});

test('sorts the account activity by the displayed amount, not by lots', () => {
  // By `quantity` alone, the descending order would be the exact reverse: `loss` with 2, `opening`
  // with 1, and `deposit` last without a value. `opening` has no profit or balance change, yet is
  // expected between 50 and -5 instead of last.
  const rows = [
    { id: 'loss', profit: -5, quantity: 2 },
    { id: 'deposit', accountBalance: 100, accountBalanceChange: 50 },
    { id: 'opening', quantity: 1 },
  ];
  const choice = { selectedSort: 'quantity', sortDirection: SortDirection.Descending };
  expect(shown('activity', rows, choice)).toEqual(['deposit', 'opening', 'loss']);
});

test('keeps the server order if the user has selected neither a sort order nor a filter', () => {
  expect(filterSortData(trades, undefined, tabConfigs.open_positions)).toEqual(trades);
});
