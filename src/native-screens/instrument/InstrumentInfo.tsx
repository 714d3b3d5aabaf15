import { FinancingCosts, MarketHours, transformMarketHours, useLocale } from '~/design-system/older';
import { timeZoneLabel } from '~/platform/timeZoneLabel';
import { askAgain } from '../engine/askAgain';
import { divisionOf } from '../engine/divisionOf';
import { hasFailed } from '../engine/hasFailed';
import { useAccountsQuery } from '../engine/useAccountsQuery';
import { useInstrumentInfoQuery } from '../engine/useInstrumentInfoQuery';
import { assetClassTag, useInstrumentsQuery } from '../engine/useInstrumentsQuery';
import { AccountTags, GuaranteedStopMode } from '../engine/wire';
import { Division } from '../enumerations';
import { LoadState } from '../shared/LoadState';
import { documentPathOf } from './documentPathOf';
import { GuaranteedStops } from './GuaranteedStops';
import { InstrumentInformation } from './InstrumentInformation';
import { KeyInformationLink } from './KeyInformationLink';
import { MarketStatus } from './MarketStatus';
import { PembloInstrumentInfo } from './PembloInstrumentInfo';

export type InstrumentInfoProps = {
  /** The engine's name. */
  instrumentID: string;
  accountID: string;
  displayFinancingInfo?: boolean;
};

const USER_DIVISIONS_ELIGIBLE_FOR_GUARANTEED_STOPS = [
  Division.KAP,
  Division.KAPCFD,
  Division.KAU,
  Division.KEL,
  Division.KEM,
];

/** On what terms an account trades an instrument. */
export function InstrumentInfo({ instrumentID, accountID, displayFinancingInfo = false }: InstrumentInfoProps) {
  const { locale } = useLocale();
  const instruments = useInstrumentsQuery(accountID);
  const { data: info } = useInstrumentInfoQuery(accountID, instrumentID);
  const { data: accounts } = useAccountsQuery();

  const instrument = instruments.data?.[instrumentID];
  if (!instrument?.displayName || !instrument.type)
    return (
      <LoadState
        // The account may not trade it, or not yet.
        hasFailed={hasFailed(instruments) || instruments.isSuccess}
        isFetching={instruments.isFetching}
        onRetry={() => askAgain(instruments)}
      />
    );

  const division = divisionOf(accountID) ?? Division.KC;
  const hasGuaranteedStops = instrument.guaranteedStopLossOrderMode === GuaranteedStopMode.Allowed;
  const isSpreadBetting = accounts?.[accountID]?.tags.includes(AccountTags.SpreadBetting) ?? false;
  const document = documentPathOf(instrument, division, isSpreadBetting);
  const hours = info && info.marketHours.length > 0 ? info.marketHours : undefined;
  return (
    <PembloInstrumentInfo
      instrumentName={instrument.displayName}
      assetSubClass={assetClassTag(instrument).replaceAll('_', ' ')}
      marketStatus={hours && <MarketStatus hours={hours} />}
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
      marketHours={hours && <MarketHours days={transformMarketHours(hours, locale)} timezone={timeZoneLabel(locale)} />}
      keyInformationDocument={document && <KeyInformationLink path={document} />}
    />
  );
}
