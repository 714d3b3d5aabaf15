import { memo } from 'react';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { useIsNarrow } from '../../screen-kit/device/useIsNarrow';
import { clipped, flat } from '../../screen-kit/live/flat';
import { usePriceLetters } from '../price-parts/usePriceLetters';
import { InstrumentTextWrapper } from './nameLine';

export interface LegendInstrumentNameProps {
  instrumentName: string;
  marketHalted?: boolean;
}

/** The name in a row of a list. */
export const LegendInstrumentName = memo(function LegendInstrumentName({
  instrumentName,
  marketHalted,
}: LegendInstrumentNameProps) {
  const isNarrow = useIsNarrow();
  const mostLetters = usePriceLetters();
  return (
    <InstrumentTextWrapper>
      <Text
        size={TextSize.size14}
        weight={TextWeight.Bold}
        variant={marketHalted ? TextVariant.Tertiary : TextVariant.Primary}
        numberOfLines={1}
        // Any larger, a pair of currencies would be cut.
        maxFontSizeMultiplier={isNarrow ? 1.2 : mostLetters}
        ellipsizeMode="tail"
        style={[flat, clipped]}
      >
        {instrumentName}
      </Text>
    </InstrumentTextWrapper>
  );
});
