import { View } from 'react-native';
import { Price } from '~/design-system';
import { type LivePriceProps } from './props';
import { useLive } from './useLive';

/** A quoted price that ticks, with its pips in bold. */
export function LivePrice({ price, align, ...look }: LivePriceProps) {
  const shown = <Price {...look} price={useLive(price)} />;
  return align ? <View style={{ alignItems: align === 'left' ? 'flex-start' : 'flex-end' }}>{shown}</View> : shown;
}
