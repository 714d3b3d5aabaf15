/*
 * Maps Buy to Long and any other side to Short.
 */
import { OrderDirection, Side } from '~/design-system';

export const directionOf = (side: Side): OrderDirection =>
  side === Side.Buy ? OrderDirection.Long : OrderDirection.Short;
