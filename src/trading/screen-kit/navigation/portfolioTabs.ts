import { type PortfolioViewKey } from '../../data/navigation/navigationStore';

/** The lists of the portfolio in display order. Each key is also the message key of the list's name. */
export const PORTFOLIO_TAB_KEYS: readonly PortfolioViewKey[] = [
  'open_positions',
  'pending_orders',
  'closed_positions',
  'activity',
  'orders_history',
];
export const DEFAULT_PORTFOLIO_TAB: PortfolioViewKey = 'open_positions';

export const getPortfolioTabKey = (text: string | undefined): PortfolioViewKey =>
  PORTFOLIO_TAB_KEYS.find((key) => key === text) ?? DEFAULT_PORTFOLIO_TAB;
