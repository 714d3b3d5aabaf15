import { useRef, useState } from 'react';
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
import { toDecimalString } from '../data/calculations/decimal';
import { Spread } from '../components/price-parts/Spread';

type Props = {
  selectedSide?: Side;
  /** Called when an unselected side is pressed. */
  onSideSelect: (side: Side) => void;
  /** Called when the selected side is pressed. */
  onSideConfirm: (side: Side) => void;
  sellPrice?: number;
  buyPrice?: number;
  /** If set, prices are rounded to the pip and their last digit is smaller. */
  pipLocation?: number;
  /** In pips. */
  spread?: number;
  sellDisabled?: boolean;
  buyDisabled?: boolean;
  sellLabel?: string;
  buyLabel?: string;
  testID?: string;
};

const sideButtonStyles = {
  [Side.Sell]: { type: ButtonType.Sell, border: 'interactiveError' },
  [Side.Buy]: { type: ButtonType.Buy, border: 'interactiveSuccess' },
} satisfies Record<Side, { type: ButtonType; border: ColorRole }>;

/** Sell and buy buttons. The first press selects a side, and the next one confirms it. */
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
  const { colors } = useTheme();
  /** Whether the prices are below their labels. Applies to both buttons if either is too narrow for a single line. */
  const [isStacked, setIsStacked] = useState(false);
  const width = useRef(0);
  const handlePress = (side: Side) => (side === selectedSide ? onSideConfirm(side) : onSideSelect(side));
  const side = {
    selectedSide,
    pipLocation,
    isStacked,
    onWrap: () => setIsStacked(true),
    onPress: handlePress,
  };
  const prefix = testID ? `${testID}_` : '';
  return (
    <View
      style={styles.row}
      testID={testID}
      onLayout={({ nativeEvent }) => {
        const { width: newWidth } = nativeEvent.layout;
        if (newWidth > width.current && width.current > 0) setIsStacked(false);
        width.current = newWidth;
      }}
    >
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
          <View style={[styles.spreadEdge, { borderColor: colors.fontDisabled }]}>
            <Spread spread={spread} />
          </View>
        </View>
      )}
    </View>
  );
}

function useFormattedPrice(price: number | undefined, pipLocation: number | undefined) {
  const { num } = useLocale();
  if (price === undefined || !Number.isFinite(price)) return '';
  return pipLocation === undefined ? toDecimalString(price) : num(price, Math.abs(pipLocation));
}

type SideButtonProps = {
  side: Side;
  selectedSide?: Side;
  label: string;
  price?: number;
  pipLocation?: number;
  disabled: boolean;
  /** Whether the price is below the label. */
  isStacked: boolean;
  /** Called if the label and the price don't fit on a single line. */
  onWrap: () => void;
  onPress: (side: Side) => void;
  testID: string;
};

function SideButton({
  side,
  selectedSide,
  label,
  price,
  pipLocation,
  disabled,
  isStacked,
  onWrap,
  onPress,
  testID,
}: SideButtonProps) {
  const { type: theme, colors } = useTheme();
  const isSelected = side === selectedSide;
  const { type, border } = sideButtonStyles[side];
  const name = [label, useFormattedPrice(price, pipLocation)].filter(Boolean).join(' ');
  const enabledVariant = theme === Theme.Light || isSelected ? TextVariant.Dark : TextVariant.Primary;
  const textVariant = disabled ? TextVariant.Secondary : enabledVariant;
  const isOverlaid = pipLocation !== undefined;
  return (
    <View style={styles.side}>
      <Button
        aria-label={name}
        aria-haspopup={isSelected ? 'dialog' : undefined}
        type={isSelected ? type : ButtonType.Bordered}
        size={ButtonSize.Large}
        title={isOverlaid ? ' ' : name}
        borderColor={isSelected ? undefined : colors[border]}
        disabled={disabled}
        onPress={() => onPress(side)}
        testID={testID}
      />
      {isOverlaid && (
        <View aria-hidden style={[styles.overlay, side === Side.Sell ? styles.spreadAtRight : styles.spreadAtLeft]}>
          <View
            style={[styles.content, isStacked && styles.stacked]}
            onLayout={({ nativeEvent }) => {
              if (nativeEvent.layout.height > 1.5 * LINE_HEIGHT && !isStacked) onWrap();
            }}
          >
            <Text
              size={TextSize.size16}
              weight={TextWeight.Bold}
              variant={textVariant}
              maxFontSizeMultiplier={MAX_FONT_SCALE}
              style={styles.line}
            >
              {label}
            </Text>
            <Price price={price} pipLocation={pipLocation} textVariant={textVariant} />
          </View>
        </View>
      )}
    </View>
  );
}

type PriceProps = { price?: number; pipLocation?: number; textVariant: TextVariant };

/** Price rounded to the pip, with a raised last digit. */
export function Price({ price, pipLocation, textVariant }: PriceProps) {
  const text = useFormattedPrice(price, pipLocation);
  if (!text || pipLocation === undefined) return null;
  return (
    <View style={styles.price}>
      <Text
        size={TextSize.size16}
        weight={TextWeight.Bold}
        variant={textVariant}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={styles.line}
      >
        {text.slice(0, -1)}
      </Text>
      <Text size={TextSize.size10} variant={textVariant} maxFontSizeMultiplier={MAX_FONT_SCALE}>
        {text.slice(-1)}
      </Text>
    </View>
  );
}

const LINE_HEIGHT = 20;
/** With a larger font, two lines wouldn't fit into the button. */
const MAX_FONT_SCALE = 1.2;
/** How far the spread overlaps each button, in pixels. */
const SPREAD_INSET = 14;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', gap: GridBasis },
  side: { flex: 1 },
  overlay: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  spreadAtRight: { paddingLeft: GridBasis, paddingRight: SPREAD_INSET },
  spreadAtLeft: { paddingLeft: SPREAD_INSET, paddingRight: GridBasis },
  content: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: 4 },
  // Prevents wrapping, because the price would otherwise move to a second column with a large font.
  stacked: { flexDirection: 'column', flexWrap: 'nowrap' },
  line: { lineHeight: LINE_HEIGHT },
  price: { flexDirection: 'row', alignItems: 'flex-start' },
  // The spread has the screen's background colour, so without a border it would look like a hole in the buttons.
  spreadEdge: { borderWidth: 1, borderRadius: 5 },
  spread: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
