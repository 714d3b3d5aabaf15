import { Pressable, StyleSheet } from 'react-native';
import {
  type ColorRole,
  PriceSize,
  Side,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  ThemeZone,
  useTheme,
} from '~/design-system';
import { type Live } from '../../screen-kit/live/Figure';
import { flat, stacked } from '../../screen-kit/live/flat';
import { LivePrice } from '../../screen-kit/live/LivePrice';

export interface PricePanelProps {
  /** As a back end writes it: "1.08345". */
  price: Live<string>;
  pipLocation: number;
  side: Side;
  labelText?: string;
  selected?: boolean;
  /** Only the look: a press is reported all the same. */
  pricePanelDisabled?: boolean;
  onSelect: (side: Side) => void;
  testID?: string;
}

const looks = {
  disabled: { border: 'backgroundTertiary', fill: 'backgroundPrimary' },
  [Side.Sell]: { border: 'interactiveError', fill: 'interactiveError' },
  [Side.Buy]: { border: 'interactiveSuccess', fill: 'interactiveSuccess' },
  usual: { border: 'backgroundTertiary', fill: 'backgroundSecondary' },
} satisfies Record<string, { border: ColorRole; fill: ColorRole }>;

/** A longer word would run under the spread if it stood in the middle. */
const SHORT_LABEL = 7;
const clearOfSpread = StyleSheet.create({ [Side.Sell]: { marginRight: 16 }, [Side.Buy]: { marginLeft: 16 } });

/** One price of an instrument, to be chosen. */
export function PricePanel({
  price,
  pipLocation,
  side,
  labelText,
  selected = false,
  pricePanelDisabled = false,
  onSelect,
  testID,
}: PricePanelProps) {
  const { colors, zone } = useTheme();
  const look = looks[pricePanelDisabled ? 'disabled' : selected ? side : 'usual'];
  const color = { borderColor: colors[look.border], backgroundColor: colors[look.fill] };
  return (
    <Pressable
      role="button"
      aria-pressed={selected || undefined}
      testID={testID}
      onPress={() => onSelect(side)}
      style={({ pressed }) => [styles.panel, flat, stacked, color, pressed && styles.pressed]}
    >
      {!!labelText && (
        <Text
          size={TextSize.size11}
          align={TextAlign.Center}
          variant={pricePanelDisabled ? TextVariant.Disabled : selected ? TextVariant.Dark : TextVariant.Secondary}
          style={[flat, labelText.length > SHORT_LABEL && clearOfSpread[side]]}
        >
          {labelText}
        </Text>
      )}
      <LivePrice
        price={price}
        pipLocation={pipLocation}
        selected={selected}
        disabled={pricePanelDisabled}
        size={zone.layout.width >= ThemeZone.sizes.medium ? PriceSize.Small : PriceSize.ExtraSmall}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, height: 44, borderWidth: 1, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
