/*
 * Gathers the data for one instrument in one account and decides which sections of the instrument
 * screen have content. The instruments query is the gate: until it yields a display name and a
 * type, only the loading or error view appears. The other two queries just add detail, so the
 * screen works without them and fills in when their data arrives. The finished sections are passed
 * as elements to `PembloInstrumentInfo`, which only arranges them.
 */
import { FinancingCosts, MarketHours, transformMarketHours, useLocale } from '~/design-system/older';
import { getTimeZoneLabel } from '~/platform/getTimeZoneLabel';
import { refetchUnlessFetching } from '../engine/refetchUnlessFetching';
import { getAccountDivision } from '../engine/getAccountDivision';
import { hasQueryFailed } from '../engine/hasQueryFailed';
import { useAccountsQuery } from '../engine/useAccountsQuery';
import { useInstrumentInfoQuery } from '../engine/useInstrumentInfoQuery';
import { getAssetClassTag, useInstrumentsQuery } from '../engine/useInstrumentsQuery';
import { AccountTags, GuaranteedStopMode } from '../engine/engineApi';
import { Division } from '../enumerations';
import { LoadingOrErrorView } from '../shared/LoadingOrErrorView';
import { getKeyInformationDocumentPath } from './getKeyInformationDocumentPath';
import { GuaranteedStops } from './GuaranteedStops';
import { InstrumentInformation } from './InstrumentInformation';
import { KeyInformationLink } from './KeyInformationLink';
import { MarketStatusBadge } from './MarketStatusBadge';
import { PembloInstrumentInfo } from './PembloInstrumentInfo';

export type InstrumentInfoProps = {
  /** The engine's name for the instrument, for example "EUR_USD". */
  instrumentID: string;
  accountID: string;
  displayFinancingInfo?: boolean;
};

/**
 * Decides only whether the note about missing guaranteed stops appears. Whether the stops
 * themselves are offered depends on the instrument's `guaranteedStopLossOrderMode`.
 */
const USER_DIVISIONS_ELIGIBLE_FOR_GUARANTEED_STOPS = [
  Division.KAP,
  Division.KAPCFD,
  Division.KAU,
  Division.KEL,
  Division.KEM,
];

/** Screen with an account's trading conditions for an instrument. */
export function InstrumentInfo({ instrumentID, accountID, displayFinancingInfo = false }: InstrumentInfoProps) {
  const { locale } = useLocale();
  const instruments = useInstrumentsQuery(accountID);
  // Only `data` is read here, so a failure of this query doesn't replace the screen with an error.
  // Financing costs, market hours and the status badge are left out instead.
  const { data: info } = useInstrumentInfoQuery(accountID, instrumentID);
  const { data: accounts } = useAccountsQuery();

  const instrument = instruments.data?.[instrumentID];
  if (!instrument?.displayName || !instrument.type)
    return (
      <LoadingOrErrorView
        // Even a successful response can lack this instrument, for example if the account isn't allowed to trade it
        // yet.
        hasFailed={hasQueryFailed(instruments) || instruments.isSuccess}
        isFetching={instruments.isFetching}
        onRetry={() => refetchUnlessFetching(instruments)}
      />
    );

  // With the fallback `KC`, neither the note about missing guaranteed stops nor a key information
  // document is shown.
  const division = getAccountDivision(accountID) ?? Division.KC;
  const hasGuaranteedStops = instrument.guaranteedStopLossOrderMode === GuaranteedStopMode.Allowed;
  // Counts as false until the accounts have loaded. The value only affects the choice of document
  // for `KEL`.
  const isSpreadBetting = accounts?.[accountID]?.tags.includes(AccountTags.SpreadBetting) ?? false;
  const document = getKeyInformationDocumentPath(instrument, division, isSpreadBetting);
  // An empty list is treated like missing data, so that the badge and the market hours section are
  // both omitted instead of being rendered without hours.
  const hours = info && info.marketHours.length > 0 ? info.marketHours : undefined;
  return (
    <PembloInstrumentInfo
      instrumentName={instrument.displayName}
      assetSubClass={getAssetClassTag(instrument).replaceAll('_', ' ')}
      marketStatus={hours && <MarketStatusBadge hours={hours} />}
      instrumentInfo={
        <InstrumentInformation
          instrument={instrument}
          lacksGuaranteedStops={!hasGuaranteedStops && USER_DIVISIONS_ELIGIBLE_FOR_GUARANTEED_STOPS.includes(division)}
        />
      }
      financingCosts={
        displayFinancingInfo &&
        info?.financingData?.estimatedDailyFinancingCost?.homeCurrency && (
          <FinancingCosts {...info.financingData} commission={instrument.commission} />
        )
      }
      guaranteedStops={hasGuaranteedStops && <GuaranteedStops instrument={instrument} />}
      marketHours={
        hours && <MarketHours days={transformMarketHours(hours, locale)} timezone={getTimeZoneLabel(locale)} />
      }
      keyInformationDocument={document && <KeyInformationLink path={document} />}
    />
  );
}
