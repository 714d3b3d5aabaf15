import { type PortfolioViewKey } from '../../data/navigation/navigationStore';

/** Portfolio tabs in display order. The keys are also the message keys for their labels. */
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
