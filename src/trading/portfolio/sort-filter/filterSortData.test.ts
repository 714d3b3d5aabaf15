import { SortDirection } from '~/design-system';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';
import { priceStore$, receivePrices } from '../../data/prices/priceStore';
import { filterSortData } from './filterSortData';
import { getDefaultSortFilterState } from './sortFilterReducer';
import { type SortFilterState } from './SortFilterStorageProvider';
import { tabConfigs } from './tabConfigs';

type TestRecord = { id: string; [field: string]: unknown };

const details = (name: string) => ({ name, contractSize: 100_000, pipLocation: -4 }) as InstrumentDetails;
const euroTrade = { instrument: 'EURUSD', price: 1.1, quantity: 0.1, instrumentDetails: details('EUR/USD') };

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

const closed: TestRecord[] = [
  { id: 'gain', profit: 5 },
  { id: 'even', profit: 0 },
  { id: 'loss', profit: -1 },
  { id: 'none' },
];

beforeEach(() => {
  priceStore$.clear();
  receivePrices([{ instrument: 'EURUSD', timestamp: 1, bids: [{ price: 1.11 }], offers: [{ price: 1.12 }] }]);
});

const shown = (
  view: PortfolioViewKey,
  rows: TestRecord[],
  choice: Partial<SortFilterState>,
  pricedInstruments?: string[],
) =>
  filterSortData(rows, { ...getDefaultSortFilterState(''), ...choice }, tabConfigs[view], {
    pricedInstruments: pricedInstruments && new Set(pricedInstruments),
  }).map(({ id }) => id);

test.each<[string, PortfolioViewKey, TestRecord[], SortFilterState['selectedFiltersByCategory'], string[]]>([
  ['finds an instrument by its ID', 'open_positions', trades, { instruments: ['gbp_usd'] }, ['bare']],
  ['finds an instrument by its name', 'open_positions', trades, { instruments: ['germany-40'] }, ['unpriced']],
  ['filters by profit if the price is known', 'open_positions', trades, { position_state: ['in_profit'] }, ['winner']],
  ['filters by loss if the price is known', 'open_positions', trades, { position_state: ['in_loss'] }, ['loser']],
  ['ignores a level of 0', 'open_positions', trades, { '*': ['stopLoss'] }, ['loser']],
  [
    'combines the options of a category with OR',
    'open_positions',
    trades,
    { '*': ['stopLoss', 'takeProfit'] },
    ['winner', 'loser'],
  ],
  [
    'combines categories with AND',
    'open_positions',
    trades,
    { '*': ['stopLoss', 'takeProfit'], direction: ['LONG'] },
    ['winner'],
  ],
  ['filters orders by status', 'pending_orders', orders, { order_state: ['partially_filled'] }, ['part']],
  ['filters orders by take profit', 'pending_orders', orders, { order_type: ['TAKE_PROFIT'] }, ['limit']],
  ['filters market orders', 'pending_orders', orders, { order_type: ['MARKET_CLOSE'] }, ['market']],
  ['counts a profit of 0 as a gain', 'closed_positions', closed, { result: ['gains'] }, ['gain', 'even']],
  ['does not count a missing profit as a loss', 'closed_positions', closed, { result: ['losses'] }, ['loss']],
])('%s', (_title, view, rows, selectedFiltersByCategory, expected) => {
  expect(shown(view, rows, { selectedFiltersByCategory })).toEqual(expected);
});

test('filters trades by profit only if the price of their instrument is known', () => {
  const choice = { selectedFiltersByCategory: { position_state: ['in_profit'] } };
  expect(shown('open_positions', trades, choice, [])).toEqual([]);
  expect(shown('open_positions', trades, choice, ['EURUSD'])).toEqual(['winner']);
});

test.each<[string, string, SortDirection, string[]]>([
  ['numbers by value, not as text', 'quantity', SortDirection.Ascending, ['winner', 'unpriced', 'bare', 'loser']],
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
  ['instruments by name', 'instrument', SortDirection.Ascending, ['winner', 'loser', 'bare', 'unpriced']],
])('sorts %s', (_title, selectedSort, sortDirection, expected) => {
  expect(shown('open_positions', trades, { selectedSort, sortDirection })).toEqual(expected);
});

test('sorts activity by the displayed amount, not by lots', () => {
  const rows = [
    { id: 'loss', profit: -5, quantity: 2 },
    { id: 'deposit', accountBalance: 100, accountBalanceChange: 50 },
    { id: 'opening', quantity: 1 },
  ];
  const choice = { selectedSort: 'quantity', sortDirection: SortDirection.Descending };
  expect(shown('activity', rows, choice)).toEqual(['deposit', 'opening', 'loss']);
});

test('keeps the server order if the user has not selected a sorting or filter', () => {
  expect(filterSortData(trades, undefined, tabConfigs.open_positions)).toEqual(trades);
});
