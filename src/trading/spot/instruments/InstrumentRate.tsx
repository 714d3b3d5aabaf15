import { Side } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { useTradingStatus } from '../../data/graphql/useTradingStatus';
import { type InstrumentRateProps } from '../../markets/rate/InstrumentRateProps';
import { VintageInstrumentRateComponent } from '../../markets/rate/VintageInstrumentRateComponent';
import { ZelmoInstrumentRateComponent } from '../../markets/rate/ZelmoInstrumentRateComponent';
import { useIsCoinHeld } from './HeldCoinsProvider';

/** Pip location for displaying coin prices without highlighted pips. */
export const NO_PIP_LOCATION = -100;

/** Coin prices in a list. The sell button is disabled if the account doesn't hold the coin. */
export function InstrumentRate({ changes, ...rate }: InstrumentRateProps) {
  const Rate = useFlag('currentDesign') ? ZelmoInstrumentRateComponent : VintageInstrumentRateComponent;
  const isInHoldings = useTradingStatus().holdings.includes(rate.symbol ?? '');
  const canSell = useIsCoinHeld(rate.symbol) || isInHoldings;
  return (
    <Rate
      {...rate}
      isFavourite={undefined}
      pipLocation={NO_PIP_LOCATION}
      changes={changes && { ...changes, daily: changes.daily && { percent: changes.daily.percent } }}
      sellDisabled={!canSell}
      onPricePress={(side) => {
        if (side === Side.Buy || canSell) rate.onPricePress(side);
      }}
    />
  );
}
