/*
 * Loads one coin with a GraphQL query and maps it to the same information view that the other
 * instrument sheet uses. The coin's book supplies the sizes, the market hours and whether the
 * market is open. As the result has no commission, the shared default fee is displayed.
 */
import {
  MarketHours,
  type MarketHoursTimestamp,
  Spinner,
  transformMarketHours,
  transformMarketHoursNew,
  useLocale,
} from '~/design-system';
import { InstrumentInfo } from '../../components/instrument-info/InstrumentInfo';
import { graphql } from '../../data/graphql/documents';
import { useQuery } from '../../data/graphql/hooks';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { DEFAULT_FEE_PERCENT } from './InstrumentInfoModalDrawerContent';
import { InstrumentInformation } from './InstrumentInformation';

/**
 * These keys match the size props of InstrumentInformation, so the rest of the book can be spread
 * into it without renaming.
 */
type TradeSizes = Record<'minTradeSize' | 'maxTradeSize' | 'maxPositionSize' | 'step' | 'tickSize', number>;
type Coin = {
  name: string;
  symbol: string;
  currency: string;
  underlying: { assetClass: string };
  /**
   * The hours can be null; they are handed on as they are to the first of the two transformations
   * below.
   */
  book: TradeSizes & { marketOpen: boolean; marketHours: MarketHoursTimestamp[] | null };
};

export const instrumentsQuery = graphql<{ instruments: Coin[] | null }, { symbol: string }>(`
  query Spot_InstrumentInfoModalDrawerContent_InstrumentsQuery($symbol: ID!) {
    instruments(symbols: [$symbol]) {
      name
      symbol
      currency
      underlying {
        assetClass
        sector
      }
      type
      book {
        symbol
        marketOpen
        marketHours {
          type
          timestamp
        }
        contractSize
        minTradeSize
        maxTradeSize
        maxPositionSize
        minStopDistance
        step
        tickSize
        description
        isin
        swapLong
        swapShort
        tradeMode
      }
    }
  }
`);

/** Sheet with information about a coin, with data from the GraphQL service. */
export function LegacyInstrumentInfoModalDrawerContent({ symbol, onModalClose }: { symbol: string } & SheetProps) {
  const { locale } = useLocale();
  const { data, loading, refetch } = useQuery(instrumentsQuery, { variables: { symbol } });
  // Covers a missing result, a null list and an empty list alike: each leaves the coin undefined.
  const coin = data?.instruments?.[0];
  // A failed retry rejects the promise. Swallowing that here avoids an unhandled rejection; the
  // user can press the button again.
  if (!coin) return loading ? <Spinner /> : <LoadFailed onRetry={() => void refetch().catch(() => undefined)} />;
  // Separates what the outer view needs from the sizes. Other selected book fields, such as the
  // contract size, also end up in the rest object at runtime, but InstrumentInformation reads its
  // props by name and ignores them.
  const { marketOpen, marketHours, ...sizes } = coin.book;
  return (
    <InstrumentInfo
      instrumentName={coin.name}
      assetClass={coin.underlying.assetClass}
      isMarketOpen={marketOpen}
      isPriceDelayed={false}
      onClose={onModalClose}
      instrumentInfo={<InstrumentInformation {...sizes} profitCurrency={coin.currency} fee={DEFAULT_FEE_PERCENT} />}
      marketHours={<MarketHours days={transformMarketHours(transformMarketHoursNew(marketHours), locale)} />}
    />
  );
}
