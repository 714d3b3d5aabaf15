/*
 * Defines three list screens by pairing a data source with a row component. The two sentiment
 * lists go through a common component that also subscribes to prices, while the top movers list is
 * rendered directly.
 */
import { InstrumentListId } from '../../data/enumerations/instrumentLists';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { SentimentList } from './SentimentList';
import { SentimentListItem } from './SentimentListItem';
import { type SentimentInstrument, useSentimentList, useTopMoversList } from './sentimentLists';
import { TopMoverListItem } from './TopMoverListItem';

export const MostActive = () => (
  <RankedInstruments name="most_active" data={useSentimentList(InstrumentListId.POPULAR)} />
);

export const HottestMarkets = () => (
  <RankedInstruments name="hottest_markets" data={useSentimentList(InstrumentListId.HOT)} />
);

/**
 * Subscribes to the ids of the whole list, because the preview inside each row reads its daily
 * change from the price data.
 */
function RankedInstruments({ name, data }: { name: 'most_active' | 'hottest_markets'; data: SentimentInstrument[] }) {
  useSubscribeForInstruments(
    data.map(({ id }) => id),
    { includeDailyChanges: true, includeLastPrice: true },
    'SENTIMENT_LIST',
  );
  // The row's instrument, rank and press handler are passed straight through as the item's props.
  return <SentimentList name={name} rows={data} renderRow={(row) => <SentimentListItem {...row} />} />;
}

/** Its rows show only the compiled-in change, so it asks for no prices. */
export const TopMovers = () => (
  <SentimentList
    name="top_movers"
    rows={useTopMoversList()}
    renderRow={({ instrument, onPress }) => <TopMoverListItem instrument={instrument} onPress={onPress} />}
  />
);
