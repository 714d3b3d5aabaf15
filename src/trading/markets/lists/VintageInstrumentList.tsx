/*
 * Gives `InstrumentList` the rows and dividers of the older design. Data, paging and visibility
 * tracking pass straight through from the caller. The props are spread first, so the divider set
 * here replaces one from the caller.
 */
import { type ComponentProps } from 'react';
import { type ListedInstrumentWithPrice } from '../../data/instruments/fetchInstrumentPages';
import { InstrumentRate } from '../rate/InstrumentRate';
import { ListItem } from '../rows/ListItem';
import { InstrumentList } from './InstrumentList';
import { type InstrumentListProps } from './InstrumentListProps';
import { RowDivider } from './RowDivider';

/**
 * Derived from the props of `InstrumentList`, so a prop added there is accepted here too.
 */
type Props = Omit<ComponentProps<typeof InstrumentList<ListedInstrumentWithPrice>>, 'renderItem'> &
  Pick<InstrumentListProps, 'onInstrumentRatePress' | 'ListRateComponent'>;

/** Instrument list backed by the gateway, in the older design. */
export const VintageInstrumentList = ({
  onInstrumentRatePress,
  ListRateComponent = InstrumentRate,
  ...list
}: Props) => (
  <InstrumentList
    {...list}
    ItemSeparatorComponent={RowDivider}
    renderItem={({ item }) => (
      <ListItem data={item} ListRateComponent={ListRateComponent} onInstrumentRatePress={onInstrumentRatePress} />
    )}
  />
);
