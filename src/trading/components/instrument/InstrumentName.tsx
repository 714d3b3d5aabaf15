import { InstrumentNameIcon, type InstrumentNameIconProps } from './InstrumentNameIcon';
import { LegendInstrumentName, type LegendInstrumentNameProps } from './LegendInstrumentName';
import { InstrumentNameWrapper } from './InstrumentNameWrapper';

/** Name of an instrument, followed by an icon for its last price movement or its market's state. */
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
