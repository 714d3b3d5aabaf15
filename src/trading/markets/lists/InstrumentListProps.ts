import { type Side } from '~/design-system';

export type OpenTicket = (id: string, name: string, side?: Side) => void;

/** A list of instruments; a press on a row opens the ticket. */
export type InstrumentListProps = { onInstrumentRatePress: OpenTicket };
export type AssetClassListProps = InstrumentListProps & { assetClass: string; isFocused: boolean };
