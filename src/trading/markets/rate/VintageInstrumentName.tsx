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
import { HaltIcon } from '../../components/instrument/HaltIcon';
import { usePriceLetters } from '../../components/price-parts/usePriceLetters';
import { derive, type Live } from '../../screen-kit/live/Figure';
import { clipped } from '../../screen-kit/live/flat';
import { LiveText } from '../../screen-kit/live/LiveText';
import { LiveView } from '../../screen-kit/live/LiveView';

type Props = {
  instrumentName: string;
  priceMovement: Live<PriceMovement>;
  marketHalted?: boolean;
  hasError?: boolean;
};

type Look = { ink: ColorRole; plate: ColorRole };

const looks: Record<PriceMovement, Look> = {
  [PriceMovement.Up]: { ink: 'fontSuccessOnSupport', plate: 'backgroundSuccessSupport' },
  [PriceMovement.Down]: { ink: 'fontErrorOnSupport', plate: 'backgroundErrorSupport' },
  [PriceMovement.None]: { ink: 'fontPrimary', plate: 'backgroundNeutral' },
};
const halted: Look = { ink: 'fontTertiary', plate: 'backgroundDisabled' };

/** A name on a small plate that lights up with each tick, and beside it where the price went or why it stands still. */
export function VintageInstrumentName({ instrumentName, priceMovement, marketHalted, hasError }: Props) {
  const { colors } = useTheme();
  const mostLetters = usePriceLetters();
  const lookOf = (movement: PriceMovement): Look => {
    if (marketHalted) return halted;
    if (!hasError) return looks[movement];
    return { ...looks[movement === PriceMovement.Up ? PriceMovement.Up : PriceMovement.Down], plate: halted.plate };
  };
  const color = (part: keyof Look) => derive([priceMovement], (movement) => colors[lookOf(movement)[part]]);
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
          style={clipped}
        />
      </LiveView>
      <View style={styles.mark}>
        {hasError ? (
          <Icon name={IconName.Error} size={IconSize.Medium} color={colors.interactiveAlert} />
        ) : marketHalted ? (
          <HaltIcon isMarketClosed />
        ) : (
          <Arrows movement={priceMovement} />
        )}
      </View>
    </View>
  );
}

/** Both stand ready in the same place: a tick shows one and draws none. */
const Arrows = ({ movement }: { movement: Live<PriceMovement> }) => {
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
