import { useReducer } from 'react';
import { SortDirection } from '~/design-system';
import { type SortFilterState, ViewMode } from './SortFilterStorageProvider';

export const SortFilterActionType = {
  SelectSort: 'SELECT_SORT',
  ToggleFilter: 'TOGGLE_FILTER',
  ResetAll: 'RESET_ALL',
  ResetFilters: 'RESET_FILTERS',
  SetViewMode: 'SET_VIEW_MODE',
  Sync: 'SYNC',
} as const;

export type SortFilterAction =
  | { type: 'SELECT_SORT'; key: string }
  | { type: 'TOGGLE_FILTER'; categoryKey: string; optionKey: string }
  | { type: 'RESET_ALL'; defaultSortKey: string }
  | { type: 'RESET_FILTERS' }
  | { type: 'SET_VIEW_MODE'; viewMode: ViewMode }
  | { type: 'SYNC'; state: SortFilterState };

/** Returns the default state: no filters, no grouping, and the server's order, newest first. */
export const getDefaultSortFilterState = (selectedSort: string): SortFilterState => ({
  selectedSort,
  sortDirection: SortDirection.Descending,
  selectedFiltersByCategory: {},
  viewMode: ViewMode.Single,
});

const oppositeDirections = {
  [SortDirection.Ascending]: SortDirection.Descending,
  [SortDirection.Descending]: SortDirection.Ascending,
};

/** Selects or deselects an option. Categories without selected options are left out. */
function toggleFilterOption(
  selected: SortFilterState['selectedFiltersByCategory'],
  categoryKey: string,
  optionKey: string,
) {
  const { [categoryKey]: options = [], ...others } = selected;
  const next = options.includes(optionKey) ? options.filter((key) => key !== optionKey) : [...options, optionKey];
  return next.length > 0 ? { ...others, [categoryKey]: next } : others;
}

/** Updates the options selected in the form. They don't affect the list until the user presses "Apply". */
export function sortFilterReducer(state: SortFilterState, action: SortFilterAction): SortFilterState {
  switch (action.type) {
    case 'SELECT_SORT': {
      const isSame = action.key === state.selectedSort;
      return {
        ...state,
        selectedSort: action.key,
        sortDirection: isSame ? oppositeDirections[state.sortDirection] : SortDirection.Ascending,
      };
    }
    case 'TOGGLE_FILTER': {
      const { categoryKey, optionKey } = action;
      return {
        ...state,
        selectedFiltersByCategory: toggleFilterOption(state.selectedFiltersByCategory, categoryKey, optionKey),
      };
    }
    case 'RESET_ALL':
      return getDefaultSortFilterState(action.defaultSortKey);
    case 'RESET_FILTERS':
      return { ...state, selectedFiltersByCategory: {} };
    case 'SET_VIEW_MODE':
      return { ...state, viewMode: action.viewMode };
    case 'SYNC':
      return action.state;
    default:
      return state;
  }
}

/** Returns the initial state of the form: the stored options, with defaults for missing values. */
export const getInitialLocalState = (
  stored: Partial<SortFilterState> | undefined,
  defaultSortKey: string,
): SortFilterState => {
  const defaults = getDefaultSortFilterState(defaultSortKey);
  return { ...defaults, ...stored, selectedSort: stored?.selectedSort || defaultSortKey };
};

export function useSortFilterReducer(initialState: Partial<SortFilterState> | undefined, defaultSortKey: string) {
  return useReducer(sortFilterReducer, undefined, () => getInitialLocalState(initialState, defaultSortKey));
}
