import { InstrumentNameIcon, type InstrumentNameIconProps } from './InstrumentNameIcon';
import { LegendInstrumentName, type LegendInstrumentNameProps } from './LegendInstrumentName';
import { InstrumentNameWrapper } from './InstrumentNameWrapper';

/** A name, and beside it where the price went last. */
export const InstrumentName = ({
  instrumentName,
  marketHalted,
  ...iconProps
}: LegendInstrumentNameProps & InstrumentNameIconProps) => (
  <InstrumentNameWrapper>
    <LegendInstrumentName instrumentName={instrumentName} marketHalted={marketHalted} />
    <InstrumentNameIcon marketHalted={marketHalted} {...iconProps} />
  </InstrumentNameWrapper>
);
