/*
 * Loads the details of a single coin and shows its trading conditions and market hours, with a
 * spinner or a retry screen as long as there is no coin. Whether the market is open comes from a
 * separate hook, not from the loaded details.
 */
import { MarketHours, Spinner, transformMarketHours, useLocale } from '~/design-system';
import { InstrumentInfo } from '../../components/instrument-info/InstrumentInfo';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { InstrumentInformation } from './InstrumentInformation';

/** Default fee in percent, for coins that don't specify one. */
export const DEFAULT_FEE_PERCENT = 0.25;

/** Sheet with information about a coin. */
export function InstrumentInfoModalDrawerContent({ symbol, onModalClose }: { symbol: string } & SheetProps) {
  const { locale } = useLocale();
  // The query takes a list of symbols, so the coin is the first and only expected entry.
  const { data, isFetching, refetch } = useInstrumentsDetailsQuery([symbol]);
  const isMarketOpen = useIsMarketOpen(symbol);
  const coin = data?.[0];
  // The coin is checked first, so details that are already shown stay in place during a later
  // fetch. An empty result ends up on the retry screen too. All hooks have to stay above this
  // early return.
  if (!coin) return isFetching ? <Spinner /> : <LoadFailed onRetry={() => void refetch()} />;
  return (
    <InstrumentInfo
      instrumentName={coin.name}
      assetClass={coin.category}
      isMarketOpen={isMarketOpen}
      isPriceDelayed={false}
      onClose={onModalClose}
      instrumentInfo={
        <InstrumentInformation
          profitCurrency={coin.profitCurrency}
          fee={coin.commission ?? DEFAULT_FEE_PERCENT}
          minTradeSize={coin.minTradeSize}
          maxTradeSize={coin.maxTradeSize}
          maxPositionSize={coin.maxPositionSize}
          step={coin.step}
          tickSize={coin.tickSize}
        />
      }
      marketHours={<MarketHours days={transformMarketHours(coin.marketHours, locale)} />}
    />
  );
}
