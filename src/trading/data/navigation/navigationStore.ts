import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type AvailableAssetClasses } from '../enumerations/assetClasses';

export type PortfolioViewKey = 'open_positions' | 'pending_orders' | 'closed_positions' | 'activity' | 'orders_history';

type NavigationState = {
  /** Selected list on the markets tab. */
  selectedWatchlist: AvailableAssetClasses;
  selectedPortfolio: PortfolioViewKey;
};

/** Lists selected by the user. */
export const navigationStore$ = createStore<NavigationState>(() => ({
  selectedWatchlist: 'FAVOURITES',
  selectedPortfolio: 'open_positions',
}));

export const useNavigationStoreValue = <Field extends keyof NavigationState>(field: Field): NavigationState[Field] =>
  useStore(navigationStore$, (state) => state[field]);
