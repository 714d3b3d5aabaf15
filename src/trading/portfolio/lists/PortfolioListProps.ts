/** A list of the portfolio; the action of its empty state leads to the instruments. */
export type PortfolioListProps = { onEmptyStatePress: () => void };
