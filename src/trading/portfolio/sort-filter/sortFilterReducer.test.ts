/*
 * Runs sequences of user actions through the reducer and checks the resulting state, then checks
 * how the form's initial state is made from a stored one. The sequences start from the same
 * default state, sorted by price.
 */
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

// The third element lists only the fields to check against something other than `start`. Choosing
// quantity after price was switched to ascending shows that a new field doesn't reverse the
// direction.
test.each<[string, SortFilterAction[], object]>([
  [
    'reverses the order by pressing the selected field',
    [{ type: 'SELECT_SORT', key: 'price' }],
    { sortDirection: Ascending },
  ],
  [
    'selects another field, which starts in ascending order',
    [
      { type: 'SELECT_SORT', key: 'price' },
      { type: 'SELECT_SORT', key: 'quantity' },
    ],
    { selectedSort: 'quantity', sortDirection: Ascending },
  ],
  [
    'selects several filter options, whose order is kept',
    [createToggleAction('SHORT'), createToggleAction('LONG')],
    { selectedFiltersByCategory: { direction: ['SHORT', 'LONG'] } },
  ],
  [
    'deselects the last option of a category',
    [createToggleAction('LONG'), createToggleAction('LONG')],
    { selectedFiltersByCategory: {} },
  ],
  [
    'resets only the filters',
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
])('updates the sort order and filters of a portfolio list when the user %s', (_title, actions, expected) => {
  // Each action gets the state that the previous one returned, as when the user presses several
  // buttons in a row.
  expect(actions.reduce(sortFilterReducer, start)).toEqual({ ...start, ...expected });
});

test('uses the default sort order of a portfolio list if none was stored', () => {
  // The expected object differs from `stored` only in the sort key, so the grouping has to
  // survive.
  const stored = { ...start, selectedSort: '', viewMode: 'Grouped' } as const;
  expect(getInitialLocalState(stored, 'quantity')).toEqual({ ...stored, selectedSort: 'quantity' });
});
