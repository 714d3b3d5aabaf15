import { type ComponentProps } from 'react';
import { Box, OrderStatus } from '~/design-system';
import { HistoryCryptoOrderSummary } from '../../components/order-summary/HistoryCryptoOrderSummary';
import { PressableCard } from '../../components/summary-card/PressableCard';
import { useAccount } from '../../data/account/AccountProvider';

type Props = Omit<ComponentProps<typeof HistoryCryptoOrderSummary>, 'currency' | 'isExpandable'> & {
  /** Shows the fills of the order. */
  onPress: () => void;
};

const executedStatuses: OrderStatus[] = [OrderStatus.FILLED, OrderStatus.PARTIALLY_FILLED];

/**
 * Card for a past order. Works with data from the gateway and the GraphQL service. Only executed orders can be pressed,
 * because the others have no fills.
 */
export function PastOrderCard({ onPress, ...order }: Props) {
  const { currency = '' } = useAccount();
  const isExpandable = executedStatuses.includes(order.status);
  return (
    <Box margin={[2]}>
      <PressableCard onPress={isExpandable ? onPress : undefined}>
        <HistoryCryptoOrderSummary {...order} currency={currency} isExpandable={isExpandable} />
      </PressableCard>
    </Box>
  );
}
