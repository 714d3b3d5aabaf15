import { AmountCard } from './HoldingAmountCard';
import { useServerHolding } from './useServerHolding';

/** How much of a coin is held, as the GraphQL service tells it; nothing where none is. */
export function ServerHoldingCard({ symbol, name }: { symbol: string; name: string }) {
  const { holding } = useServerHolding(symbol);
  return holding ? <AmountCard name={name} quantity={holding.quantity} value={holding.totalValue} /> : null;
}
