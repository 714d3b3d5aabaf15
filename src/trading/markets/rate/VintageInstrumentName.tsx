/*
 * Draws an instrument's name on a coloured background with a status icon beside it. The movement
 * may be live, so the colours and the visibility of the arrows are derived from it, while the
 * halted and error flags are plain props that take effect on a render. Colours and icon are chosen
 * separately and rank the flags differently: halted wins for the colours, an error wins for the
 * icon.
 */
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

type NameColors = { textColor: ColorRole; background: ColorRole };

/**
 * Holds colour roles instead of colours, because the theme is known only inside the component. The
 * `Record` type makes the compiler demand an entry for each movement.
 */
const movementColors: Record<PriceMovement, NameColors> = {
  [PriceMovement.Up]: { textColor: 'fontSuccessOnSupport', background: 'backgroundSuccessSupport' },
  [PriceMovement.Down]: { textColor: 'fontErrorOnSupport', background: 'backgroundErrorSupport' },
  [PriceMovement.None]: { textColor: 'fontPrimary', background: 'backgroundNeutral' },
};
const haltedColors: NameColors = { textColor: 'fontTertiary', background: 'backgroundDisabled' };

/**
 * Instrument name that is highlighted on price changes, with an icon for the price direction, an error or a halted
 * market.
 */
export function VintageInstrumentName({ instrumentName, priceMovement, marketHalted, hasError }: Props) {
  const { colors } = useTheme();
  const maxFontScale = useMaxPriceFontScale();
  // Halted comes first and ignores the movement. With an error, the text keeps a movement colour
  // on the disabled background, and anything but `Up` counts as `Down`: an error with `None` gives
  // `fontErrorOnSupport` on `backgroundDisabled`.
  const getColors = (movement: PriceMovement): NameColors => {
    if (marketHalted) return haltedColors;
    if (!hasError) return movementColors[movement];
    return {
      ...movementColors[movement === PriceMovement.Up ? PriceMovement.Up : PriceMovement.Down],
      background: haltedColors.background,
    };
  };
  // Text and background belong to different components, so each gets its own derived value from
  // the same movement.
  const color = (part: keyof NameColors) => derive([priceMovement], (movement) => colors[getColors(movement)[part]]);
  return (
    <View style={styles.line}>
      <LiveView backgroundColor={color('background')} style={styles.background}>
        <LiveText
          text={instrumentName}
          color={color('textColor')}
          size={TextSize.size14}
          weight={TextWeight.Bold}
          numberOfLines={1}
          maxFontSizeMultiplier={maxFontScale}
          style={clipOverflow}
        />
      </LiveView>
      <View style={styles.icon}>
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

/** Renders both arrows in the same position, so a price change only toggles their visibility. */
const MovementArrows = ({ movement }: { movement: MaybeLive<PriceMovement> }) => {
  const { colorTrue, fontError } = useTheme().colors;
  // `None` matches neither arrow, so both are hidden then.
  const isHiddenUnless = (visibleMovement: PriceMovement) =>
    derive([movement], (current) => current !== visibleMovement);
  return (
    <>
      <LiveView hidden={isHiddenUnless(PriceMovement.Up)}>
        <Icon name={IconName.PriceUp} size={IconSize.Medium} color={colorTrue} />
      </LiveView>
      <LiveView hidden={isHiddenUnless(PriceMovement.Down)} style={styles.overlaid}>
        <Icon name={IconName.PriceDown} size={IconSize.Medium} color={fontError} />
      </LiveView>
    </>
  );
};

/**
 * The icon box has a fixed size and doesn't shrink, so the name keeps its width whichever icon is
 * shown. `overlaid` pulls the second arrow up by one icon height onto the first, which works only
 * while a hidden first arrow still takes up its space.
 */
const styles = StyleSheet.create({
  line: { flexShrink: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  background: { flexShrink: 1, minWidth: 0, paddingHorizontal: GridBasis / 2, borderRadius: 4 },
  icon: { width: IconSize.Medium, height: IconSize.Medium, flexShrink: 0, marginLeft: GridBasis },
  overlaid: { marginTop: -IconSize.Medium },
});
