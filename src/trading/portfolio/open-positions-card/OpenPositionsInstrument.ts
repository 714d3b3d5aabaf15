import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';

/** Instrument data for an `OpenPositionsCard`. */
export type OpenPositionsInstrument = Pick<InstrumentDetails, 'id' | 'name'> &
  Partial<InstrumentDetails> & {
    /** Whether the gateway no longer returns this instrument. */
    isUnlisted?: true;
  };
