/*
 * Binds the sample lists to the shared list layout, giving three screens. Most active and hottest
 * markets differ only in name and data, so one component subscribes to their prices and renders
 * them. Top movers uses the layout with its own row and ignores the rank.
 */
import { InstrumentListId } from '../../data/enumerations/instrumentLists';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { SentimentListLayout } from './SentimentListLayout';
import { SentimentListItem } from './SentimentListItem';
import { type SentimentInstrument, useSentimentList, useTopMoversList } from './sentimentLists';
import { TopMoverListItem } from './TopMoverListItem';

export const MostActive = () => (
  <RankedSentimentList name="most_active" data={useSentimentList(InstrumentListId.POPULAR)} />
);

export const HottestMarkets = () => (
  <RankedSentimentList name="hottest_markets" data={useSentimentList(InstrumentListId.HOT)} />
);

/**
 * Prices are requested for the complete list, not just for visible rows, since the rows themselves
 * only read daily changes and never subscribe.
 */
function RankedSentimentList({ name, data }: { name: 'most_active' | 'hottest_markets'; data: SentimentInstrument[] }) {
  useSubscribeForInstruments(
    data.map(({ id }) => id),
    { includeDailyChanges: true, includeLastPrice: true },
    'SENTIMENT_LIST',
  );
  return <SentimentListLayout name={name} rows={data} renderRow={(row) => <SentimentListItem {...row} />} />;
}

/** Doesn't stream prices, because its rows only show price changes, which are part of the sample data. */
export const TopMovers = () => (
  <SentimentListLayout
    name="top_movers"
    rows={useTopMoversList()}
    renderRow={({ instrument, onPress }) => <TopMoverListItem instrument={instrument} onPress={onPress} />}
  />
);
