/*
 * Gives `InstrumentList` a row renderer and a divider for the older design, and passes the other
 * props through. The rate component is fixed to `InstrumentRate`, so callers can't replace it.
 */
import { type ComponentProps } from 'react';
import { type ListedWithPrice } from '../../data/instruments/fetchPages';
import { InstrumentRate } from '../rate/InstrumentRate';
import { ListItem } from '../rows/ListItem';
import { InstrumentList } from './InstrumentList';
import { type OpenTicket } from './InstrumentListProps';
import { RowDivider } from './RowDivider';

/**
 * Leaves out `renderItem`, because the one set below would replace it.
 */
type Props = Omit<ComponentProps<typeof InstrumentList<ListedWithPrice>>, 'renderItem'> & {
  onInstrumentRatePress: OpenTicket;
};

/** The rows of the gateway's lists in the older design. */
export const VintageList = ({ onInstrumentRatePress, ...list }: Props) => (
  <InstrumentList
    {...list}
    ItemSeparatorComponent={RowDivider}
    renderItem={({ item }) => (
      <ListItem data={item} ListRateComponent={InstrumentRate} onInstrumentRatePress={onInstrumentRatePress} />
    )}
  />
);
