import { Price } from '~/design-system';
import { type LivePriceProps } from './props';
import { useLive } from './useLive';

/** A quoted price that ticks, with its pips in bold. */
export const LivePrice = ({ price, ...look }: LivePriceProps) => <Price {...look} price={useLive(price)} />;
