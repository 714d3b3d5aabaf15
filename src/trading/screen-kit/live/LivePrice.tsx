import { View } from 'react-native';
import { formatPrice, PriceLine, type PriceParts, useLocale } from '~/design-system';
import { derive } from './Figure';
import { LiveLetters } from './LiveLetters';
import { type LivePriceProps } from './props';

/** A quoted price that ticks, with its pips in bold. Only those of its parts are drawn whose digits change. */
export function LivePrice({ price, pipLocation, align, ...look }: LivePriceProps) {
  const { locale } = useLocale();
  const parts = derive([price], (text) => formatPrice(text, pipLocation, locale));
  const part = (name: keyof PriceParts) => <LiveLetters text={derive([parts], (all) => all[name])} />;
  const shown = <PriceLine {...look} base={part('base')} pips={part('pips')} pipettes={part('pipettes')} />;
  return align ? <View style={{ alignItems: align === 'left' ? 'flex-start' : 'flex-end' }}>{shown}</View> : shown;
}
