/*
 * Shows a sell and a buy button side by side, with an optional spread bubble laid over the middle.
 * The group keeps no state: the parent holds selectedSide, and press compares the pressed side
 * with it to decide which callback runs. Each SideButton has two ways of writing its price.
 * Without a pipLocation the button's own title carries label and price; with one, an overlay draws
 * them so that Price can give the last digit its own size.
 */
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  type ColorRole,
  GridBasis,
  Side,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  useLocale,
  useTheme,
} from '~/design-system';
import { decimalText, roundTo } from '../../data/calculations/decimal';
import { Spread } from '../../markets/price-parts/Spread';

type Props = {
  selectedSide?: Side;
  /** A press on a side that isn't selected. */
  onSideSelect: (side: Side) => void;
  /** A press on the selected side. */
  onSideConfirm: (side: Side) => void;
  sellPrice?: number;
  buyPrice?: number;
  /** Has the prices written as far as the pip, the last digit small. */
  pipLocation?: number;
  /** In pips. */
  spread?: number;
  sellDisabled?: boolean;
  buyDisabled?: boolean;
  sellLabel?: string;
  buyLabel?: string;
  testID?: string;
};

/**
 * The satisfies clause makes the compiler demand an entry for each Side while keeping the exact
 * literal types, so border can index the theme colours.
 */
const looks = {
  [Side.Sell]: { type: ButtonType.Sell, border: 'interactiveError' },
  [Side.Buy]: { type: ButtonType.Buy, border: 'interactiveSuccess' },
} satisfies Record<Side, { type: ButtonType; border: ColorRole }>;

/** The two sides of the market: the first press on one selects it, the next confirms it. */
export function BuySellButtonGroup({
  selectedSide,
  onSideSelect,
  onSideConfirm,
  sellPrice,
  buyPrice,
  pipLocation,
  spread,
  sellDisabled = false,
  buyDisabled = false,
  sellLabel,
  buyLabel,
  testID,
}: Props) {
  const { lang } = useLocale();
  // With Buy selected, a press on Buy calls onSideConfirm(Buy) and a press on Sell calls
  // onSideSelect(Sell). While nothing is selected, either press can only select.
  const press = (side: Side) => (side === selectedSide ? onSideConfirm(side) : onSideSelect(side));
  const side = { selectedSide, pipLocation, onPress: press };
  const prefix = testID ? `${testID}_` : '';
  return (
    <View style={styles.row} testID={testID}>
      <SideButton
        {...side}
        side={Side.Sell}
        label={sellLabel ?? lang('sell').toUpperCase()}
        price={sellPrice}
        disabled={sellDisabled}
        testID={`${prefix}sellButton`}
      />
      <SideButton
        {...side}
        side={Side.Buy}
        label={buyLabel ?? lang('buy').toUpperCase()}
        price={buyPrice}
        disabled={buyDisabled}
        testID={`${prefix}buyButton`}
      />
      {spread !== undefined && (
        <View style={styles.spread}>
          <Spread spread={spread} />
        </View>
      )}
    </View>
  );
}

/**
 * The sign of pipLocation is dropped, so -4 and 4 both mean four decimals. A price of 1.2 then
 * reads 1.2000, since toFixed pads with zeros. A missing, infinite or NaN price gives no digits.
 */
const writtenPrice = (price: number | undefined, pipLocation: number | undefined) => {
  if (price === undefined || !Number.isFinite(price)) return '';
  if (pipLocation === undefined) return decimalText(price);
  const decimals = Math.abs(pipLocation);
  return roundTo(price, decimals).toFixed(decimals);
};

type SideButtonProps = {
  side: Side;
  selectedSide?: Side;
  label: string;
  price?: number;
  pipLocation?: number;
  disabled: boolean;
  onPress: (side: Side) => void;
  testID: string;
};

function SideButton({ side, selectedSide, label, price, pipLocation, disabled, onPress, testID }: SideButtonProps) {
  const { type: theme, colors } = useTheme();
  const isSelected = side === selectedSide;
  const { type, border } = looks[side];
  // Also the accessible label in both layouts, so a screen reader gets the price even when the
  // visible text is in the hidden overlay.
  const name = [label, writtenPrice(price, pipLocation)].filter(Boolean).join(' ');
  const ink = theme === Theme.Light || isSelected ? TextVariant.Dark : TextVariant.Primary;
  // The overlay covers the button, so the title shrinks to a space and pointerEvents 'none' in
  // styles.overlay lets presses reach the button.
  const isOverlaid = pipLocation !== undefined;
  return (
    <View style={styles.side}>
      <Button
        aria-label={name}
        type={isSelected ? type : ButtonType.Bordered}
        size={ButtonSize.Large}
        title={isOverlaid ? ' ' : name}
        borderColor={isSelected ? undefined : colors[border]}
        disabled={disabled}
        onPress={() => onPress(side)}
        testID={testID}
      />
      {isOverlaid && (
        <View aria-hidden style={styles.overlay}>
          <Text size={TextSize.size16} weight={TextWeight.Bold} variant={ink}>
            {label}
          </Text>
          <Price price={price} pipLocation={pipLocation} textVariant={ink} />
        </View>
      )}
    </View>
  );
}

type PriceProps = { price?: number; pipLocation?: number; textVariant: TextVariant };

/** A price as far as the pip, its last digit raised. */
export function Price({ price, pipLocation, textVariant }: PriceProps) {
  // For a text of 1.2346 the large part is 1.234 and the small one 6. With no pipLocation or no
  // finite price nothing is drawn.
  const text = pipLocation === undefined ? '' : writtenPrice(price, pipLocation);
  if (!text) return null;
  return (
    <View style={styles.price}>
      <Text size={TextSize.size16} weight={TextWeight.Bold} variant={textVariant}>
        {text.slice(0, -1)}
      </Text>
      <Text size={TextSize.size10} variant={textVariant}>
        {text.slice(-1)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', gap: GridBasis },
  side: { flex: 1 },
  overlay: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  price: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: 4 },
  spread: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
