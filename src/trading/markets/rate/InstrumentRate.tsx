import { useFlag } from '../../data/flags/useFlag';
import { panel } from '../../screen-kit/navigation/panel';
import { type InstrumentRateProps } from './InstrumentRateProps';
import { ZelmoInstrumentRateComponent } from './ZelmoInstrumentRateComponent';

/** The place of the older row: one view more, with the same properties. */
const VintageInstrumentRateComponent = panel<InstrumentRateProps>('instruments');

/** An instrument with the prices that it is given, in the design in use. */
export const InstrumentRate = (props: InstrumentRateProps) =>
  useFlag('currentHome') ? <ZelmoInstrumentRateComponent {...props} /> : <VintageInstrumentRateComponent {...props} />;
