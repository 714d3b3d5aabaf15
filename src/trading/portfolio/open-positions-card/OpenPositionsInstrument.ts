import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';

/** What the card of an instrument's trades needs to know of it. */
export type OpenPositionsInstrument = Pick<InstrumentDetails, 'id' | 'name'> &
  Partial<InstrumentDetails> & {
    /** The gateway doesn't tell of it any more. */
    isUnlisted?: true;
  };
