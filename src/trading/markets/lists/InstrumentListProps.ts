import { type ComponentType } from 'react';
import { type Side } from '~/design-system';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';

export type OpenTicket = (id: string, name: string, side?: Side) => void;

/** How the rows look, where they aren't those of margin accounts. */
export type InstrumentListComponents = {
  /** Draws a row of the older design. */
  ListRateComponent?: ComponentType<InstrumentRateProps>;
  ListFooterComponent?: ComponentType;
};

/** A list of instruments; a press on a row opens the ticket. */
export type InstrumentListProps = InstrumentListComponents & { onInstrumentRatePress: OpenTicket };
export type AssetClassListProps = InstrumentListProps & {
  assetClass: string;
  isFocused: boolean;
  /** Whether the rows are those of the current design; by default the home decides. */
  hasCards?: boolean;
};
