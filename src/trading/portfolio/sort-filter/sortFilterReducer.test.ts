import { SortDirection } from '~/design-system';
import {
  getDefaultSortFilterState,
  getInitialLocalState,
  type SortFilterAction,
  sortFilterReducer,
} from './sortFilterReducer';

const start = getDefaultSortFilterState('price');
const { Ascending } = SortDirection;
const createToggleAction = (optionKey: string): SortFilterAction => ({
  type: 'TOGGLE_FILTER',
  categoryKey: 'direction',
  optionKey,
});

test.each<[string, SortFilterAction[], object]>([
  [
    'reverses the order when the selected field is pressed',
    [{ type: 'SELECT_SORT', key: 'price' }],
    { sortDirection: Ascending },
  ],
  [
    'starts in ascending order when another field is selected',
    [
      { type: 'SELECT_SORT', key: 'price' },
      { type: 'SELECT_SORT', key: 'quantity' },
    ],
    { selectedSort: 'quantity', sortDirection: Ascending },
  ],
  [
    'keeps filter options in the order in which they were selected',
    [createToggleAction('SHORT'), createToggleAction('LONG')],
    { selectedFiltersByCategory: { direction: ['SHORT', 'LONG'] } },
  ],
  [
    'removes a category when its last option is deselected',
    [createToggleAction('LONG'), createToggleAction('LONG')],
    { selectedFiltersByCategory: {} },
  ],
  [
    'resets the filters without changing the order',
    [{ type: 'SELECT_SORT', key: 'quantity' }, createToggleAction('LONG'), { type: 'RESET_FILTERS' }],
    { selectedSort: 'quantity', sortDirection: Ascending, selectedFiltersByCategory: {} },
  ],
  [
    'resets everything',
    [
      { type: 'SET_VIEW_MODE', viewMode: 'Grouped' },
      createToggleAction('LONG'),
      { type: 'RESET_ALL', defaultSortKey: 'price' },
    ],
    start,
  ],
])('%s', (_title, actions, expected) => {
  expect(actions.reduce(sortFilterReducer, start)).toEqual({ ...start, ...expected });
});

test('uses the default sorting if the stored selection does not contain any', () => {
  const stored = { ...start, selectedSort: '', viewMode: 'Grouped' } as const;
  expect(getInitialLocalState(stored, 'quantity')).toEqual({ ...stored, selectedSort: 'quantity' });
});
