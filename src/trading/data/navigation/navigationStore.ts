import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type AvailableAssetClasses } from '../enumerations/assetClasses';

/** Lists in the portfolio. */
export type PortfolioViewKey = 'open_positions' | 'pending_orders' | 'closed_positions' | 'activity' | 'orders_history';

type NavigationState = {
  /** The selected list on the markets tab. */
  selectedWatchlist: AvailableAssetClasses;
  selectedPortfolio: PortfolioViewKey;
};

/** The lists that the user has selected. They are kept until the app is closed. */
export const navigationStore$ = createStore<NavigationState>(() => ({
  selectedWatchlist: 'FAVOURITES',
  selectedPortfolio: 'open_positions',
}));

export const useNavigationStoreValue = <Field extends keyof NavigationState>(field: Field): NavigationState[Field] =>
  useStore(navigationStore$, (state) => state[field]);
