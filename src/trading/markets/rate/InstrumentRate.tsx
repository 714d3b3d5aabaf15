import { useFlag } from '../../data/flags/useFlag';
import { type InstrumentRateProps } from './InstrumentRateProps';
import { VintageInstrumentRateComponent } from './VintageInstrumentRateComponent';
import { ZelmoInstrumentRateComponent } from './ZelmoInstrumentRateComponent';

/** Price row of an instrument, in the current or the older design. */
export const InstrumentRate = (props: InstrumentRateProps) =>
  useFlag('currentHome') ? <ZelmoInstrumentRateComponent {...props} /> : <VintageInstrumentRateComponent {...props} />;
