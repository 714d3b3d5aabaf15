import { type ComponentProps, type ReactNode } from 'react';
import { View } from 'react-native';
import { InstrumentIcon } from '../instrument/InstrumentIcon';
import { tradeSummaryStyles } from '../summary-card/tradeSummaryStyles';
import { TradeSideQuantityPriceRow } from './TradeSideQuantityPriceRow';
import { TradeSummaryInstrumentIcon } from './TradeSummaryInstrumentIcon';

type Props = Omit<ComponentProps<typeof TradeSideQuantityPriceRow>, 'hideCurrentPrice'> & {
  /** Shown at the end of the header. */
  checkbox?: ReactNode;
};

/** Trade header without the instrument, for screens that already show it. */
export const TradeSummaryHeader = ({ checkbox, ...row }: Props) => (
  <View style={tradeSummaryStyles.headerRow}>
    <View style={tradeSummaryStyles.headerLeftCompact}>
      <TradeSideQuantityPriceRow {...row} hideCurrentPrice />
    </View>
    {checkbox && <View style={tradeSummaryStyles.selectionCheckboxWrapper}>{checkbox}</View>}
  </View>
);

type InstrumentHeaderProps = Props &
  Pick<ComponentProps<typeof TradeSummaryInstrumentIcon>, 'isMarketClosed' | 'isClosedOrFifo'> & {
    instrumentName?: string;
    instrumentIcons?: readonly string[];
  };

/** Trade header with the instrument's icon and name. */
export const TradeSummaryInstrumentHeader = ({
  checkbox,
  instrumentName = '',
  instrumentIcons = [],
  isMarketClosed,
  isClosedOrFifo,
  ...row
}: InstrumentHeaderProps) => (
  <View style={tradeSummaryStyles.headerRow}>
    <View style={tradeSummaryStyles.headerLeftDefault}>
      <View style={tradeSummaryStyles.instrumentIconWrapper}>
        <InstrumentIcon icons={instrumentIcons} symbol={row.symbol} />
      </View>
      <View style={tradeSummaryStyles.headerTextColumn}>
        <TradeSummaryInstrumentIcon
          instrumentName={instrumentName}
          symbol={row.symbol}
          isMarketClosed={isMarketClosed}
          isClosedOrFifo={isClosedOrFifo}
        />
        <TradeSideQuantityPriceRow {...row} />
      </View>
    </View>
    {checkbox && <View style={tradeSummaryStyles.selectionCheckboxWrapper}>{checkbox}</View>}
  </View>
);
