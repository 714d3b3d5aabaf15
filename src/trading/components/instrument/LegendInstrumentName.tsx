import { memo } from 'react';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { clipped, flat } from '../../screen-kit/live/flat';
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
  return (
    <InstrumentTextWrapper>
      <Text
        size={TextSize.size14}
        weight={TextWeight.Bold}
        variant={marketHalted ? TextVariant.Tertiary : TextVariant.Primary}
        numberOfLines={1}
        ellipsizeMode="tail"
        style={[flat, clipped]}
      >
        {instrumentName}
      </Text>
    </InstrumentTextWrapper>
  );
});
