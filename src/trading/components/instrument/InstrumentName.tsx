import { InstrumentNameIcon, type InstrumentNameIconProps } from './InstrumentNameIcon';
import { LegendInstrumentName, type LegendInstrumentNameProps } from './LegendInstrumentName';
import { InstrumentNameWrapper } from './InstrumentNameWrapper';

/** Instrument name with an icon for the last price movement or the market status. */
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
