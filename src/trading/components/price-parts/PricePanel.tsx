import { Pressable, StyleSheet } from 'react-native';
import {
  type ColorRole,
  GridBasis,
  PriceSize,
  Side,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  ThemeZone,
  useTheme,
} from '~/design-system';
import { getPressedProps } from '~/platform/getPressedProps';
import { type MaybeLive } from '../../screen-kit/live/LiveValue';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { displayBlock, staticPosition } from '../../screen-kit/live/webStyles';
import { LivePrice } from '../../screen-kit/live/LivePrice';
import { type PriceDesign } from './PriceDesign';
import { useMaxPriceFontScale } from './useMaxPriceFontScale';

export interface PricePanelProps {
  /** Price as a decimal string, such as "1.08345". */
  price: MaybeLive<string>;
  pipLocation: number;
  side: Side;
  labelText?: string;
  selected?: boolean;
  /** Makes the button look disabled, but pressing it still calls `onSelect`. */
  pricePanelDisabled?: boolean;
  onSelect: (side: Side) => void;
  design?: PriceDesign;
  /** If false, the price also fills the space reserved for the spread. */
  hasSpread?: boolean;
  testID?: string;
}

const colorVariants = {
  disabled: { border: 'backgroundTertiary', fill: 'backgroundPrimary' },
  [Side.Sell]: { border: 'interactiveError', fill: 'interactiveError' },
  [Side.Buy]: { border: 'interactiveSuccess', fill: 'interactiveSuccess' },
  default: { border: 'backgroundTertiary', fill: 'backgroundSecondary' },
} satisfies Record<string, { border: ColorRole; fill: ColorRole }>;

/**
 * Maximum number of characters in a centred label. Longer labels get a margin, because the spread would otherwise cover
 * them.
 */
const MAX_CENTRED_LABEL_LENGTH = 7;
const spreadMargins = StyleSheet.create({ [Side.Sell]: { marginRight: 16 }, [Side.Buy]: { marginLeft: 16 } });

const centredText = { align: TextAlign.Center, priceAlign: undefined };

/**
 * In the older design, the label is in the panel's outer corner and the price is next to the spread. On narrow phones,
 * this design uses smaller digits, so that the seven digits of a bitcoin price fit.
 */
const designVariants = {
  current: {
    narrow: PriceSize.ExtraSmall,
    sizes: [PriceSize.ExtraSmall, PriceSize.Small],
    labelVariant: TextVariant.Secondary,
    weight: TextWeight.Regular,
    [Side.Sell]: centredText,
    [Side.Buy]: centredText,
  },
  vintage: {
    narrow: PriceSize.Small,
    sizes: [PriceSize.Medium, PriceSize.Large],
    labelVariant: TextVariant.Primary,
    weight: TextWeight.Bold,
    [Side.Sell]: { align: TextAlign.Left, priceAlign: 'right' },
    [Side.Buy]: { align: TextAlign.Right, priceAlign: 'left' },
  },
} as const;

/** Button that shows the bid or ask price and selects that side. */
export function PricePanel({
  price,
  pipLocation,
  side,
  labelText,
  selected = false,
  pricePanelDisabled = false,
  onSelect,
  design = 'current',
  hasSpread = true,
  testID,
}: PricePanelProps) {
  const { colors, zone } = useTheme();
  const isNarrow = useIsNarrowScreen();
  const maxFontScale = useMaxPriceFontScale();
  const { narrow, sizes, labelVariant, weight } = designVariants[design];
  const alignment = designVariants[design][side];
  const colorRoles = colorVariants[pricePanelDisabled ? 'disabled' : selected ? side : 'default'];
  const panelColors = { borderColor: colors[colorRoles.border], backgroundColor: colors[colorRoles.fill] };
  const isVintage = design === 'vintage';
  return (
    <Pressable
      role="button"
      {...(selected && getPressedProps(true))}
      testID={testID}
      onPress={() => onSelect(side)}
      style={({ pressed }) => [
        styles.panel,
        isVintage ? vintage[side] : styles.centred,
        isVintage && !hasSpread && vintage.alone,
        staticPosition,
        displayBlock,
        panelColors,
        pressed && styles.pressed,
      ]}
    >
      {!!labelText && (
        <Text
          size={TextSize.size11}
          // With a larger font, long labels would wrap.
          maxFontSizeMultiplier={1.1}
          align={alignment.align}
          weight={weight}
          variant={pricePanelDisabled ? TextVariant.Disabled : selected ? TextVariant.Dark : labelVariant}
          style={[
            staticPosition,
            isVintage
              ? [vintage.label, displayBlock]
              : labelText.length > MAX_CENTRED_LABEL_LENGTH && spreadMargins[side],
          ]}
        >
          {labelText}
        </Text>
      )}
      <LivePrice
        price={price}
        pipLocation={pipLocation}
        selected={selected}
        disabled={pricePanelDisabled}
        align={alignment.priceAlign}
        maxFontScale={maxFontScale}
        size={isNarrow ? narrow : sizes[zone.layout.width >= ThemeZone.sizes.medium ? 1 : 0]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, borderWidth: 1, borderRadius: 4 },
  centred: { height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});

const vintage = StyleSheet.create({
  // The padding next to the price leaves space for the spread.
  [Side.Sell]: { height: 48, paddingLeft: GridBasis, paddingRight: 32 },
  [Side.Buy]: { height: 48, paddingLeft: 32, paddingRight: GridBasis },
  alone: { paddingLeft: GridBasis, paddingRight: GridBasis },
  // With the default line height, the label would overlap the price in a narrow panel.
  label: { height: 16, lineHeight: 14 },
});
