/** The button in an empty list calls `onEmptyStatePress`, which opens the instruments tab. */
export type PortfolioListProps = { onEmptyStatePress: () => void };
