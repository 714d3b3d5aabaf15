/*
 * Shows an instrument name on one line in bold, clipped with an ellipsis at the end if it doesn't
 * fit. The screen width and the shared price font limit together decide how far the user's font
 * setting may enlarge the name.
 */
import { memo } from 'react';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { clipOverflow, staticPosition } from '../../screen-kit/live/webStyles';
import { useMaxPriceFontScale } from '../price-parts/useMaxPriceFontScale';
import { InstrumentTextWrapper } from './InstrumentNameWrapper';

export interface LegendInstrumentNameProps {
  instrumentName: string;
  /**
   * Only dims the name. No icon or label is added here.
   */
  marketHalted?: boolean;
}

/**
 * Memoized, so a parent's re-render with equal props doesn't render the name again.
 */
export const LegendInstrumentName = memo(function LegendInstrumentName({
  instrumentName,
  marketHalted,
}: LegendInstrumentNameProps) {
  const isNarrow = useIsNarrowScreen();
  const maxFontScale = useMaxPriceFontScale();
  return (
    <InstrumentTextWrapper>
      <Text
        size={TextSize.size14}
        weight={TextWeight.Bold}
        variant={marketHalted ? TextVariant.Tertiary : TextVariant.Primary}
        numberOfLines={1}
        // With a larger font, currency pairs would be truncated.
        maxFontSizeMultiplier={isNarrow ? 1.2 : maxFontScale}
        ellipsizeMode="tail"
        style={[staticPosition, clipOverflow]}
      >
        {instrumentName}
      </Text>
    </InstrumentTextWrapper>
  );
});
