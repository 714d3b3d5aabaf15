import { StyleSheet, View } from 'react-native';
import { Side, useLocale } from '~/design-system';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { displayBlock, staticPosition } from '../../screen-kit/live/webStyles';
import { LiveView } from '../../screen-kit/live/LiveView';
import { type PriceDesign } from './PriceDesign';
import { PricePanel } from './PricePanel';
import { Spread } from './Spread';

export interface BuySellProps {
  bidValue: MaybeLive<number>;
  askValue: MaybeLive<number>;
  pipLocation: number;
  displayPrecision: number;
  /** In pips. */
  spread?: MaybeLive<number>;
  selectedSide?: Side;
  hasError?: boolean;
  onSelect: (side: Side) => void;
  /** Makes the buy button look disabled, but pressing it still calls `onSelect`. The same applies to `sellDisabled`. */
  buyDisabled?: boolean;
  sellDisabled?: boolean;
  design?: PriceDesign;
}

/** Buttons for an instrument's bid and ask prices, with the spread between them. */
export function BuySell({
  bidValue,
  askValue,
  pipLocation,
  displayPrecision,
  spread,
  selectedSide,
  hasError = false,
  onSelect,
  buyDisabled,
  sellDisabled,
  design = 'current',
}: BuySellProps) {
  const { lang } = useLocale();
  const formatPrice = (price: number) => price.toFixed(displayPrecision);
  return (
    <View style={[staticPosition, displayBlock]}>
      <View style={[styles.row, rows[design], staticPosition]}>
        <PricePanel
          price={derive([bidValue], formatPrice)}
          pipLocation={pipLocation}
          side={Side.Sell}
          labelText={lang('sell').toUpperCase()}
          selected={selectedSide === Side.Sell}
          pricePanelDisabled={sellDisabled}
          onSelect={onSelect}
          design={design}
          hasSpread={spread !== undefined}
          testID="SELL-BUTTON"
        />
        <PricePanel
          price={derive([askValue], formatPrice)}
          pipLocation={pipLocation}
          side={Side.Buy}
          labelText={lang('buy').toUpperCase()}
          selected={selectedSide === Side.Buy}
          pricePanelDisabled={buyDisabled}
          onSelect={onSelect}
          design={design}
          hasSpread={spread !== undefined}
          testID="BUY-BUTTON"
        />
      </View>
      {!hasError && spread !== undefined && (
        <LiveView hidden={derive([spread], isZeroSpread)} style={spreadStyles[design]}>
          <Spread spread={spread} design={design} />
        </LiveView>
      )}
    </View>
  );
}

const isZeroSpread = (spread: number) => !spread;

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4 } });
const rows = StyleSheet.create({ current: { height: 44 }, vintage: { height: 48 } });

/** Places the spread in front of the prices, 3 px below their top edge, or 20 px in the older design. */
const spreadStyles = StyleSheet.create({
  current: { height: 41, marginTop: -41, alignItems: 'center' },
  vintage: { height: 28, marginTop: -28, alignItems: 'center' },
});
