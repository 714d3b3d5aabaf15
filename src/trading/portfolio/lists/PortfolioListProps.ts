/** The button of an empty list calls `onEmptyStatePress`, which opens the instruments. */
export type PortfolioListProps = { onEmptyStatePress: () => void };
