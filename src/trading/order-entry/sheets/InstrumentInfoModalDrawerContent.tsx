/*
 * Loads the details of one instrument and passes them to the layout of the information sheet.
 * Until there is an instrument, it shows a spinner or an error with a retry button. After that it
 * fills the layout's slots with the table of properties, the market hours and, if there is one, a
 * link to the key information document.
 */
import { MarketHours, Spinner, ToastSeverity, transformMarketHours, useLocale } from '~/design-system';
import { openUrl } from '~/platform/opener';
import { InstrumentInfo } from '../../components/instrument-info/InstrumentInfo';
import { KeyInformationLink } from '../../components/instrument-info/KeyInformationLink';
import { selectDependingOnSymbolType } from '../../data/formatting/symbols';
import { useInstrumentsDetailsQuery } from '../../data/instruments/useInstrumentsDetailsQuery';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';
import { InstrumentInformation } from './InstrumentInformation';

export function InstrumentInfoModalDrawerContent({ symbol, onModalClose }: { symbol: string } & SheetProps) {
  const { lang, locale } = useLocale();
  const { data, isFetching, refetch } = useInstrumentsDetailsQuery([symbol]);
  const isMarketOpen = useIsMarketOpen(symbol);
  const toast = useGlobalToasts();
  // The query takes a list of symbols, and only one is requested here.
  const instrument = data?.[0];
  // An instrument that is already loaded stays visible during a refetch, because the spinner
  // depends on missing data and not on `isFetching` alone. An empty result counts as a failure
  // once fetching has ended. The hooks have to stay above this return so that they run on every
  // render.
  if (!instrument) return isFetching ? <Spinner /> : <LoadFailed onRetry={() => void refetch()} />;

  const openDocument = async (url: string) => {
    // A result of false means that the document could not be opened, and the toast is the only
    // sign of that.
    if (!(await openUrl(url))) toast(lang('load_failed'), { severity: ToastSeverity.Error });
  };
  // `category` is used in two ways: the header may replace it with a translated label for share or
  // ETF CFDs, but `InstrumentInformation` needs the raw value to recognise shares.
  const { name, category, isPriceDelayed, kidLink, marketHours } = instrument;
  return (
    <InstrumentInfo
      instrumentName={name}
      assetClass={selectDependingOnSymbolType(symbol, {
        lots: category,
        cfd: lang('share_cfd'),
        etf: lang('etf_cfd'),
      })}
      isMarketOpen={isMarketOpen}
      isPriceDelayed={isPriceDelayed}
      onClose={onModalClose}
      instrumentInfo={
        <InstrumentInformation
          volumeLimit={instrument.maxPositionSize}
          maxVolume={instrument.maxTradeSize}
          minVolume={instrument.minTradeSize}
          contractSize={instrument.contractSize}
          marginRate={instrument.marginInitialSell}
          stopLevel={instrument.minStopDistance}
          profitCurrency={instrument.profitCurrency}
          description={instrument.description}
          isin={instrument.isin}
          assetClass={category}
          swapLong={instrument.swapLong}
          swapShort={instrument.swapShort}
          commission={instrument.commission}
          tradeMode={instrument.tradeMode}
          country={instrument.country}
        />
      }
      marketHours={<MarketHours days={transformMarketHours(marketHours, locale)} />}
      keyInformationDocument={kidLink && <KeyInformationLink onPress={() => void openDocument(kidLink)} />}
    />
  );
}
