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
    'a press on the chosen field turns the order round',
    [{ type: 'SELECT_SORT', key: 'price' }],
    { sortDirection: Ascending },
  ],
  [
    'another field begins ascending',
    [
      { type: 'SELECT_SORT', key: 'price' },
      { type: 'SELECT_SORT', key: 'quantity' },
    ],
    { selectedSort: 'quantity', sortDirection: Ascending },
  ],
  [
    'options stand in the order in which they were ticked',
    [createToggleAction('SHORT'), createToggleAction('LONG')],
    { selectedFiltersByCategory: { direction: ['SHORT', 'LONG'] } },
  ],
  [
    'a category without options goes',
    [createToggleAction('LONG'), createToggleAction('LONG')],
    { selectedFiltersByCategory: {} },
  ],
  [
    'the filters alone are reset',
    [{ type: 'SELECT_SORT', key: 'quantity' }, createToggleAction('LONG'), { type: 'RESET_FILTERS' }],
    { selectedSort: 'quantity', sortDirection: Ascending, selectedFiltersByCategory: {} },
  ],
  [
    'or everything',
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

test('a stored choice without a field begins with the default one', () => {
  const stored = { ...start, selectedSort: '', viewMode: 'Grouped' } as const;
  expect(getInitialLocalState(stored, 'quantity')).toEqual({ ...stored, selectedSort: 'quantity' });
});
