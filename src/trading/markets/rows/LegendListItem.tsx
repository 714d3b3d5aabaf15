import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { useFlag } from '../../data/flags/useFlag';
import { formatLongName } from '../../data/formatting/names';
import { type ListedWithPrice } from '../../data/instruments/fetchPages';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type OpenTicket } from '../lists/InstrumentListProps';
import { InstrumentIcon } from '../../components/instrument/InstrumentIcon';
import { InstrumentNameIcon } from '../../components/instrument/InstrumentNameIcon';
import { LegendInstrumentName } from '../../components/instrument/LegendInstrumentName';
import { InstrumentNameWrapper } from '../../components/instrument/nameLine';
import { BuySell } from '../../components/price-parts/BuySell';
import { DailyChange } from '../../components/price-parts/DailyChange';
import {
  withBuySell,
  withDailyChange,
  withInstrumenPriceIndicator,
  withRangeIndicator,
} from '../../components/price-parts/decorators';
import { RangeIndicator } from '../../components/price-parts/RangeIndicator';
import { NameArea, type NameAreaProps } from './NameArea';
import { RowFrame } from './RowFrame';

const LiveBuySell = withBuySell(BuySell);
const LiveDailyChange = withDailyChange(DailyChange);
const LiveIndicator = withInstrumenPriceIndicator(InstrumentNameIcon);
const LiveRange = withRangeIndicator(RangeIndicator);

export interface LegendListItemProps {
  data: ListedWithPrice;
  onInstrumentRatePress: OpenTicket;
  swipeAction?: NameAreaProps['action'];
}

/** An instrument in a list, with its live prices. */
export function LegendListItem({
  data: { instrument, initialPrice },
  onInstrumentRatePress,
  swipeAction,
}: LegendListItemProps) {
  const {
    id,
    name,
    icons,
    isPriceDelayed,
    pipLocation = FALLBACK_PIP_LOCATION,
    displayPrecision = DEFAULT_INSTRUMENT_PRECISION,
  } = instrument;
  const marketHalted = !useIsMarketOpen(id);
  const opensByName = useFlag('currentTicket');
  const price = { instrumentId: id, initialPrice };
  return (
    <RowFrame
      testID={id}
      label={name || id}
      icon={icons && <InstrumentIcon icons={icons} symbol={id} />}
      name={
        <NameArea
          name={name || id}
          action={swipeAction}
          onPress={opensByName ? () => onInstrumentRatePress(id, name) : undefined}
        >
          <InstrumentNameWrapper>
            <LegendInstrumentName instrumentName={formatLongName(name || id)} marketHalted={marketHalted} />
            <LiveIndicator {...price} initialChartPrice={initialPrice?.chartPrice} marketHalted={marketHalted} />
          </InstrumentNameWrapper>
          <LiveDailyChange {...price} />
        </NameArea>
      }
      prices={
        <>
          <LiveBuySell
            {...price}
            pipLocation={pipLocation}
            displayPrecision={displayPrecision}
            onSelect={(side) => onInstrumentRatePress(id, name, side)}
          />
          <LiveRange {...price} isPriceDelayed={isPriceDelayed} />
        </>
      }
    />
  );
}
