import { type ComponentType } from 'react';
import { type Side } from '~/design-system';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';

export type OpenTicket = (id: string, name: string, side?: Side) => void;

/** Overrides for the default components, which are for margin accounts. */
export type InstrumentListComponents = {
  /** Row component for the older design. */
  ListRateComponent?: ComponentType<InstrumentRateProps>;
  ListFooterComponent?: ComponentType;
};

export type InstrumentListProps = InstrumentListComponents & { onInstrumentRatePress: OpenTicket };
export type AssetClassListProps = InstrumentListProps & {
  assetClass: string;
  isFocused: boolean;
  /** Whether to use the current design's rows. Defaults to the `currentHome` flag. */
  hasCards?: boolean;
};
