import { createContext, type ReactNode, useContext, useState } from 'react';
import { type SortDirection } from '~/design-system';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';

export const ViewMode = { Grouped: 'Grouped', Single: 'Single' } as const;
export type ViewMode = keyof typeof ViewMode;

/** Sort order, filters and grouping that the user has selected for a portfolio list. */
export type SortFilterState = {
  selectedSort: string;
  sortDirection: SortDirection;
  /** Selected options by category. Categories without selected options are left out. */
  selectedFiltersByCategory: Readonly<Record<string, readonly string[]>>;
  viewMode: ViewMode;
};

type SortFilterStorage = {
  getSortFilterState: (view: PortfolioViewKey) => SortFilterState | undefined;
  /** For `open_positions`, this also changes `isGrouped`. */
  setSortFilterState: (view: PortfolioViewKey, state: SortFilterState) => void;
  /** Whether the open positions are currently grouped by instrument. */
  isGrouped: boolean;
  setIsGrouped: (isGrouped: boolean) => void;
};

const SortFilterStorageContext = createContext<SortFilterStorage>({
  getSortFilterState: () => undefined,
  setSortFilterState: () => undefined,
  isGrouped: false,
  setIsGrouped: () => undefined,
});

/**
 * Stores the selected sort order, filters and grouping of each portfolio list while the account's screens are mounted.
 */
export function SortFilterStorageProvider({ children }: { children?: ReactNode }) {
  const [states, setStates] = useState<Partial<Record<PortfolioViewKey, SortFilterState>>>({});
  const [isGrouped, setIsGrouped] = useState(false);
  const storage: SortFilterStorage = {
    getSortFilterState: (view) => states[view],
    setSortFilterState(view, state) {
      setStates((previous) => ({ ...previous, [view]: state }));
      if (view === 'open_positions') setIsGrouped(state.viewMode === ViewMode.Grouped);
    },
    isGrouped,
    setIsGrouped,
  };
  return <SortFilterStorageContext value={storage}>{children}</SortFilterStorageContext>;
}

export const useSortFilterStorage = () => useContext(SortFilterStorageContext);
