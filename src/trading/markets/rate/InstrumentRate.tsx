import { useFlag } from '../../data/flags/useFlag';
import { type InstrumentRateProps } from './InstrumentRateProps';
import { VintageInstrumentRateComponent } from './VintageInstrumentRateComponent';
import { ZelmoInstrumentRateComponent } from './ZelmoInstrumentRateComponent';

/** An instrument with the prices that it is given, in the design in use. */
export const InstrumentRate = (props: InstrumentRateProps) =>
  useFlag('currentHome') ? <ZelmoInstrumentRateComponent {...props} /> : <VintageInstrumentRateComponent {...props} />;
