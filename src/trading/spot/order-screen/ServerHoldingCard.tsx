import { AmountCard } from './HoldingAmountCard';
import { useServerHolding } from './useServerHolding';

/**
 * Shows how much of a coin the account holds, with data from the GraphQL service. Renders nothing if the account
 * doesn't hold the coin.
 */
export function ServerHoldingCard({ symbol, name }: { symbol: string; name: string }) {
  const { holding } = useServerHolding(symbol);
  return holding ? <AmountCard name={name} quantity={holding.quantity} value={holding.totalValue} /> : null;
}
