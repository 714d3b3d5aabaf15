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
  ['an instrument is found by its id', 'open_positions', trades, { instruments: ['gbp_usd'] }, ['bare']],
  ['or by its name', 'open_positions', trades, { instruments: ['germany-40'] }, ['unpriced']],
  ['a profit needs a price', 'open_positions', trades, { position_state: ['in_profit'] }, ['winner']],
  ['so does a loss', 'open_positions', trades, { position_state: ['in_loss'] }, ['loser']],
  ['a level of 0 is none', 'open_positions', trades, { '*': ['stopLoss'] }, ['loser']],
  ['options of a category add up', 'open_positions', trades, { '*': ['stopLoss', 'takeProfit'] }, ['winner', 'loser']],
  [
    'categories narrow each other',
    'open_positions',
    trades,
    { '*': ['stopLoss', 'takeProfit'], direction: ['LONG'] },
    ['winner'],
  ],
  ['a state of an order', 'pending_orders', orders, { order_state: ['partially_filled'] }, ['part']],
  ['levels and the type of an order', 'pending_orders', orders, { order_type: ['TAKE_PROFIT'] }, ['limit']],
  ['of the market type', 'pending_orders', orders, { order_type: ['MARKET_CLOSE'] }, ['market']],
  ['nothing lost is a gain', 'closed_positions', closed, { result: ['gains'] }, ['gain', 'even']],
  ['a missing profit is no loss', 'closed_positions', closed, { result: ['losses'] }, ['loss']],
])('%s', (_title, view, rows, selectedFiltersByCategory, expected) => {
  expect(shown(view, rows, { selectedFiltersByCategory })).toEqual(expected);
});

test('a trade is judged by its profit only once its price is known', () => {
  const choice = { selectedFiltersByCategory: { position_state: ['in_profit'] } };
  expect(shown('open_positions', trades, choice, [])).toEqual([]);
  expect(shown('open_positions', trades, choice, ['EURUSD'])).toEqual(['winner']);
});

test.each<[string, string, SortDirection, string[]]>([
  ['numbers, not texts', 'quantity', SortDirection.Ascending, ['winner', 'unpriced', 'bare', 'loser']],
  ['equal ones stay as they came', 'quantity', SortDirection.Descending, ['loser', 'unpriced', 'bare', 'winner']],
  ['what is missing comes last', 'creationTime', SortDirection.Ascending, ['loser', 'unpriced', 'winner', 'bare']],
  ['in either direction', 'creationTime', SortDirection.Descending, ['winner', 'unpriced', 'loser', 'bare']],
  ['instruments by their names', 'instrument', SortDirection.Ascending, ['winner', 'loser', 'bare', 'unpriced']],
])('sorted: %s', (_title, selectedSort, sortDirection, expected) => {
  expect(shown('open_positions', trades, { selectedSort, sortDirection })).toEqual(expected);
});

test('activity is sorted by the money that it shows, not by lots', () => {
  const rows = [
    { id: 'loss', profit: -5, quantity: 2 },
    { id: 'deposit', accountBalance: 100, accountBalanceChange: 50 },
    { id: 'opening', quantity: 1 },
  ];
  const choice = { selectedSort: 'quantity', sortDirection: SortDirection.Descending };
  expect(shown('activity', rows, choice)).toEqual(['deposit', 'opening', 'loss']);
});

test('without a choice the records stay as the server sent them', () => {
  expect(filterSortData(trades, undefined, tabConfigs.open_positions)).toEqual(trades);
});
