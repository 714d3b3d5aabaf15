import { StyleSheet, View } from 'react-native';
import {
  type ColorRole,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  PriceMovement,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system';
import { TradingHaltedIcon } from '../../components/instrument/TradingHaltedIcon';
import { useMaxPriceFontScale } from '../../components/price-parts/useMaxPriceFontScale';
import { derive, type MaybeLive } from '../../screen-kit/live/LiveValue';
import { clipOverflow } from '../../screen-kit/live/webStyles';
import { LiveText } from '../../screen-kit/live/LiveText';
import { LiveView } from '../../screen-kit/live/LiveView';

type Props = {
  instrumentName: string;
  priceMovement: MaybeLive<PriceMovement>;
  marketHalted?: boolean;
  hasError?: boolean;
};

type NameColors = { ink: ColorRole; plate: ColorRole };

const movementColors: Record<PriceMovement, NameColors> = {
  [PriceMovement.Up]: { ink: 'fontSuccessOnSupport', plate: 'backgroundSuccessSupport' },
  [PriceMovement.Down]: { ink: 'fontErrorOnSupport', plate: 'backgroundErrorSupport' },
  [PriceMovement.None]: { ink: 'fontPrimary', plate: 'backgroundNeutral' },
};
const haltedColors: NameColors = { ink: 'fontTertiary', plate: 'backgroundDisabled' };

/** A name on a small plate that lights up with each tick, and beside it where the price went or why it stands still. */
export function VintageInstrumentName({ instrumentName, priceMovement, marketHalted, hasError }: Props) {
  const { colors } = useTheme();
  const mostLetters = useMaxPriceFontScale();
  const lookOf = (movement: PriceMovement): NameColors => {
    if (marketHalted) return haltedColors;
    if (!hasError) return movementColors[movement];
    return {
      ...movementColors[movement === PriceMovement.Up ? PriceMovement.Up : PriceMovement.Down],
      plate: haltedColors.plate,
    };
  };
  const color = (part: keyof NameColors) => derive([priceMovement], (movement) => colors[lookOf(movement)[part]]);
  return (
    <View style={styles.line}>
      <LiveView fill={color('plate')} style={styles.plate}>
        <LiveText
          text={instrumentName}
          color={color('ink')}
          size={TextSize.size14}
          weight={TextWeight.Bold}
          numberOfLines={1}
          maxFontSizeMultiplier={mostLetters}
          style={clipOverflow}
        />
      </LiveView>
      <View style={styles.mark}>
        {hasError ? (
          <Icon name={IconName.Error} size={IconSize.Medium} color={colors.interactiveAlert} />
        ) : marketHalted ? (
          <TradingHaltedIcon isMarketClosed />
        ) : (
          <MovementArrows movement={priceMovement} />
        )}
      </View>
    </View>
  );
}

/** Both stand ready in the same place: a tick shows one and draws none. */
const MovementArrows = ({ movement }: { movement: MaybeLive<PriceMovement> }) => {
  const { colorTrue, fontError } = useTheme().colors;
  const isNot = (shown: PriceMovement) => derive([movement], (present) => present !== shown);
  return (
    <>
      <LiveView hidden={isNot(PriceMovement.Up)}>
        <Icon name={IconName.PriceUp} size={IconSize.Medium} color={colorTrue} />
      </LiveView>
      <LiveView hidden={isNot(PriceMovement.Down)} style={styles.sameplace}>
        <Icon name={IconName.PriceDown} size={IconSize.Medium} color={fontError} />
      </LiveView>
    </>
  );
};

const styles = StyleSheet.create({
  line: { flexShrink: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  plate: { flexShrink: 1, minWidth: 0, paddingHorizontal: GridBasis / 2, borderRadius: 4 },
  mark: { width: IconSize.Medium, height: IconSize.Medium, flexShrink: 0, marginLeft: GridBasis },
  sameplace: { marginTop: -IconSize.Medium },
});
