import { useFlag } from '../../data/flags/useFlag';
import { type InstrumentRateProps } from './InstrumentRateProps';
import { VintageInstrumentRateComponent } from './VintageInstrumentRateComponent';
import { ZelmoInstrumentRateComponent } from './ZelmoInstrumentRateComponent';

/** Price row for an instrument. The `currentHome` flag selects the design. */
export const InstrumentRate = (props: InstrumentRateProps) =>
  useFlag('currentHome') ? <ZelmoInstrumentRateComponent {...props} /> : <VintageInstrumentRateComponent {...props} />;
