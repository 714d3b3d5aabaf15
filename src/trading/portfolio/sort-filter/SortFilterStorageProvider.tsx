import { createContext, type ReactNode, useContext, useState } from 'react';
import { type SortDirection } from '~/design-system';
import { type PortfolioViewKey } from '../../data/navigation/navigationStore';

export const ViewMode = { Grouped: 'Grouped', Single: 'Single' } as const;
export type ViewMode = keyof typeof ViewMode;

/** How the user wants to see one of the portfolio's lists. */
export type SortFilterState = {
  selectedSort: string;
  sortDirection: SortDirection;
  /** The ticked options by category. A category without one is missing. */
  selectedFiltersByCategory: Readonly<Record<string, readonly string[]>>;
  viewMode: ViewMode;
};

type SortFilterStorage = {
  getSortFilterState: (view: PortfolioViewKey) => SortFilterState | undefined;
  /** For the open positions it also decides whether they are grouped. */
  setSortFilterState: (view: PortfolioViewKey, state: SortFilterState) => void;
  /** Whether the open positions stand by instrument at present. */
  isGrouped: boolean;
  setIsGrouped: (isGrouped: boolean) => void;
};

const SortFilterStorageContext = createContext<SortFilterStorage>({
  getSortFilterState: () => undefined,
  setSortFilterState: () => undefined,
  isGrouped: false,
  setIsGrouped: () => undefined,
});

/** Keeps the choices for each list as long as the account's screens are there. */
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
